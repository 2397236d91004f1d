#include "modules/chat/SpeakMediator.h"

#include "common/ConstantNames.h"
#include "common/Global.h"
#include "common/Service.h"
#include "common/kit/windows/veilBeneath.h"
#include "common/stores/Prop.h"
#include "common/util/ObjUtil.h"
#include "modules/chat/ChatLine.h"

namespace chat {

SpeakMediator::SpeakMediator(std::function<void(const std::string& line)> addLine)
    : Mediator("speakMediator", nullptr, "Chat")
    , addLine_(std::move(addLine))
{
    hears(Service::SPEAK, "speak", &SpeakMediator::respondToSpeak);
}

void SpeakMediator::onRemove()
{
    if (speakPane)
        speakPane->leave();
}

void SpeakMediator::open()
{
    if (!speakPane)
        speakPane = make<SpeakPane>(w, [this](const std::string& text) { speak(text); });
    ObjUtil::addMC(Global::main, speakPane, {.centre = true});
    veilBeneath(*speakPane);
    if (!Prop::getMyProp(ConstantNames::Prop_Trumpet))
        speakPane->showError(w("nospeaker"));
}

void SpeakMediator::speak(const std::string& text)
{
    if (!Prop::getMyProp(ConstantNames::Prop_Trumpet))
        return speakPane->showError(w("nospeaker"));
    ask(spends(Service::SPEAK), {{"msg", text}}, Overlay::none);
    speakPane->close();
}

void SpeakMediator::respondToSpeak(Ref<DefaultData> reply, const Echo& asked)
{
    if (!refused(*reply)) // with a toast: he may be reading another channel
        return;
    addLine_(ChatLine::system(whyRefused(*reply)));
    if (speakPane && !speakPane->stage() && !asked.unasked())
        speakPane->fill(asked["msg"].text());
}

}
