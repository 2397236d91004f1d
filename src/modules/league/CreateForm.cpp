#include "modules/league/CreateForm.h"

#include "common/Global.h"
#include "common/base/tell.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/ToShop.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "common/kit/cards/LeagueSheet.h"
#include "common/kit/lists/TouchScrollPane.h"
#include "common/stores/LeagueConst.h"
#include "common/stores/Prop.h"
#include "display/Shape.h"
#include "modules/league/LeagueRules.h"
#include "modules/league/ask.h"
#include "platform/Text.h"
#include "records/club.h"

namespace league {

namespace {

constexpr double stripLogo = 104, stripStep = stripLogo + 9;

bool mayFoundByLevel()
{
    return Global::myTeamInfo->grade >= LeagueConst::minGrade;
}

bool mayFoundByFunds()
{
    return Global::myTeamInfo->moneyFP >= LeagueConst::createMoney;
}

const char* colourOfCondition(bool met)
{
    return met ? "#ffffff" : "#ff0000";
}

void writeInColour(TextField& field, const std::string& text, unsigned colour)
{
    const Ref<TextFormat> format = field.format()->copy();
    format->color = colour;
    field.format(format);
    field.text(text);
}

std::string typedInto(const TextField& field, const std::string& hint)
{
    return field.text() == hint ? "" : std::string(text::trimmed(field.text()));
}

}

CreateForm::CreateForm()
    : ListMC("League_CreateForm", "League")
    , nameHint_(w("defName2"))
    , infoHint_(w("defInfo", LeagueConst::maxInfo))
{
    name = "createForm";
    bg = CommonUIGet::addCommBg(
        this, [this] { beClose(); }, w("create_title"));
    write("nameLabel", w("leagueName"));
    write("infoLabel", w("infoTitle"));
    write("logoLabel", w("logoLabel"));
    addStrip();
    addField(nameTxt_, nameHint_);
    addField(infoTxt_, infoHint_);
    nameTxt_->maxCharacters(LeagueConst::maxName);
    nameTxt_->on(events::focusOut, [this] { checkLeagueName(); });
    addButton(
        "addBtn", w("addStr"), [] { tell("Main", "addMoney"); }, GeneralBtn::quiet);
    addButton(
        "getBtn", w("getStr"), [] { ToShop::open(LeagueConst::Prop); }, GeneralBtn::quiet);
    addButton("createBtn", w("create_title"), [this] { create(); });
}

void CreateForm::addField(const Ref<TextField>& field, const std::string& hint)
{
    field->input(true);
    field->on(events::focusIn, [field = field.get(), hint] {
        if (field->text() == hint)
            writeInColour(*field, "", 0xffffff);
    });
}

void CreateForm::init()
{
    constexpr unsigned faint = 0x7f95b5;
    writeInColour(*nameTxt_, nameHint_, faint);
    writeInColour(*infoTxt_, infoHint_, faint);
    say("");
    chooseLogo(2);
    writeHtml("cd1Txt", w("cd1Txt2", colourOfCondition(mayFoundByLevel())));
    part("met1")->visible(mayFoundByLevel());
    getMoney();
    getLeague();
}

void CreateForm::getMoney()
{
    writeHtml("cd2Txt", w("cd2Txt2", LeagueConst::createMoney, colourOfCondition(mayFoundByFunds())));
    part("met2")->visible(mayFoundByFunds());
    part("addBtn")->visible(!mayFoundByFunds());
}

void CreateForm::getLeague()
{
    const bool owned = bool(Prop::getMyProp(LeagueConst::Prop));
    writeHtml("cd3Txt", w("cd3Txt2", colourOfCondition(owned)));
    part("met3")->visible(owned);
    part("getBtn")->visible(!owned);
}

// --- The logo -------------------------------------------------------------------------------------------------------

void CreateForm::addStrip()
{
    const double width = part("strip")->width();
    const Ref<Container> logos = make<Container>();
    const Ref<Shape> slots = logos->add(make<Shape>()); // with an empty one at each end
    slots->rect({0, 0, width, (LeagueConst::LOGONUM + 1) * stripStep + stripLogo}, 0);
    slots->alpha(0);
    for (int number = 1; number <= LeagueConst::LOGONUM; ++number) {
        const Ref<DisplayObject> logo = logos->add(LeagueSheet::logo(std::to_string(LeagueConst::logoId(number))));
        logo->size(stripLogo, stripLogo);
        logo->place((width - stripLogo) / 2, number * stripStep);
        ObjUtil::partButton(logo.as<Clip>(), [this, number] { chooseLogo(number); });
    }
    scrollPane->name = "logos";
    scrollPane->isDisBar = false;
    scrollPane->moveGap = stripStep;
    scrollPane->moveFinish = [this] { write("txt_pos", logoNumber()); };
    scrollDown("strip");
    scrollPane->source(logos);
    add(part("chosen"))->deaf = true;
}

void CreateForm::chooseLogo(int number)
{
    scrollPane->pos(number);
    write("txt_pos", number);
}

int CreateForm::logoNumber() const
{
    return std::clamp(scrollPane->pos() + 1, 1, LeagueConst::LOGONUM);
}

// --- Name and founding ----------------------------------------------------------------------------------------------

void CreateForm::checkLeagueName()
{
    if (!typedInto(*nameTxt_, nameHint_).empty())
        ask(Service::CHECKLEAGUENAME, {{"leagerName", nameTxt_->text()}}, Overlay::none);
}

// The tap that founds also leaves the name's field: that a name is free must not wipe out what else is wrong.
void CreateForm::sayTaken(bool taken)
{
    if (taken || part<TextField>("nameError")->text() == w("extist"))
        say(taken ? w("extist") : "");
}

void CreateForm::create()
{
    if (!mayFoundByLevel())
        return CommonUIGet::alertBox(w("maxGrade", LeagueConst::minGrade));
    if (!mayFoundByFunds())
        return CommonUIGet::alertBox(w("createMoney", LeagueConst::createMoney));
    if (!Prop::getMyProp(LeagueConst::Prop))
        return CommonUIGet::alertBox(w("craateProp"));
    const std::string leagueName = typedInto(*nameTxt_, nameHint_), declaration = typedInto(*infoTxt_, infoHint_);
    const std::string problem = foundingProblem(leagueName, declaration);
    say(problem);
    if (problem.empty())
        ask(spends(Service::CREATELEAGUE),
            {{"leagerName", leagueName}, {"leagerLogo", std::to_string(LeagueConst::logoId(logoNumber()))},
                {"info", declaration}});
}

}
