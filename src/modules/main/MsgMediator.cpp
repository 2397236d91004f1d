#include "modules/main/MsgMediator.h"

#include "common/Global.h"
#include "common/Service.h"
#include "common/base/tell.h"
#include "common/kit/CommonUIGet.h"
#include "common/util/ObjUtil.h"
#include "display/Stage.h"
#include "modules/main/CapRaise.h"
#include "modules/main/MessageTypes.h"
#include "records/club.h"

namespace hub {

MsgMediator::MsgMediator(const Ref<MainBack>& view)
    : SubMediator(NAME, view)
    , speakerBar(mainBack->add(make<SpeakerBar>("speak", 0)))
    , speakerBar2(mainBack->add(make<SpeakerBar>("speak2", 1)))
{
    MessageTypes::connect(*this);
    on("addMoneyTop", &MsgMediator::respondToAddMoneyTop);
    on(Global::NETERROR, &MsgMediator::respondToNetError);
    on("wantSay", &MsgMediator::respondToWantSay);
    on("faceBook", &MsgMediator::respondToFaceBook);
}

void MsgMediator::onRegister()
{
    mainBack->showTask(false);
    if (Global::hasTask)
        sendNotification("taskChange");
}

void MsgMediator::respondToChatSpeaker(Bytes line)
{
    const Ref<ChatData> said = readRecord<ChatData>(line);
    (++count % 2 == 1 ? speakerBar : speakerBar2)->addMsg(said);
    tell("Chat", "chatWorld", std::move(line), "speak");
}

void MsgMediator::respondToAddMoneyTop()
{
    const std::optional<CapRaise> raise = CapRaise::after(Global::myTeamInfo->priceFk);
    if (!raise)
        return CommonUIGet::alertBox(w("notAdd"));
    CommonUIGet::confirmBox(w("addMoneyTop", CapRaise::amount, raise->price, raise->open), this, [this, price = raise->price] {
        if (Global::myTeamInfo->moneyFK < price)
            return CommonUIGet::alertBox(w("notMoney"));
        ask(spends(Service::UPDATEMONEYTOP));
    });
}

void MsgMediator::respondToChangeMoneyTop(Ref<DefaultData> reply)
{
    if (!Mediator::refused(*reply))
        CommonUIGet::alertBox(w("addSuc"));
}

void MsgMediator::respondToNetError()
{
    // A field may send what it holds as it loses the focus. That leads here once more, and must not do so within the question.
    Global::stage->focus(nullptr);
    const Task logIn = [] {
        const bool logsInByItself = Global::flg == channel::own || Global::flg == channel::nd91;
        if (logsInByItself)
            Global::socketHaveDisconnet = true;
        tell("Engine", logsInByItself ? "reConnect" : "reLogin");
    };
    linkLost_ = make<Counted>(); // the question before it goes
    CommonUIGet::confirmBox(Global::word("netError"), linkLost_.get(), logIn, {.urgent = true});
}

void MsgMediator::respondToWantSay(Ref<ChatData> club, const std::string& type)
{
    ask(Service::UNSAY, {{"teamId", ObjUtil::toNumber(club->teamId)}, {"type", type}}, Overlay::none);
}

void MsgMediator::respondToFaceBook(Value, const std::string& texts)
{
    offerToShare(texts.substr(0, texts.find('|')));
}

}
