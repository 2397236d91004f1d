#include "common/Global.h"
#include "common/base/PanelState.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/buttons/ExitBtn.h"
#include "common/kit/inputs/SelectPane.h"
#include "common/kit/windows/CommBg.h"
#include "common/util/ImageUtil.h"
#include "common/util/ObjUtil.h"
#include "common/util/RunTime.h"
#include "common/util/StateUtil.h"
#include "display/Art.h"
#include "display/Shape.h"
#include "display/Stage.h"

// --- Windows --------------------------------------------------------------------------------------------------------

namespace {

// The parent's own frame, or a new one at its bottom with the background picture below it.
Ref<CommBg> frameOf(const Ref<Container>& parent, const char* art, const char* picture)
{
    if (const Ref<CommBg> there = parent ? parent->find(art).as<CommBg>() : nullptr)
        return there;
    const Ref<CommBg> frame = make<CommBg>(art);
    if (parent) {
        parent->insert(frame, 0);
        RunTime::getInstance().setPicBack(picture, parent);
    }
    return frame;
}

void setClosing(const Ref<CommBg>& frame, const CommonUIGet::Close& close)
{
    if (close.act)
        frame->closes = frame->btn_close->on(events::click, close.act);
    else if (close.object)
        frame->closes = frame->btn_close->on(events::click, [object = close.object](Event& event) {
            event.stopAtOnce();
            if (const auto closed = object.lock())
                closed->leave();
        });
}

constexpr const char* titleFace = "Source_TitlerSel";
constexpr const char* titleList = "Source_TitlerSel_SelectPane";

void showTitleList(const Ref<CommBg>& frame, const List<Value>& titles, std::vector<Task> functions, int index)
{
    frame->mc_title->leave();
    Ref<Clip> face = frame->find(titleFace).as<Clip>();
    Ref<SelectPane> list = frame->find(titleList).as<SelectPane>();
    if (!face) {
        face = art::make(titleFace);
        face->name = titleFace;
        ObjUtil::setButton(face);
    }
    if (!list) {
        list = make<SelectPane>();
        list->name = titleList;
        list->setUI(face, face->child<TextField>("txt"));
        list->hideUI(true);
    }
    for (const Ref<DisplayObject>& part : {Ref<DisplayObject>(list), Ref<DisplayObject>(face)}) {
        part->place(frame->mc_title->x(), frame->mc_title->y());
        frame->add(part);
    }
    Value entries = Value::emptyTable(), chosen = Value::emptyTable();
    for (int i = 0; i < titles.count(); ++i) {
        entries.set(std::to_string(i), titles[std::size_t(i)]);
        if (i == index)
            chosen.set(std::to_string(i), titles[std::size_t(i)]);
    }
    list->showParent = Global::main;
    list->maxHeight = list->gapH * 8; // down to the bottom of the window
    list->setData(entries, chosen);
    list->selectedCall = [list = list.get(), functions = std::move(functions)] {
        const auto chosen = static_cast<std::size_t>(list->val().integer());
        if (chosen < functions.size() && functions[chosen])
            functions[chosen]();
    };
}

}

Ref<CommBg> CommonUIGet::addCommBg(const Ref<Container>& parent, const Close& close, const Value& title)
{
    const Ref<CommBg> frame = frameOf(parent, "Source_CommBg", "commonBack");
    setCommTitle(frame, title);
    setClosing(frame, close);
    return frame;
}

void CommonUIGet::setCommTitle(const Ref<CommBg>& frame, const Value& titles, std::vector<Task> selectFuns, int index)
{
    if (titles.isList() && titles.list().size() > 1) {
        showTitleList(frame, titles.list(), std::move(selectFuns), index);
        return;
    }
    frame->remove(frame->find(titleFace).get());
    frame->remove(frame->find(titleList).get());
    frame->mc_title->leave();
    const Value title = titles.isList() ? titles[0] : titles;
    if (!title.none() && !title.text().empty())
        frame->title(title.text());
}

Ref<CommBg> CommonUIGet::addCommBgSF(const Ref<Container>& parent, const Close& close, const std::string& title)
{
    const Ref<CommBg> frame = frameOf(parent, "Source_CommBgSF", "draftBack");
    if (!title.empty())
        frame->title(title);
    setClosing(frame, close);
    return frame;
}

