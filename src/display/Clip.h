#pragma once

#include "display/Container.h"

#include <map>
#include <variant>

class Symbol;
struct SymbolPart;

// A container with frames, from 1. It plays by itself while it is on the stage, 30 frames a second, round and round; a
// clip of one frame just stands. Clips inside run their own time.
class Clip : public Container {
public:
    Clip() = default;
    // Filled with the parts of an art symbol. Without one of that name it is reported and stays empty.
    explicit Clip(std::string_view symbol);

    // A frame by number or by label.
    struct Frame {
        Frame(int number)
            : number(number)
        {
        }
        Frame(const char* label)
            : label(label)
        {
        }
        Frame(std::string_view label)
            : label(label)
        {
        }
        Frame(const std::string& label)
            : label(label)
        {
        }
        int number = 0;
        std::string label;
    };

    int frame() const { return frame_; }
    int frames() const { return frames_; }
    bool playing() const { return playing_; }
    void play();
    void stop();
    void playFrom(const Frame& frame);
    void stopAt(const Frame& frame); // beyond the last: the last; an unknown label: stops where it is

    struct Label {
        std::string name;
        int frame;
    };
    const std::vector<Label>& labels() const { return labels_; } // in frame order
    int frameOf(std::string_view label) const; // 0: no such label

    // Runs the step each time the clip arrives at the frame, once an arrival. An empty step takes it away.
    void atFrame(int frame, std::function<void()> step);

    enum class End { goesRound, stays, leaves }; // what the art does after its last frame

protected:
    bool wantsTicks() const override;
    void ticked() override;

private:
    friend class Symbol;
    void arrive(int frame);

    // A child that the art gives it. Parts of one name in different frames are one object, which wears the part of the frame.
    struct Piece {
        Ref<DisplayObject> object;
        std::vector<const SymbolPart*> parts;
        const SymbolPart* worn;
    };

    int frame_ = 1;
    int frames_ = 1;
    bool playing_ = true;
    End end_ = End::goesRound;
    std::vector<Label> labels_;
    std::vector<Piece> pieces_;
    std::map<int, std::function<void()>> steps_;
};
