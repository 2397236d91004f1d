#pragma once

#include "display/Stage.h"

#include <iosfwd>
#include <map>
#include <stdexcept>
#include <string>
#include <vector>

// Plays what is on a stage by script, one command a line, with the clock turned by hand. Journey adds the commands that
// need the whole client and its server.
//
// A finger and a keyboard. They wait for the object, for the loading overlay and for whatever slides, and a tap until one has
// read what has come up. The celebration of a new level they tap away first.
//     tap OBJECT [X Y]       in its middle, on the "text" itself, or so far from its corner
//     doubletap OBJECT       press OBJECT [X Y]     release                drag OBJECT DX DY
//     type TEXT              fill OBJECT [TEXT]     key enter              pass SECONDS
//     retype TEXT            in place of what the field with the focus holds
//     sleep SECONDS          so long the device sleeps: what a server counts down goes on
// A finger that waits for nothing, at a point of the stage.
//     poke X Y               doublepoke X Y         swipe X Y DX DY
//     rolls                  from now on each tap rests for 0.08 s and rolls by 3 units, as with a real finger
// An eye. It waits for 10 seconds, or as many as are given.
//     wait OBJECT [5]        gone OBJECT [5]        see TEXT [5]           still
//     read OBJECT TEXT       the object's texts hold this
//     count OBJECT 3         so many are seen
//     not COMMAND            it fails at this moment: not see 经理, not tap okBtn
// For whoever writes the script.
//     text OBJECT            tree [OBJECT]          shot picture.png       gallery [PAGE]
//     timings [WORDS…]       since the last time; with words, once all is still. From the first on every picture is painted,
//                            not only one a command
//     memory WORDS…          what the program holds now
//     rest WORDS…            what the screen costs while it is left alone; fails when it stands still and is drawn all the same
//
// display/Sight.h tells how an object is named: okBtn, row#2/okBtn, "确定". Only what can be seen is found.
class Script {
public:
    struct Failed : std::runtime_error {
        using std::runtime_error::runtime_error;
    };
    // The line itself is wrong; `not` does not make it hold.
    struct Misspelt : Failed {
        using Failed::Failed;
    };

    // The words of a line; "quoted ones" stay together, with their quotes.
    class Line {
    public:
        explicit Line(std::string text);
        std::size_t size() const { return words_.size(); }
        const std::string& operator[](std::size_t word) const; // 0 is the command; throws when there is no such word
        double number(std::size_t word) const;
        std::string from(std::size_t word) const; // the rest of the line as it stands; empty when there is none

    private:
        std::string text_;
        std::vector<std::string> words_;
        std::vector<std::size_t> starts_;
    };

    Script(Ref<Stage> stage, std::ostream& out);
    Script(const Script&) = delete;
    virtual ~Script() = default;

    // Throws Failed with the reason when the line does not hold.
    void run(const std::string& line);
    bool paintsEachLine = true;

    std::vector<Ref<DisplayObject>> find(const std::string& object) const;
    Ref<DisplayObject> get(const std::string& object) const; // throws when there is none
    // A point of the stage at which a finger really reaches the object: its middle, or else any that lies free.
    std::optional<Point> reach(const Ref<DisplayObject>& object) const;

protected:
    virtual void begin(const Line&) { } // before each command
    // Lets time pass until it holds. Fails with "`what` within 10 s".
    void until(const std::string& what, const std::function<bool()>& holds, std::optional<double> seconds = {});
    void still();

    std::map<std::string, std::function<void(const Line&)>> commands_;
    Ref<Stage> stage_;
    std::ostream& out_;
    double patience_ = 10; // seconds of the client's clock

private:
    void learnFinger();
    void learnEye();
    void learnPrints();
    void obey(const Line& line);
    void refute(const Line& line);
    bool comes(const std::function<bool()>& holds, double seconds) const;
    Point aim(const Line& line, bool placed);
    Point placeOf(const Line& line, bool placed);
    void tap(Point place);
    void touch(Point place);
    void release();
    void drag(const Line& line);
    void swipe(Point from, double dx, double dy);
    void see(const Line& line);
    void showGallery(const Line& line);
    void printTree(const Ref<DisplayObject>& object, int depth);
    void printTimings(const std::string& name);

    Weak<DisplayObject> tapped_;
    double tappedWhen_ = 0;
    bool rolls_ = false;
};
