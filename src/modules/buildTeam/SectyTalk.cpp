/*
 * Builds the scene in which a secretary introduces herself: a dark shade, her large picture, a
 * speech panel with her data card, and two buttons. Her record is looked up by id and feeds both
 * the card and the typed text. One Typewriter writes the two texts, the second started by the end
 * of the first.
 */
#include "modules/buildTeam/SectyTalk.h"

#include "common/Global.h"
#include "common/util/ImageUtil.h"
#include "common/util/ObjUtil.h"
#include "display/Art.h"
#include "display/Shape.h"
#include "modules/buildTeam/Secty_Tips.h"

namespace buildTeam {

namespace {

constexpr double letterMilliseconds = 50;
constexpr int largePicture = 3;
constexpr double margin = 88; // the tall phone shows it
constexpr Point pictureAt {40, 140}, speechAt {336, 96};

// A button of the art with a face for the pointer over it.
Ref<Clip> faces(const char* symbol, Point at, Task act)
{
    const Ref<Clip> button = art::make(symbol);
    button->name = symbol;
    button->place(at.x, at.y);
    // The handlers live in the button itself, so they hold a plain pointer to it; a counted
    // reference here would keep the button alive for good.
    const auto light = [button = button.get()](bool lit) {
        button->find("light")->visible(lit);
        button->find("normal")->visible(!lit);
    };
    light(false);
    ObjUtil::setButton(button);
    button->on(events::rollOver, [light] { light(true); });
    button->on(events::rollOut, [light] { light(false); });
    button->on(events::click, std::move(act));
    return button;
}

}

SectyTalk::SectyTalk(int id, Task start)
    : View("", "BuildTeam")
{
    name = "SelectSecBackMc";
    const Ref<Shape> dark = add(make<Shape>());
    // Runs from -88 to 1048, which is 1136 wide, so the strips beside the 960 wide picture are
    // dark too.
    dark->rect({-margin, 0, 960 + 2 * margin, 640}, {0x040912, 0.78});
    const Value secretary = Global::publicWord["sectyInfoArr"][std::to_string(id)];

    const Ref<Container> picture = add(make<Container>());
    picture->place(pictureAt.x, pictureAt.y);
    picture->deaf = true;
    ImageUtil::loadSecImg(id, {.parent = picture, .kind = largePicture});

    const Ref<Clip> speech = add(art::make("SecSpearkMC_RE"));
    speech->place(speechAt.x, speechAt.y);
    const Ref<Secty_Tips> card = speech->add(make<Secty_Tips>(secretary));
    const Ref<DisplayObject> room = speech->child<DisplayObject>("card");
    card->place(room->x(), room->y());

    add(faces("ForgetSheBtnBT", {410, 552}, [this] { leave(); }));
    add(faces("StartGame_Btn", {640, 552}, std::move(start)));

    const Ref<TextField> infos = speech->child<TextField>("infos"), remarks = speech->child<TextField>("remarks");
    // The remark waits for the callback because both texts share typing_. Its text is copied into
    // the lambda, since the local record is gone once the constructor has returned.
    typing_.type(infos, w("secIntroduce", secretary["name"], secretary["age"], secretary["height"], secretary["three"]),
        letterMilliseconds,
        [this, remarks, remark = secretary["remark"].text()] { typing_.type(remarks, remark, letterMilliseconds); });
}

}
