/*
 * Loads MP3 files in the background and plays them through SDL_mixer, with a timer of the file's
 * length deciding when a sound has ended. The timer runs without a device too, so callers get the
 * same course of events in silence. Loading fills a Content away from the event loop, and File
 * takes it over in loaded; until then its length is 0 and play refuses. A count of running sounds
 * for each kind is raised in play and lowered in either stop or due.
 */
#include "platform/Sound.h"

#include "platform/Background.h"

#include <SDL.h>
#include <SDL_mixer.h>
#include <mpg123.h>

#include <cmath>
#include <memory>
#include <string_view>

namespace {

// Indexed by Sound::Kind, as is `playing`: one music track, 32 effects. The mixer gets as many
// channels as there may be effects.
constexpr int most[] = {1, 32}; // of each kind at a time
int playing[] = {0, 0};

enum class Output { none, silent, device };

// Opened at the first use. Tests and scripts, which turn the clock by hand, hear nothing.
Output output()
{
    // The first call decides for the whole run; later ones return the same answer, also after a
    // failure.
    static const Output output = [] {
        const char* driver = SDL_getenv("SDL_AUDIODRIVER");
        if (Clock::byHand() || (driver && std::string_view(driver) == "dummy"))
            return Output::silent;
        Mix_Init(MIX_INIT_MP3);
        if (Mix_OpenAudio(44100, AUDIO_S16SYS, 2, 1024) != 0) {
            report(std::string("no sound: ") + Mix_GetError());
            return Output::none;
        }
        Mix_AllocateChannels(most[1]);
        return Output::device;
    }();
    return output;
}

// In milliseconds, counted over the whole file; 0 when it is no MP3.
double lengthOf(const std::string& path)
{
    mpg123_handle* const file = mpg123_new(nullptr, nullptr);
    mpg123_param(file, MPG123_ADD_FLAGS, MPG123_QUIET, 0);
    long rate = 0;
    int channels = 0, encoding = 0;
    double length = 0;
    // The scan goes through all frames, which makes the length exact instead of estimated. It is
    // in samples: 88200 at a rate of 44100 are 2000 milliseconds. A negative length, which means
    // an error, ends as 0.
    if (mpg123_open(file, path.c_str()) == MPG123_OK && mpg123_getformat(file, &rate, &channels, &encoding) == MPG123_OK
        && mpg123_scan(file) == MPG123_OK)
        length = static_cast<double>(mpg123_length(file)) * 1000 / static_cast<double>(rate);
    mpg123_delete(file);
    return std::max(0.0, length);
}

// What a file holds: music is decoded while it plays, an effect at once.
struct Content {
    void read(const std::string& path, Sound::Kind kind, bool toHear)
    {
        length = lengthOf(path);
        if (length <= 0 || !toHear)
            return;
        if (kind == Sound::Kind::music)
            music = Mix_LoadMUS(path.c_str());
        else
            effect = Mix_LoadWAV(path.c_str());
        // A length of 0 marks the content as unusable, also when the file could be measured but
        // the mixer refused it.
        if (!music && !effect)
            length = 0;
    }
    ~Content()
    {
        if (music)
            Mix_FreeMusic(music);
        if (effect)
            Mix_FreeChunk(effect);
    }
    double length = 0;
    Mix_Music* music = nullptr;
    Mix_Chunk* effect = nullptr;
};

class File final : public Sound {
public:
    File(std::string path, Kind kind)
        : path_(std::move(path))
        , kind_(static_cast<int>(kind))
    {
    }

    double length() const override { return content_ ? content_->length : 0; }

    bool play(double volume, std::function<void()> ended) override
    {
        // Refused while it is not loaded, while it is already playing, and when its kind has
        // reached its limit.
        if (length() <= 0 || end_ || playing[kind_] == most[kind_])
            return false;
        // Set before the start, so that the first samples already have the right loudness. A start
        // that fails below returns before the count and the timer are touched.
        this->volume(volume);
        if (content_->music && Mix_PlayMusic(content_->music, 1) != 0)
            return false;
        if (content_->effect && (channel_ = Mix_PlayChannel(-1, content_->effect, 0)) < 0)
            return false;
        ++playing[kind_];
        ended_ = std::move(ended);
        endIn(length());
        onPlay(path_);
        return true;
    }

    double volume() const override { return volume_; }
    void volume(double volume) override
    {
        volume_ = std::clamp(volume, 0.0, 1.0);
        // The mixer counts from 0 to 128, so 0.5 becomes 64.
        const int level = static_cast<int>(std::lround(volume_ * MIX_MAX_VOLUME));
        if (content_ && content_->music)
            Mix_VolumeMusic(level);
        if (content_ && content_->effect)
            Mix_VolumeChunk(content_->effect, level);
    }

    void stop() override
    {
        const Ref<File> self(this); // the timer's hold may be the last
        // Stays set, so that a load still under way ends without telling anybody.
        stopped_ = true;
        if (!end_)
            return;
        cancel(std::exchange(end_, 0));
        --playing[kind_];
        // Dropped unheard, which also frees whatever the listener holds.
        ended_ = {};
        if (content_->music)
            Mix_HaltMusic();
        if (content_->effect)
            Mix_HaltChannel(channel_);
    }

    void loaded(std::shared_ptr<Content> content, const std::function<void(const Ref<Sound>&)>& tell)
    {
        if (stopped_)
            return;
        content_ = std::move(content);
        if (length() <= 0)
            report("the sound " + path_ + " is missing or cannot be read");
        tell(length() > 0 ? Ref<Sound>(this) : nullptr);
    }

private:
    void endIn(double milliseconds)
    {
        // The timer's hold on this object keeps a playing sound alive when nobody else does.
        end_ = laterAnyway(
            milliseconds, [self = Ref<File>(this)] { self->due(); }, Through::always);
    }
    // The device may lag behind the clock, after the application slept for one.
    void due()
    {
        // Asks again every 10 milliseconds until the mixer is done. Without a device both pointers
        // are null, and the sound ends with its timer.
        if ((content_->music && Mix_PlayingMusic()) || (content_->effect && Mix_Playing(channel_)))
            return endIn(10);
        // Everything is reset before the listener runs, so it can play this same sound again and
        // set a new listener.
        end_ = 0;
        --playing[kind_];
        if (const auto ended = std::exchange(ended_, {}))
            ended();
    }

    const std::string path_;
    const int kind_;
    double volume_ = 1;
    std::shared_ptr<Content> content_;
    int channel_ = -1;
    TimerId end_ = 0;
    std::function<void()> ended_;
    bool stopped_ = false;
};

}

Signal<const std::string&> Sound::onPlay;

Ref<Sound> Sound::load(const std::string& path, Kind kind, std::function<void(const Ref<Sound>&)> loaded)
{
    const Ref<File> file = make<File>(path, kind);
    const auto content = std::make_shared<Content>();
    const bool toHear = output() == Output::device;
    // Both tasks share the content, and the second also holds the file. The caller gets the file
    // at once and can stop it before it is loaded.
    inBackground([=] { content->read(path, kind, toHear); }, [=] { file->loaded(content, loaded); });
    return file;
}

bool Sound::available()
{
    return output() != Output::none;
}
