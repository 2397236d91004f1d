#include "modules/gameServices/GameServicesBack.h"

#include "common/Global.h"
#include "common/base/EngineInter.h"
#include "common/base/Module.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "common/stores/ownSecretary.h"
#include "common/util/ImageUtil.h"
#include "platform/Text.h"
#include "records/club.h"

namespace gameServices {

namespace {

constexpr int unlistedQuestion = 34;

void linkBBS()
{
    ObjUtil::link(Global::bbsUrl);
}

void linkOnline()
{
    if (Global::flg == channel::nd91)
        tell("Engine", "requestANE", List<Value> {Global::feedback});
    else
        linkBBS();
}

}

GameServicesBack::GameServicesBack()
    : BaseMC("GameService_GameServicesBack", "GameServices")
    , answer_(part<TextField>("quemsg"))
    , answerPane_(add(TouchScrollPane::downOver(*answer_)))
{
    addWindow(w("title"));
    write("promptTxt", w("promptTxt"));
    answer_->place(0, 0);
    showNoteField();
    showContact();
    showQuePanel();
}

void GameServicesBack::beClose()
{
    ObjUtil::closeMC(nullptr, Ref<DisplayObject>(parent()));
    EngineInter::closeModule("GameServices");
}

void GameServicesBack::showNoteField()
{
    TextField* const field = part<TextField>("SearchTxt").get();
    const std::string placeholder = w("initTxt");
    field->input(true);
    field->text(placeholder);
    field->on(events::focusIn, [=] {
        if (ObjUtil::trim(field->text()) == placeholder)
            field->text("");
    });
    field->on(events::focusOut, [=] {
        if (field->text().empty())
            field->text(placeholder);
    });
}

void GameServicesBack::showContact()
{
    const Rect room = part("secretary")->bounds();
    ImageUtil::loadSecImg(ownSecretary(), {.parent = part<Container>("secretary"), .at = {0, 0, room.width, room.height}});
    part<TextField>("smail")->html(w(Global::flg == channel::own ? "serviceMain" : "serviceMain1"));
    if (Global::lang == "zh-cn")
        addButton("serviceBtn", w("online"), linkOnline);
    else
        addButton("serviceBtn", w("bbsName"), linkBBS);
}

void GameServicesBack::showQuePanel()
{
    const Ref<Container> rows = make<Container>();
    for (int question = 1; question <= text::toInt(w("quesNum")); ++question) {
        if (question == unlistedQuestion)
            continue;
        const Ref<View> row = make<View>("QuesRow");
        row->name = "question" + std::to_string(question);
        row->writeHtml("title", "<u>" + w("qt" + std::to_string(question)) + "</u>");
        row->y(rows->height());
        DisplayObject* const light = (lights_[question] = row->part("light")).get();
        light->visible(false);
        row->on(events::rollOver, [light] { light->visible(true); });
        row->on(events::rollOut, [this, light, question] { light->visible(question == chosen_); });
        row->on(events::press, [this, question] { showQuesInfo(question); });
        rows->add(ObjUtil::partButton(row));
    }
    const Ref<TouchScrollPane> list = add(TouchScrollPane::downOver(*part("scrollTxt")));
    list->name = "questions";
    list->source(rows);
    if (!lights_.empty())
        showQuesInfo(1);
}

void GameServicesBack::showQuesInfo(int question)
{
    chosen_ = question;
    for (const auto& [number, light] : lights_)
        light->visible(number == question);
    write("asked", w("qt" + std::to_string(question)));
    answer_->text(w("qc" + std::to_string(question)));
    answer_->height(answer_->textHeight() + 10);
    answerPane_->source(answer_);
}

}
