#pragma once

#include "display/Clip.h"
#include "display/TextField.h"
#include "platform/Loop.h"
#include "records/items.h"
#include "records/rings.h"

// What the calls of CommonUIGet may be told beyond the one thing that they need. Callers name the fields that they mean:
//
//     CommonUIGet::getFiledPlayer(id, {.pos = true, .showPower = true});

struct FigureOptions {
    bool pos = false; // shows the positions that he plays
    bool lock = true; // shows the padlock when the own club has locked him
    bool showPower = false; // shows his stamina
    bool isPk = false; // he stands in a match
    List<Ref<EquiData>> equArr; // a precious set glows
    std::string toolTime; // how long his treatment still works
    int salary = -1; // his lowest one is marked
    int power = -1; // the stamina to show instead of that in the own club; on a bench figure also without showPower
    double w = 0, h = 0; // of the court figure's frame
    int faceid = 0; // a mask instead of his face
};

struct IconOptions {
    Ref<Container> parent;
    double x = 0, y = 0;
    bool showTip = true; // a tap opens its card
    int num = -1; // of an item: how many
    int grade = -1; // of equipment: how far it is strengthened
};

struct LogoOptions {
    bool framed = false;
    double w = 0, h = 0, x = 0, y = 0;
    Ref<Clip> target; // a club's logo goes into this instead of a new clip, under the name and at the index
    std::string name = "TeamLogoImg";
    int index = 0;
    Hear onClick;
    std::function<void(Ref<DisplayObject>)> onLoaded;
};

struct ExitOptions {
    double x = -1, y = -1;
    std::string text;
    Ref<DisplayObject> skin;
    std::string moduleName; // the big module that it leaves
    Ref<Container> parent;
};

struct TextOptions {
    double w = 0, h = 0, x = 0, y = 0;
    bool multiline = false;
    std::string align = "center";
};

struct FormatOptions {
    Ref<TextFormat> format; // is changed instead of a new one
    std::string font;
    std::string color = "#ffffff";
    double size = 0, leading = -1;
    bool bold = true;
    std::string align = "left";
};

struct BoxOptions {
    std::string okText, cancelText;
    Task cancel, close; // of the second button, and of the cross
    int title = 1;
    bool centre = true;
    bool urgent = false; // interrupts the open box, which comes back afterwards
};

struct TipOptions {
    std::string font;
    std::string color = "#FFFFFF";
    double size = 0, leading = 0;
    bool show = true; // beside the finger; else the caller places it
};

struct CardOptions {
    int kind = 0; // 0: of the own club, with his stamina and salary there
    int buttons = 0; // kind 0 and 0: both; kind 1 and 1: only "more"
    int salary = 0; // 0: what he gets, or his price
    List<Ref<EquiData>> equipment;
    std::string lessTime, position; // lines of their own, when they are not empty
    bool room = false; // he is in the resting room
    const List<Ref<PlayerRingData>>* rings = nullptr; // none: what the own club has put on him
    Hear more, fire;
    Ref<Clip> card; // is filled anew instead of a new one
    bool show = true; // beside the finger; else the caller places it
};

struct TabOptions {
    int selected = 0;
    double x = 0, y = 0;
    bool isSelf = true; // see TabPanel
};

struct KeypadOptions {
    int min = 1, max = 99;
    double x = 0, y = 0;
    Task change;
    Ref<Container> parent;
};

struct StepperOptions {
    int min = 1, max = 99;
    double x = 0, y = 0;
    double pixelsPerStep = 4;
    Task add, subtract, leaveLine;
};
