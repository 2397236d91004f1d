#include "modules/office/ChangeSectyBack.h"

#include "common/ConstantNames.h"
#include "common/Global.h"
#include "common/Service.h"
#include "common/kit/ToShop.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "common/stores/ownSecretary.h"
#include "common/util/ImageUtil.h"
#include "common/util/ObjUtil.h"
#include "common/util/StateUtil.h"
#include "display/Filter.h"
#include "display/Tween.h"
#include "modules/office/Secretary.h"
#include "modules/office/ask.h"
#include "records/club.h"
#include "records/generic.h"

namespace office {

namespace {

constexpr int onACard = 2, large = 3; // kinds of her picture
constexpr double cardStep = 118, cardRise = 12, secondsACard = 0.15, millisecondsALetter = 50;

Ref<Container> showSecretary(View& view, int id, int kind)
{
    const Rect place = view.part("picture")->bounds();
    return ImageUtil::loadSecImg(id, {.parent = &view, .at = place, .kind = kind});
}

}

ChangeSectyBack::ChangeSectyBack()
    : BaseMC("Office_ChangeSectyBack", "Office")
{
    name = "ChangeSectyBack";
    centre();
    write("content/caption", w("changeBtn"));
    write("content/hint", w("chooseSecty"));
    onTap("content/closeBtn", close);
    for (int id = ConstantNames::First_Secretary; id <= ConstantNames::Last_Secretary; ++id)
        addCard(id);
}

void ChangeSectyBack::close()
{
    ObjUtil::closeMC(Global::main, "ChangeSectyBack", false);
}

// --- The cards ------------------------------------------------------------------------------------------------------

void ChangeSectyBack::addCard(int id)
{
    const int place = id - ConstantNames::First_Secretary;
    const bool inOffice = id == ownSecretary();
    const Rect row = part("content/cards")->bounds();
    const Ref<Container> slot = part<Container>("content")->add(make<Container>());
    slot->place(row.x + place * cardStep, place == 0 ? row.y : -row.height);
    if (place > 0)
        Tween::to(slot, secondsACard * place, {.y = row.y});

    const Ref<View> card = secMcArr[id] = slot->add(make<View>("SectyCardMC"));
    card->name = "secretary" + std::to_string(id);
    card->write("name", Secretary(id)["name"]);
    card->write("note", inOffice ? w("inOffice") : Secretary(id)["age"]);
    const Ref<Container> picture = showSecretary(*card, id, onACard);
    light(id, false);
    if (inOffice)
        return picture->filters({StateUtil::grayFilter});
    ObjUtil::partButton(card, [this, id] { showSingleSec(id); });
    card->on(events::rollOver, [this, id] { light(id, true); });
    card->on(events::rollOut, [this, id] { light(id, id == secId); });
}

void ChangeSectyBack::light(int id, bool lit)
{
    View& card = *secMcArr.at(id);
    card.part("bg")->visible(!lit);
    card.part("bglight")->visible(lit);
    card.filters(lit ? std::vector {StateUtil::glow_white} : std::vector<Ref<Filter>>());
    card.y(lit ? -cardRise : 0);
    card.scale(1, lit ? 1.07 : 1);
}

// --- One of them speaks ---------------------------------------------------------------------------------------------

void ChangeSectyBack::showSingleSec(int id)
{
    secId = id;
    light(id, true);
    part("content")->filters({make<BlurFilter>(10, 10)});
    const Ref<View> preview = Global::main->add(make<View>("SecSpearkMC"));
    preview->name = "SelectSecBackMc";
    preview->leavesWith(*this);
    preview->centre();
    showSecretary(*preview, id, large);
    preview->addButton("okBtn", w("jiusuantale"), Callback(this, [this] { confirm(); }));
    preview->addButton("cancelBtn", w("haishisuanle"), Callback(this, [this] { cancelPreview(); }), GeneralBtn::quiet);
    introduce(*preview);
}

void ChangeSectyBack::introduce(View& preview)
{
    preview.part("line")->visible(false);
    typing_.type(preview.part<TextField>("infos"), Secretary(secId).told("secIntroduce"), millisecondsALetter, [this, &preview] {
        preview.part("line")->visible(true);
        typing_.type(preview.part<TextField>("remarks"), Secretary(secId)["remark"], millisecondsALetter);
    });
}

void ChangeSectyBack::confirm()
{
    if (ToShop::lacks(ConstantNames::Prop_ChangeSecretary, w("noChangeSectyCard")))
        return;
    ask(spends(Service::UPDATESEC), {{"sectyId", secId}}, [](Ref<DefaultData> reply, const Echo& asked) {
        if (reply->val == "0")
            Global::myTeamInfo->sectyId = asked["sectyId"].integer();
    });
    close();
}

void ChangeSectyBack::cancelPreview()
{
    typing_.stop();
    light(std::exchange(secId, 0), false);
    part("content")->filters({});
    ObjUtil::closeMC(Global::main, "SelectSecBackMc", false);
}

}
