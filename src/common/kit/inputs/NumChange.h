#pragma once

#include "display/Clip.h"
#include "display/TextField.h"
#include "platform/Loop.h"

// A number stepper: a minus and a plus button that run on while they are held, and a line that changes the number as the
// finger moves along it. The number stands in a text field of the owner, which may change the bounds at any time.
class NumChange final : public Container {
public:
    NumChange();

    void init(const Ref<TextField>& field, int min = 1, int max = 99, double x = 0, double y = 0, double pixelsPerStep = 4,
        Task add = {}, Task subtract = {}, Task leaveLine = {});
    bool setNum(double value); // within the bounds; false when it stays the same
    unsigned num() const { return num_; }
    void num(unsigned value); // as it is, and nobody is told

    enum Direction { up = 1, down = 2 };
    void start(int direction); // runs to the bound, slowly at first
    void stop();

    Ref<TextField> tx;
    unsigned minNum = 1, maxNum = 1;
    Task addBtnfun, subBtnfun; // after a step of the buttons, and once at the end of a run
    Task moveOutFun; // the pointer left the line
    Task onChange; // at every change; without it the field tells of a change
    double fractor = 4; // pixels along the line for a step
    unsigned delay = 300; // milliseconds until a held button runs
    unsigned maxDuration = 100; // of a run, in frames
    std::function<double(double t, double begin, double change, double duration)> accelFun;

private:
    void pressed(Event& event);
    void step(int by, const Task& tell);
    void run();
    void moved(Event& event);
    void out(Event& event);

    const Ref<Clip> u_;
    Ref<Clip> add_, cut_, line_;
    unsigned num_ = 0;
    int state_ = 0; // the direction of the run; 0: none
    double t_ = 0, begin_ = 0, change_ = 0, duration_ = 0;
    std::optional<double> finger_; // on the line
    TimerId tid_ = 0;
    Listening frames_, release_;
};
