#include "display/Clip.h"

int Clip::frameOf(std::string_view label) const
{
    for (const Label& one : labels_)
        if (one.name == label)
            return one.frame;
    return 0;
}

void Clip::play()
{
    playing_ = true;
}

void Clip::stop()
{
    playing_ = false;
}

void Clip::playFrom(const Frame& frame)
{
    playing_ = true;
    const int number = frame.label.empty() ? frame.number : frameOf(frame.label);
    if (number > 0)
        arrive(std::min(number, frames_));
}

void Clip::stopAt(const Frame& frame)
{
    playing_ = false;
    const int number = frame.label.empty() ? frame.number : frameOf(frame.label);
    if (number > 0)
        arrive(std::min(number, frames_));
}

void Clip::atFrame(int frame, std::function<void()> step)
{
    if (step)
        steps_[frame] = std::move(step);
    else
        steps_.erase(frame);
}

bool Clip::wantsTicks() const
{
    return (playing_ && frames_ > 1) || Container::wantsTicks();
}

void Clip::ticked()
{
    if (playing_ && frames_ > 1)
        arrive(frame_ % frames_ + 1);
}

void Clip::arrive(int frame)
{
    const int before = std::exchange(frame_, frame);
    if (frame == before)
        return;
    for (const Span& span : spans_) {
        const bool shown = frame >= span.from && frame <= span.to;
        if (!shown && span.part->parent() == this)
            remove(span.part.get());
    }
    for (const Span& span : spans_) {
        if (frame < span.from || frame > span.to || span.part->parent() == this)
            continue;
        // Above the art's own parts that lie deeper, wherever code has put things between them.
        int index = 0;
        for (const Span& other : spans_)
            if (other.depth < span.depth && other.part->parent() == this)
                index = std::max(index, indexOf(other.part.get()) + 1);
        insert(span.part, index);
        if (const Ref<Clip> part = span.part.as<Clip>(); part && part->frames_ > 1 && part->playing_)
            part->arrive(1);
    }
    const auto step = steps_.find(frame);
    if (step != steps_.end()) {
        const auto run = step->second; // it may take itself away
        run();
    }
}