Ref<Clip> CommonUIGet::addCommHeader(
    const Ref<Container>& row, const std::vector<std::string>& texts, const Ref<Container>& parent, double x, double y)
{
    Ref<Clip> bar = parent ? parent->find("Source_headerBar").as<Clip>() : nullptr;
    if (bar) {
        while (bar->count() > 1)
            bar->removeAt(1);
    } else {
        bar = art::make("Source_headerBar");
        bar->name = "Source_headerBar";
    }
    if (x != keep && y != keep)
        bar->place(x - 2, y);
    else
        bar->x(-2);
    if (!row->stage()) {
        const double height = bar->height();
        bar->add(row);
        row->y((height - row->height()) * 0.6);
    }
    for (int i = 0; i < row->count(); ++i) {
        const Ref<DisplayObject>& column = row->at(i);
        if (i > 0) {
            const Ref<Clip> line = bar->add(art::make("Source_intervalBar"));
            line->x(column->x() - line->width());
        }
        if (const Ref<TextField> text = column.as<TextField>(); text && std::size_t(i) < texts.size())
            text->text(texts[std::size_t(i)]);
    }
    if (parent)
        parent->add(bar);
    return bar;
}

// --- Plates, rules and badges ---------------------------------------------------------------------------------------

Ref<Clip> CommonUIGet::getTitle(const std::string& text)
{
    const Ref<Clip> plate = art::make("Source_Titler");
    plate->child<TextField>("txt")->fit(text);
    return plate;
}

Ref<Clip> CommonUIGet::getHorLine(double width, double x, double y, const Ref<Container>& parent)
{
    const Ref<Clip> line = art::make("Hor_Line");
    if (width > 0)
        line->width(width);
    if (x != keep && y != keep)
        line->place(x, y);
    if (parent)
        parent->add(line);
    return line;
}

Ref<Clip> CommonUIGet::getTipBg(const Ref<DisplayObject>& object)
{
    const Ref<Clip> box = art::make("Source_Common_Tip");
    box->size(object->width(), object->height());
    box->place(object->x(), object->y());
    return box;
}

Ref<Clip> CommonUIGet::getLv(int level)
{
    const Ref<Clip> badge = art::make("LV");
    const Ref<TextField> text = badge->child<TextField>("txt");
    text->text(std::to_string(level));
    ImageUtil::setTextFilter(text, StateUtil::glow_black);
    return badge;
}

// --- Full-screen backs ----------------------------------------------------------------------------------------------

namespace {

Ref<Shape> filled(double width, double height, unsigned color, double alpha)
{
    const Ref<Shape> shape = make<Shape>();
    shape->rect({0, 0, width, height}, color);
    shape->alpha(alpha);
    return shape;
}

}

Ref<Container> CommonUIGet::getBG(double alpha)
{
    const Ref<Container> back = make<Container>();
    back->deaf = true;
    back->add(filled(Global::mobileW + 200, Global::mobileH + 50, 0, alpha));
    return back;
}

Ref<DisplayObject> CommonUIGet::getNewModePic(unsigned color, double alpha)
{
    return filled(Global::mobileW, Global::mobileH, color, alpha);
}

Ref<Container> CommonUIGet::getNewModeBack(unsigned color, double alpha)
{
    const Ref<Container> back = make<Container>();
    back->add(getNewModePic(color, alpha));
    return back;
}

Ref<DisplayObject> CommonUIGet::getSingleModePic(unsigned color, double alpha)
{
    static const Ref<DisplayObject> kept = getNewModePic(color, alpha);
    return kept;
}

Ref<Container> CommonUIGet::getSingleModeBack(unsigned color, double alpha)
{
    static const Ref<Container> kept = make<Container>();
    static const Ref<DisplayObject> picture = getNewModePic(color, alpha);
    kept->insert(picture, 0); // a module that closed while it showed them has taken them apart
    return kept;
}

Ref<ExitBtn> CommonUIGet::getExitBtn(Task onClose, const ExitOptions& options)
{
    const Ref<ExitBtn> exit = make<ExitBtn>(options.skin);
    exit->init(std::move(onClose), options.x, options.y, options.text, options.moduleName);
    if (options.parent)
        options.parent->add(exit);
    return exit;
}

Ref<ExitBtn> CommonUIGet::getDoor(Task leave)
{
    const Ref<Clip> door = art::make("Source_Door");
    door->child<TextField>("txt")->text(Global::word("door"));
    const Ref<ExitBtn> exit = getExitBtn(std::move(leave), {.skin = door});
    exit->name = "exitBtn";
    return exit;
}

// --- Texts ----------------------------------------------------------------------------------------------------------

