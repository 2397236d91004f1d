#pragma once

#include "display/Stage.h"

#include <iosfwd>
#include <stdexcept>
#include <string>
#include <vector>

// Plays the client by script, one command a line, with the clock turned by hand: what a finger and a keyboard do, and what
// an eye looks for.
//
//     tap okBtn            press and release            wait City 5       goes on when it is shown; 5 seconds at most
//     press okBtn          drag list 0 -200             gone Loading      goes on when it is not
//     release              type 我的球队                 see 欢迎           goes on when a text holds this
//     key enter            pass 0.5                     text nameTxt      prints its text
//     tree [OBJECT]        sent                         timings           shot picture.png
//     gallery [PAGE]       shows the pieces of the interface kit
//
// An object is named by its name, by `a/b` for a b anywhere below an a, or by the "text" that it shows; `#2` behind it
// means the second match. Only what can be seen is found.
class Script {
public:
    struct Failed : std::runtime_error {
        using std::runtime_error::runtime_error;
    };

    Script(Ref<Stage> stage, std::ostream& out) : stage_(std::move(stage)), out_(out) {}

    // Throws Failed with the reason when the line does not hold.
    void run(const std::string& line);

    // What can be seen now, in drawing order.
    std::vector<Ref<DisplayObject>> find(const std::string& object) const;
    Ref<DisplayObject> get(const std::string& object) const; // throws when there is none

    struct Request {
        int service;
        std::string name;
        std::string parameters;
    };
    std::vector<Request> requests; // since the last `sent`

private:
    void press(const Ref<DisplayObject>& object, const std::string& name);
    void until(const std::string& what, double seconds, const std::function<bool()>& holds);
    void printTree(const Ref<DisplayObject>& object, int depth);
    void printTimings();

    Ref<Stage> stage_;
    std::ostream& out_;
};
