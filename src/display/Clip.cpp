#include "display/Clip.h"

#include "display/Symbol.h"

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
    stir();
}

void Clip::stop()
{
    playing_ = false;
}

void Clip::playFrom(const Frame& frame)
{
    playing_ = true;
    stir();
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
    if (end_ != End::goesRound && frame_ == frames_ && std::exchange(playing_, false) && end_ == End::leaves)
        leave();
    if (playing_ && frames_ > 1)
        arrive(frame_ % frames_ + 1);
}

void Clip::arrive(int frame)
{
    const int before = std::exchange(frame_, frame);
    if (frame == before)
        return;
    Symbol::showFrame(*this, before);
    const auto step = steps_.find(frame);
    if (step != steps_.end()) {
        const auto run = step->second; // it may take itself away
        run();
    }
}