Ref<TextField> CommonUIGet::getText(const std::string& text, const TextOptions& options)
{
    const Ref<TextField> field = make<TextField>();
    field->deaf = true;
    field->format(setTextFormat({.align = options.align}));
    field->multiline(options.multiline);
    field->wraps(options.multiline);
    field->place(options.x, options.y);
    if (options.w != 0)
        field->width(options.w);
    field->text(text);
    if (options.h != 0)
        field->height(options.h);
    else if (!options.multiline)
        field->height(std::ceil(field->textHeight()) + 4);
    return field;
}

void CommonUIGet::setTextInput(const Ref<TextField>& field, Task onFocusOut, unsigned color)
{
    field->deaf = false;
    field->input(true);
    const Ref<Shape> back = make<Shape>();
    back->rect({0, 0, field->width(), field->height()}, color, 6);
    back->place(field->x(), field->y());
    if (field->parent())
        field->parent()->insert(back, field->parent()->indexOf(field.get()));
    const auto listener = std::make_shared<Listener>();
    *listener = field->on(events::focusOut, [back, onFocusOut = std::move(onFocusOut), listener] {
        listener->remove();
        back->leave();
        if (onFocusOut)
            onFocusOut();
    });
    if (field->stage())
        field->stage()->focus(field);
}

std::string CommonUIGet::getColorStr(const std::string& text, int index)
{
    constexpr std::array colors {"#ffffff", "#00ff00", "#0000ff", "#ff00ff", "#ff6600"};
    const auto color = static_cast<std::size_t>(index);
    return color < colors.size() ? ObjUtil::swapColor(text, colors[color]) : text;
}

// --- Logos ----------------------------------------------------------------------------------------------------------

namespace {

void makeClickable(const Ref<Clip>& logo, Hear onClick)
{
    if (!onClick)
        return;
    ObjUtil::setButton(logo);
    logo->on(events::click, std::move(onClick));
}

// A logo in the frame of leagues.
template <class Load>
Ref<Clip> framedLogo(const LogoOptions& options, Load load)
{
    const Ref<Clip> frame = art::make("llogoBg");
    const Rect place = frame->child<DisplayObject>("pos")->bounds();
    load(frame, place);
    if (options.w != 0 && options.h != 0)
        frame->size(options.w, options.h);
    frame->place(options.x, options.y);
    makeClickable(frame, options.onClick);
    return frame;
}

}

Ref<Clip> CommonUIGet::getTeamLogo(const std::string& id, const LogoOptions& options)
{
    const Ref<Clip> logo = options.target ? options.target : make<Clip>();
    if (options.framed) {
        constexpr double border = 3.5;
        logo->remove(logo->find("TeamLogoBack").get());
        const Ref<Clip> back = art::make("TeamLogoBack");
        back->name = "TeamLogoBack";
        logo->insert(back, options.index);
        ImageUtil::loadTeamLogo(id,
            {.parent = logo,
                .at = {border, border, 0, 0},
                .index = options.index + 1,
                .name = options.name,
                .callback = options.onLoaded});
    } else {
        ImageUtil::loadTeamLogo(id,
            {.parent = logo,
                .at = {options.x, options.y, options.w, options.h},
                .index = options.index,
                .name = options.name,
                .callback = options.onLoaded});
    }
    makeClickable(logo, options.onClick);
    return logo;
}

Ref<Clip> CommonUIGet::getTeamLogo2(const std::string& id, const LogoOptions& options)
{
    return framedLogo(options, [&](const Ref<Clip>& frame, const Rect& place) {
        ImageUtil::loadTeamLogo(
            id, {.parent = frame, .at = place, .index = 1, .name = "TeamLogoMc", .callback = options.onLoaded});
    });
}

Ref<Clip> CommonUIGet::loadLeagueLogo(int id, const LogoOptions& options)
{
    return framedLogo(options, [&](const Ref<Clip>& frame, const Rect& place) {
        ImageUtil::loadLeagueLogo(
            id, {.parent = frame, .at = place, .index = 1, .name = "TeamLogoMc", .callback = options.onLoaded});
    });
}

// --- Dragging -------------------------------------------------------------------------------------------------------

namespace {
TimerId clearing = 0;
}

void CommonUIGet::startDrag()
{
    cancel(clearing);
    PanelState::masking = true;
}

void CommonUIGet::stopDrag()
{
    cancel(clearing);
    clearing = later(
        500, nullptr, [] { PanelState::masking = false; }, Through::always);
}
