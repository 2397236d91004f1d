#include "modules/league/MemberListPane.h"

#include "common/Global.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/OtherClub.h"
#include "common/kit/buttons/CheckBox_Btn.h"
#include "common/kit/cards/UserTips.h"
#include "common/stores/LeagueConst.h"
#include "common/util/ObjUtil.h"
#include "modules/league/ExitLeagueBox.h"
#include "modules/league/GivePane.h"
#include "modules/league/writeAmid.h"
#include "platform/Text.h"

namespace league {

namespace {

bool isOwnClub(const LeagerTeamData& member)
{
    return OtherClub::isOwn(member.teamid);
}

std::string memberInBlue(const LeagerTeamData& member)
{
    return ObjUtil::swapColor(text::escaped(member.teamName), "#01c4FE");
}

}

MemberListPane::MemberListPane()
    : LeagueLines("League_MemberListPane", "memberList")
    , onlineOnly_(make<CheckBox_Btn>())
{
    for (const char* const head : {"nameHead", "postHead", "joinHead", "loginHead"})
        write(head, w(head));
    addSortButton("gradeUpBtn", "gradeHead", gradeUp, gradeDown);
    addSortButton("jsUpBtn", "jsHead", pointsUp, pointsDown);
    addSortButton("gxUpBtn", "giveHead", givenUp, givenDown);
    addSearch(w("inputWord"), [this](const std::string& teamName) {
        Value request = everybody();
        request.set("teamName", teamName);
        askForMembers(Overlay::shown, request);
    });
    scrollDown();
    onlineOnly_->init(0);
    put("online/ckTxt", onlineOnly_);
    onTap("online", [this] {
        onlineOnly_->hook->visible(!onlineOnly_->hook->visible());
        askForMembers(Overlay::none);
    });
}

// --- The list -------------------------------------------------------------------------------------------------------

void MemberListPane::open()
{
    sortType_ = byPost;
    picked_ = nullptr;
    clearAllForCleanUp();
    askForMembers(Overlay::shown);
}

void MemberListPane::askForMembers(Overlay overlay, Value request)
{
    if (onlineOnly_->hook->visible())
        request.set("online", 1);
    ask(Service::MEMBERLIST, request, overlay);
}

void MemberListPane::show(Ref<LeagerTeamList> members, const Value& searched)
{
    foundBy(searched);
    data_ = std::move(members);
    const List<Ref<LeagerTeamData>>& all = data_->leagerTeamList;
    const auto online = std::ranges::count_if(all, [](const Ref<LeagerTeamData>& one) { return *one->online > 0; });
    write("online/onlineTxt", w("onlineTxt", online, all.count()));
    write("hintTxt", data_->type == LeagueConst::lead ? w("pickHint") : "");
    initBtn();
    sortMembers(all, byPost);
    redraw();
}

// The first tap sorts the greatest to the top.
void MemberListPane::addSortButton(const std::string& button, const std::string& word, SortType rising, SortType falling)
{
    const Ref<Clip> arrow = CommonUIGet::getRiseDownMc(1);
    write(button + "/txt", w(word));
    put(button + "/arrow", arrow);
    onTap(button, [this, arrow, rising, falling, up = std::make_shared<bool>(true)] {
        *up = !*up;
        CommonUIGet::getRiseDownMc(*up ? 1 : 2, arrow);
        sortType_ = *up ? rising : falling;
        if (data_)
            redraw();
    });
}

void MemberListPane::redraw()
{
    sortMembers(data_->leagerTeamList, sortType_);
    picked_ = nullptr;
    clearAll();
    for (const Ref<LeagerTeamData>& member : data_->leagerTeamList)
        addMember(member);
    showRows(w("noMembers"));
}

void MemberListPane::addMember(const Ref<LeagerTeamData>& member)
{
    const Ref<RowMC> row = addRow("League_MemberRow");
    const int online = *member->online;
    const char* const colour = isOwnClub(*member) ? "#ff0000" : online != 0 ? "#00ffff" : "#ffffff";
    row->writeHtml("teamNameTxt", ObjUtil::swapColor(text::escaped(member->teamName), colour));
    row->part("own")->visible(isOwnClub(*member));
    row->put("gradeTxt", CommonUIGet::getLv(member->grade));
    row->write("JSTxt", member->moneyJS);
    row->write("giveTxt", member->moneyFP);
    const std::string post = postName(member->type);
    row->write("posTxt", post);
    row->part<Clip>("badge")->stopAt(post.empty() ? 1 : member->type + 1);
    row->part("badge")->visible(!post.empty());
    const auto writeTime = [&](const char* field, const std::string& time) {
        writeAmid(*row, field, text::replacedOnce(time, " ", "\n"), 62);
        row->part<TextField>(field)->height(row->part<TextField>(field)->textHeight() + 4); // the row stays as high as it is
    };
    writeTime("joinTxt", *member->createTime);
    writeTime("lastLoginTxt", online == 0 ? member->lastLoginTime : online == 1 ? w("online") : "");

    row->part("pking")->visible(online != 0 && online != 1);
    row->writeHtml("pking/txt", "<u>" + w("pking") + "</u>");
    row->onTap("pking", [member] { tell("Main", "viewPk", ObjUtil::toNumber(member->teamid), "1"); });
    row->onTap("show", [member] {
        CommonUIGet::getUserTips(
            OtherClub::of(member->teamid, member->teamName), {}, {"msg", "viewInfo", "pk", "trade", "friend", "fellow"});
    });
    row->onCapture(events::click, this, [this, row = row.get(), member](Event& tap) {
        if (tap.target->isInside(row->part("pking").get()))
            return;
        picked_ = member;
        highlight(row);
    });
}

void MemberListPane::showApplicants(Ref<LeagerTeamList> applicants, const Value& searched)
{
    if (!applyList_ || !applyList_->opensOver(*this))
        return;
    ObjUtil::addMC(this, applyList_);
    applyList_->show(std::move(applicants), searched);
}

// --- The menu -------------------------------------------------------------------------------------------------------

void MemberListPane::initBtn()
{
    const int post = data_->type;
    menu_.offer({
        {"applyListBtn", post > LeagueConst::member, [this] { openApplicants(); }},
        {"addBtn", post > LeagueConst::member, [this] { invite(); }},
        {"addPosBtn", post > LeagueConst::otherLead, [this] { givePost(); }},
        {"kickBtn", post > LeagueConst::manager, [this] { kick(); }},
        {"changeWord", post > LeagueConst::otherLead, [this] { handOver(); }},
        {"posCanBtn", true, [this] { showPostRights(); }},
        {"exitBtn", post < LeagueConst::lead, [this] { make<ExitLeagueBox>(*this, leaveLeague)->show(LeagueBox::exitTitle); }},
    });
}

// The manager is told when there is none.
bool MemberListPane::anotherIsPicked()
{
    if (picked_ && !isOwnClub(*picked_))
        return true;
    CommonUIGet::alertBox(w(picked_ ? "changeToMe" : "selectTeam"));
    return false;
}

void MemberListPane::openApplicants()
{
    if (!applyList_)
        applyList_ = make<MemberApplyList>();
    applyList_->awaited = true;
    ask(Service::APPLYLIST, MemberApplyList::firstNine());
}

void MemberListPane::invite()
{
    invitePane = make<NameBox>("InvitePane", *this, w("inviteWord"), [w = w](const std::string& teamName) -> std::string {
        if (teamName.empty())
            return w("notNull");
        ask(Service::INVITELEAGUE, {{"teamName", teamName}});
        return "";
    });
    invitePane->show(LeagueBox::inviteTitle);
}

void MemberListPane::kick()
{
    if (anotherIsPicked())
        CommonUIGet::confirmBox(w("cofirmKick", memberInBlue(*picked_), ObjUtil::swapColor(postName(picked_->type), "#ff0000")),
            this, [id = ObjUtil::toNumber(picked_->teamid)] {
                ask(Service::KICKLEAGUE, {{"teamId", id}});
            });
}

void MemberListPane::givePost()
{
    if (anotherIsPicked())
        make<GivePane>(*this, *picked_)->show(LeagueBox::postTitle);
}

void MemberListPane::handOver()
{
    if (anotherIsPicked())
        CommonUIGet::confirmBox(w("cofirmLead", memberInBlue(*picked_)), this, [id = ObjUtil::toNumber(picked_->teamid)] {
            ask(Service::GIVEPOS, {{"teamId", id}, {"type", int(LeagueConst::lead)}});
        });
}

void MemberListPane::showPostRights()
{
    const Ref<View> note = add(make<View>("PosInfoPane", w));
    const Ref<TextField> rights = note->part<TextField>("txt");
    note->name = "PosInfoPane";
    rights->html(w("posInfo"));
    rights->height(rights->textHeight() + 10);
    note->insert(CommonUIGet::getTipsBg(rights->width() + 2 * rights->x(), rights->height() + 2 * rights->y()), 0);
    note->place(part("mc_sel")->x(), part("mc_sel")->y() - note->height() - 8);
    CommonUIGet::autoClose(note);
}

}
