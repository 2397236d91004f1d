#pragma once

#include "display/Tween.h"
#include "platform/Record.h"

#include <string>
#include <vector>

class Clip;
class Container;

// How a panel is shown: where it stands; at a place, when both numbers are given; or centred in the size that was given, or else
// its own.
struct AddOptions {
    static constexpr double keep = -10000; // a place that was not given

    bool centre = false, sound = true;
    double x = keep, y = keep;
    int index = 0; // 0: on top
    Task callback = {};
    double width = 0, height = 0;
};

// The toolbox of every screen: opening, closing and placing panels, small animations, checks of typed texts, ids.
struct ObjUtil {
    // --- Panels ---
    // Shows an object in a container, with the window sound. One that is there already only comes to the top.
    static void addMC(const Ref<Container>& container, const Ref<DisplayObject>& object, const AddOptions& options = {});
    static void closeMC(const Ref<Container>& container, const Ref<DisplayObject>& object, bool sound = true, Task callback = {});
    static void closeMC(const Ref<Container>& container, const std::string& name, bool sound = true, Task callback = {});
    static void addCenterMc(const Ref<Container>& container, const Ref<DisplayObject>& object, double width = -1,
        double height = -1, int index = 0, Task callback = {});
    static void addStageCenter(
        const Ref<DisplayObject>& object, double width = -1, double height = -1, double offsetX = 0, double offsetY = 0);
    static void addMainCenter(
        const Ref<DisplayObject>& object, double width = -1, double height = -1, double offsetX = 0, double offsetY = 0);
    static void addEngineCenter(
        const Ref<DisplayObject>& object, double width = -1, double height = -1, double offsetX = 0, double offsetY = 0);
    static void addMainCenter2(const Ref<Container>& container, const Ref<DisplayObject>& object, double width = -1,
        double height = -1, double offsetX = 0, double offsetY = 0);
    // Spreads the items evenly over the frame (by default the container) and adds them to the container, if any.
    static void setMiddlePos(
        const std::vector<Ref<DisplayObject>>& items, const Ref<Container>& container, const Ref<DisplayObject>& frame = nullptr);
    // Brings an object of the current panel back that passes its left, right or top edge.
    static void keepOnPanel(const Ref<DisplayObject>& object);

    // --- Buttons ---
    // The container acts as one button: its children leave the pointer to it.
    static void setButton(const Ref<DisplayObject>& container);
    // The face goes down a little while a finger is on the button.
    static void sinkWhenPressed(DisplayObject& button, const Ref<DisplayObject>& face);
    // Both for a part of the art, with its part "face" if it has one. It acts on the click.
    static Ref<Clip> partButton(const Ref<Clip>& part, Task act = {});

    // A light inside the button shows only while the pointer is over that.
    static void lightUnderPointer(DisplayObject& button, DisplayObject& light);

    // --- Animations, in seconds ---
    static Ref<Tween> expandMC(const Ref<Container>& container, const Ref<DisplayObject>& clip, int mode = 0, double x = -1,
        double y = -1, Callback callback = {});
    static Ref<Tween> hideMC(
        const Ref<DisplayObject>& object, double seconds = 1, Callback callback = {}, double alpha = 0, int keepIt = 0);
    // Fades to and fro without end. Stopping the handle stops it, whichever way it goes just then.
    class Blink final : public Counted {
    public:
        void stop();

    private:
        friend struct ObjUtil;
        void fade(const Weak<DisplayObject>& object, double seconds, double to, double then);
        Ref<Tween> leg_;
    };
    static Ref<Blink> hideOrShowMc(
        const Ref<DisplayObject>& object, double seconds = 1, double firstAlpha = 1, double secondAlpha = 0);
    static void addLight(const Ref<DisplayObject>& object, double seconds = 3, const std::string& color = "0xff0000",
        double width = 0, double height = 0);
    static Ref<Tween> scollEffect(const Ref<DisplayObject>& panel, const Ref<Container>& container, int side, double startX = -1,
        double startY = -1, double targetX = -1, double targetY = -1, double seconds = 0.5, Callback callback = {});

    // --- Texts ---
    static std::string trim(const std::string& text); // leading white space only
    static int getStrLen(const std::string& text); // as wide as it shows: an ideograph counts 2
    static bool isChOrCharOrNum(const std::string& text);
    static std::string replaceStringAll(const std::string& text, const std::string& pattern, const std::string& by);
    static std::string swapColor(const Value& value, const std::string& color); // the value is markup already
    static inline List<Value> filter; // chat words to mask
    static std::string filterKeyWord(const std::string& text); // the first refused word in it, or nothing
    static std::string filterChatWord(const std::string& text);
    static std::string getHonorColor(int level);

    // --- The rest ---
    static void link(const std::string& address, const std::string& window = "_blank");
    static double toNumber(const Int64& id);
    static Int64 toInt64(const std::string& text);
    static int getRandomInt(int low, int high); // the two ends are half as likely as what lies between
    static int getEvenRandomInt(int low, int high); // all are as likely
    static int getMyGameConfig(int setting); // "s1" to "s11" of the club's settings
};

// Words that a name may not hold.
struct KeyWords {
    static inline std::vector<std::string> keywords;
};
