#include "modules/aureole/SearchScene.h"

#include "common/util/ImageUtil.h"
#include "modules/aureole/RingData.h"
#include "modules/aureole/RingRules.h"

namespace aureole {

namespace {

constexpr double slowLetter = 50, quickLetter = 30;

}

SearchScene::SearchScene()
    : View("AureoleSearch", "Aureole")
{
    name = "scene";
    insert(figure_, indexOf(part("half").get()));
    childrenDeaf = true;
    on(events::click, [this] {
        if (const Task act = onTap_)
            act();
    });
}

void SearchScene::welcome(Task onTap)
{
    const std::string hostess = std::to_string(rules::managerCount);
    speak("managerHalf" + hostess, w("assn" + hostess), w("assFirst"), slowLetter, std::move(onTap));
}

void SearchScene::showManager(int manager, Task onTap)
{
    const std::string number = std::to_string(manager);
    speak("managerHalf" + number, w("assn" + number), w("ass" + number), quickLetter, std::move(onTap));
    write("hint", w("tapToSearch"));
}

void SearchScene::showRing(int ringId, Task onTap)
{
    const Ref<PlayerRingData> record = make<PlayerRingData>();
    record->ringId = ringId;
    const Ref<PlayerRingConfigData> kind = make<RingData>(record)->kind;
    const Value speech = w.raw("ring" + std::to_string(ringId));
    speak(std::to_string(ringId), kind->ringName, speech.none() ? "" : speech.text(), quickLetter, std::move(onTap));
    write("gett", w("got"));
    writeInColor(*this, "pname", w("lightName", kind->ringName), kind->ringColor);
    part("ringbg")->visible(true);
    const Ref<Container> picture = make<Container>();
    ImageUtil::loadRing(ringId, {.parent = picture, .at = {0, 0, part("found")->width(), part("found")->height()}, .level = 1});
    put("found", picture);
}

void SearchScene::speak(
    const std::string& picture, const std::string& sayer, const std::string& speech, double letterMilliseconds, Task onTap)
{
    const Rect room = part("half")->bounds();
    figure_->clear();
    ImageUtil::loadAureoleImg(picture, {.parent = figure_, .at = room});
    put("found", nullptr);
    part("ringbg")->visible(false);
    write("gett", "");
    writeInColor(*this, "pname", "", rules::white);
    write("sayer", sayer);
    write("hint", w("goOn"));
    typing_.type(part<TextField>("txt"), speech, letterMilliseconds);
    onTap_ = std::move(onTap);
}

void SearchScene::clear()
{
    typing_.stop();
    onTap_ = {};
    figure_->clear();
    leave();
}

}
