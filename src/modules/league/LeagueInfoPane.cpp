#include "modules/league/LeagueInfoPane.h"

#include "common/Global.h"
#include "common/base/tell.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/ToShop.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "common/kit/windows/veilBeneath.h"
#include "common/stores/LeagueConst.h"
#include "common/util/say.h"
#include "modules/league/ChangeLeagueLogo.h"
#include "modules/league/LeagueRules.h"
#include "modules/league/WelfareTip.h"
#include "modules/league/ask.h"
#include "modules/league/writeAmid.h"
#include "records/club.h"
#include "records/generic.h"

namespace league {

LeagueInfoPane::LeagueInfoPane()
    : View("League_LeagueInfoPane", "League")
{
    name = "leagueInfoPane";
    write("advice/label", w("adviceLabel"));
    write("topic/label", w("topicLabel"));
    write("welfare/face/label", w("welfareBtn"));
    part("advice")->on(events::click, [this] { edit(InputPane::declaration); });
    part("topic")->on(events::click, [this] { edit(InputPane::notice); });
    inputPane_->published = [this](InputPane::Kind kind, const std::string& text) {
        textOf(kind) = text;
        showTexts();
    };
    const auto showRanking = [] { tell("Main", "showModule", List<Value> {"viewLeagueRank"}, "RankTop"); };
    addButton("rankBtn", w("league") + Global::word("Rank"), showRanking, GeneralBtn::quiet);
    addButton("giveBtn", w("giveMoney"), [] { ask(Service::MONEYLEAGUE); });
    onTap("welfare", [this] { WelfareTip::show(data_->serviceList, *data_->myMoneyFP); });
}

void LeagueInfoPane::init(Ref<LeagerInfo> info)
{
    data_ = std::move(info);
    const LeagerData& league = *data_->leagerInfo;
    sheet_->fill(league);
    if (league.currNum == league.maxNum)
        sheet_->writeHtml("members", ObjUtil::swapColor(LeagueSheet::members(league), "#ff0000"));
    showTexts();
    writeHtml("welfare/face/txt", w("myGive", say::millions(*data_->myMoneyFP)));

    const bool leads = data_->type == LeagueConst::lead;
    part("advice/pen")->visible(mayEdit(InputPane::declaration));
    part("topic/pen")->visible(mayEdit(InputPane::notice));
    part("mc_sel")->visible(data_->type != LeagueConst::member && data_->type != LeagueConst::manager);
    menu_.offer({
        {"changeLogo", leads, [this] { changeLogo(); }},
        {"changeName", leads, [this] { rename(); }},
        {"changeInfo", mayEdit(InputPane::declaration), [this] { edit(InputPane::declaration); }},
        {"changeTopic", mayEdit(InputPane::notice), [this] { edit(InputPane::notice); }},
    });
}

// --- Declaration and notice -----------------------------------------------------------------------------------------

bool LeagueInfoPane::mayEdit(InputPane::Kind kind) const
{
    return data_->type == LeagueConst::lead || (data_->type == LeagueConst::otherLead && kind == InputPane::notice);
}

std::string& LeagueInfoPane::textOf(InputPane::Kind kind) const
{
    return kind == InputPane::notice ? data_->leagerInfo->topic : data_->leagerInfo->info;
}

void LeagueInfoPane::showTexts()
{
    const LeagerData& league = *data_->leagerInfo;
    writeAmid(*this, "advice/txt", league.info, 98);
    writeAmid(*this, "topic/txt", league.topic.empty() ? w("noTopic") : league.topic, 98);
}

void LeagueInfoPane::edit(InputPane::Kind kind)
{
    if (!mayEdit(kind))
        return;
    ObjUtil::addMC(this, inputPane_);
    inputPane_->edit(kind, textOf(kind));
}

// --- Name and logo --------------------------------------------------------------------------------------------------

void LeagueInfoPane::rename()
{
    if (ToShop::lacks(LeagueConst::renameCard, w("NoProp")))
        return;
    namePane = make<NameBox>("ChangeNamePane", *this, w("newLeagueName"), [](const std::string& leagueName) {
        const std::string problem = renamingProblem(leagueName, *Global::myTeamInfo->leagerName);
        if (problem.empty())
            ask(spends(Service::LEAGUECHANGENAME), {{"leagueName", leagueName}}, [](Ref<DefaultData> reply, const Echo& asked) {
                if (reply->val == "0")
                    Global::myTeamInfo->leagerName = asked["leagueName"].text();
            });
        return problem;
    });
    namePane->show(LeagueBox::systemTitle);
}

void LeagueInfoPane::setLeagueName(const std::string& leagueName)
{
    sheet_->write("leaguename", leagueName);
}

void LeagueInfoPane::changeLogo()
{
    const Ref<ChangeLeagueLogo> picker = add(make<ChangeLeagueLogo>(*data_->leagerInfo));
    picker->place(std::round((artWidth - picker->width()) / 2), std::round((Global::mainHeight - picker->height()) / 2));
    veilBeneath(*picker);
    CommonUIGet::autoClose(picker);
}

}
