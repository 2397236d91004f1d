#include "common/util/SoundUtil.h"

#include "common/util/ObjUtil.h"
#include "platform/Files.h"
#include "platform/Timer.h"

#include <array>

namespace {

constexpr int matchTrack = 6;
constexpr std::array bgSoundArr = {"beijing1.mp3", "beijing2.mp3", "beijing3.mp3", "beijing4.mp3", "beijing5.mp3", "bisai.mp3"};

struct Part {
    const char* file;
    int state = 0; // 1 once it was loaded
    double began = -1000; // when it last sounded
};
std::array partSoundArr = {Part {"openwindow.mp3"}, Part {"alert.mp3"}, Part {"upgrade.mp3"}, Part {"strengsuc.mp3"},
    Part {"strengfail.mp3"}, Part {"gethonor.mp3"}, Part {"pkstart.mp3"}, Part {"pkend.mp3"}, Part {"pkwin.mp3"},
    Part {"pkfail.mp3"}, Part {"inball.mp3"}, Part {"cheers.mp3"}, Part {"dunk.mp3"}, Part {"playboard.mp3"},
    Part {"whistle.mp3"}, Part {"cap.mp3"}, Part {"boos.mp3"}};

// The effects that suit each kind of play, from 0.
const std::vector<std::vector<int>> pkPartSoundArr = {{11, 12, 13}, {11, 12, 13}, {11, 12, 13}, {11, 12, 13}, {14, 15}, {16},
    {14}, {11, 12}, {11, 12}, {11, 12}, {11, 12}, {14, 15}, {16}, {14}, {17}, {17}, {15}, {15}};

bool playing = false; // the track plays; until then it loads
Ref<Timer> soundTimer; // fades it in, and out towards its end
Ref<Timer> closeTimer; // fades out what is being stopped
TimerId bgTimeVal = 0; // the pause between two tracks

void stop(Ref<Timer>& timer)
{
    if (timer)
        timer->stop();
    timer = nullptr;
}

void ended()
{
    if (closeTimer)
        return;
    stop(soundTimer);
    SoundUtil::bgSound = nullptr;
    if (SoundUtil::curBgId == matchTrack)
        return SoundUtil::playBackSound(matchTrack, 0);
    const int next = SoundUtil::curBgId % 5 + 1;
    bgTimeVal = later(
        20'000, nullptr, [next] { SoundUtil::playBackSound(next, 0); }, Through::always);
}

void loaded(const Ref<Sound>& track)
{
    playing = track && track->play(0, ended);
    if (!playing) {
        SoundUtil::bgSound = nullptr;
        return;
    }
    const int ticks = std::max(1, static_cast<int>(track->length() / 50));
    soundTimer = make<Timer>(50, ticks);
    soundTimer->onTick.add([ticks] {
        const int tick = soundTimer->currentCount(), left = ticks - tick;
        if (std::min(tick, left) <= 100)
            SoundUtil::bgSound->volume((left <= 100 ? left : tick) / 100.0);
    });
    soundTimer->start();
}

void loadPart(int id, std::function<void(const Ref<Sound>&)> loaded)
{
    const std::string file = partSoundArr[static_cast<std::size_t>(id - 1)].file;
    Sound::load(files::application("sound/part/" + file), Sound::Kind::effect, std::move(loaded));
}

bool isPart(int id)
{
    return id >= 1 && id <= static_cast<int>(partSoundArr.size());
}

}

void SoundUtil::playBackSound(int id, int random)
{
    if (ObjUtil::getMyGameConfig(6) != 1)
        return;
    bgSoundStop([id, random] {
        curBgId = id != matchTrack && random == 1 ? ObjUtil::getRandomInt(1, 5) : id;
        if (curBgId < 1 || curBgId > matchTrack)
            return;
        const std::string file = bgSoundArr[static_cast<std::size_t>(curBgId - 1)];
        playing = false;
        bgSound = Sound::load(files::application("sound/" + file), Sound::Kind::music, loaded);
    });
}

void SoundUtil::bgSoundStop(Task then)
{
    cancel(bgTimeVal);
    curBgId = 0;
    stop(soundTimer);
    stop(closeTimer);
    if (bgSound && playing) {
        closeTimer = make<Timer>(20, 100);
        closeTimer->onTick.add([] { bgSound->volume(1 - closeTimer->currentCount() / 100.0); });
        closeTimer->onComplete.add([then = std::move(then)] {
            closeTimer = nullptr;
            std::exchange(bgSound, nullptr)->stop();
            if (then)
                then();
        });
        return closeTimer->start();
    }
    if (bgSound)
        std::exchange(bgSound, nullptr)->stop();
    if (then)
        then();
}

void SoundUtil::playPartSound(int id)
{
    if (ObjUtil::getMyGameConfig(7) != 1 || !isPart(id))
        return;
    // After a stall of the line or a nap of the device they come in a heap, and ten of one kind at once are a deafening bang.
    Part& part = partSoundArr[static_cast<std::size_t>(id - 1)];
    if (part.state != 1 || Clock::now() - part.began < 100)
        return;
    part.began = Clock::now();
    loadPart(id, [](const Ref<Sound>& sound) {
        if (sound)
            sound->play(1, {});
    });
}

void SoundUtil::playPkPartSound(int kind)
{
    if (kind < 0 || kind >= static_cast<int>(pkPartSoundArr.size()))
        return;
    const std::vector<int>& parts = pkPartSoundArr[static_cast<std::size_t>(kind)];
    playPartSound(parts[static_cast<std::size_t>(ObjUtil::getRandomInt(0, static_cast<int>(parts.size()) - 1))]);
}

void SoundUtil::loadPartSound(int id)
{
    if (!isPart(id))
        return;
    loadPart(id, [id](const Ref<Sound>& sound) {
        if (!sound)
            return;
        partSoundArr[static_cast<std::size_t>(id - 1)].state = 1;
        loadPartSound(id + 1);
    });
}
