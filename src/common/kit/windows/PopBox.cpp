#include "common/kit/windows/PopBox.h"

#include "common/Global.h"
#include "common/base/PanelState.h"
#include "common/kit/buttons/Close_Btn.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "common/stores/ownSecretary.h"
#include "common/util/ImageUtil.h"
#include "common/util/ObjUtil.h"
#include "display/Art.h"
#include "display/Stage.h"
#include "records/club.h"

namespace {

constexpr std::array titles {"", "系统提示", "输入密码", "添加球友", "添加成员", "任免职位", "退出联盟", "捐献经费",
    "创建组队赛房间", "获得奖励", "密码保护", "创建队伍", "捐献球券"};
// Milliseconds before the next question that waits: a finger that bounces answers one, and what an answer leads to, as the
// right password, comes first.
constexpr double breath = 250;
// A message's letters get smaller before it would leave the screen, and a long one starts each line at the left.
constexpr double largest = 24, smallest = 16, highest = 390;
constexpr int fewLines = 4;

void centre(const Ref<DisplayObject>& object, const DisplayObject& area, double width, double height)
{
    const bool given = width != 0 && height != 0;
    object->place(std::round(area.x() + (area.width() - (given ? width : object->width())) / 2),
        std::round(area.y() + (area.height() - (given ? height : object->height())) / 2));
}

// The language file's word; boxes must also work before there is one.
std::string captionOr(const std::string& given, const char* word, const char* otherwise)
{
    const std::string known = given.empty() ? Global::word(word) : given;
    return known.empty() ? otherwise : known;
}

// A guide of the art: its place is used, and it is not shown.
Ref<DisplayObject> takenOut(const Ref<Clip>& art, std::string_view name)
{
    const auto guide = art->child<DisplayObject>(name);
    guide->leave();
    return guide;
}

}

PopBox::PopBox()
    : u(art::make("Source_PopBox"))
    , pos_title(takenOut(u, "pos_title"))
    , pos_content(takenOut(u, "pos_content"))
    , pos_btn(takenOut(u, "pos_btn"))
    , pos_sec(u->child<DisplayObject>("pos_sec"))
    , mc_bg(u->child<Clip>("mc_bg"))
    , txt_title(u->child<TextField>("txt_title"))
    , txt_msg(u->child<TextField>("txt_msg"))
    , frame_(mc_bg->child<Clip>("frame"))
    , bitmap(CommonUIGet::getNewModePic(0, 0.5))
    , btnclose(make<Close_Btn>())
    , frameHeight_(frame_->height())
    , contentHeight_(pos_content->height())
    , buttonsTop_(pos_btn->y())
    , secretaryTop_(pos_sec->y())
{
    name = "SecPopBox";
    btnclose->name = "boxCross";
    backMc()->name = "PopBox";
    for (const Ref<DisplayObject>& part : u->children())
        part->deaf = part != mc_bg;
    btnclose->init([this] { myCloseFun(); }, std::round(mc_bg->width() - btnclose->width() - 8), 3);
    mc_bg->add(btnclose);
    backMc()->on(events::frame, [this] {
        if (queue_.orphaned())
            closePop();
    });
    updateSecretary();
}

const Ref<PopBox>& PopBox::getInstance()
{
    static const Ref<PopBox> one = Ref<PopBox>::adopt(new PopBox);
    return one;
}

// It holds the box, so the box must not hold it.
const Ref<Container>& PopBox::backMc()
{
    static const Ref<Container> one = make<Container>();
    return one;
}

// --- Whose turn it is -----------------------------------------------------------------------------------------------

std::optional<double> PopBox::askedAt()
{
    const Ref<DisplayObject> touched = Global::stage->inHand();
    return touched && touched->isInside(backMc().get()) ? std::optional(getInstance()->queue_.askedAt()) : std::nullopt;
}

void PopBox::take(BoxQueue::Question question, bool urgent)
{
    using enum BoxQueue::Comes;
    if (const std::optional<double> before = askedAt(); before && !urgent) {
        closePop(); // its own button asks the next question, so it is answered
        question.askedAt = *before; // and the two are one decision
    }
    queue_.ask(std::move(question), urgent ? urgently : Global::stage->inHand() ? byHand : byItself);
}

void PopBox::closePop()
{
    backMc()->leave();
    PanelState::masking = false;
    queue_.end();
    cancel(next_);
    next_ = queue_.waits() ? later(breath, this, [this] { queue_.next(); }) : 0;
}

void PopBox::closeAll()
{
    getInstance()->queue_ = {};
    getInstance()->closePop();
}

void PopBox::withdraw(const DisplayObject& content)
{
    if (getInstance()->queue_.withdraw(content))
        getInstance()->closePop();
}

void PopBox::init(const std::string& html, const Counted* owner, Task ok, const BoxOptions& options)
{
    const Task fill = [=, this] {
        setBg(nullptr);
        mc_bg->visible(true);
        updateSecretary();
        setTitle(options.title);
        if (html.empty())
            setContent(nullptr);
        else
            setText(html, options.centre);
        setBtns2(owner, ok, options);
        show();
    };
    take({.show = {owner, fill}, .decline = {owner, options.close}}, options.urgent);
}

void PopBox::ask(const Counted* owner, const Ref<DisplayObject>& content, const Task& fill, const Task& close)
{
    const Callback decline {owner, close};
    const Task anew = [this, fill, decline] {
        okFun = cancelFun = {};
        closeFun = decline;
        fill();
    };
    take({.show = {owner, anew}, .decline = decline, .about = content.get()});
}

// --- The secretary --------------------------------------------------------------------------------------------------

// Another club, or another secretary of the same one, needs another picture.
void PopBox::updateSecretary()
{
    const Ref<TeamData>& club = Global::myTeamInfo;
    const int wanted = ownSecretary();
    const bool otherClub = club && !userNameForPopBox.empty() && club->teamName != userNameForPopBox;
    if (club)
        userNameForPopBox = club->teamName;
    if (_sec && sid == wanted && !otherClub)
        return;
    if (_sec)
        _sec->leave();
    sid = wanted;
    const auto arrived = [this, wanted](const Ref<DisplayObject>&) {
        if (sid != wanted)
            return;
        _sec->name = "_sec";
        _sec->y(pos_sec->y());
    };
    _sec = ImageUtil::loadSecImg(
        wanted, {.parent = u, .at = {pos_sec->x(), pos_sec->y(), pos_sec->width(), pos_sec->height()}, .callback = arrived});
    _sec->deaf = true;
}

// --- What it shows --------------------------------------------------------------------------------------------------

void PopBox::setTitle(const Value& wanted, double width, double height)
{
    if (title)
        title->leave();
    if (wanted.isNumber() || wanted.isText()) {
        const auto code = static_cast<std::size_t>(wanted.integer());
        txt_title->html(wanted.isText() ? wanted.text() : code < titles.size() ? titles[code] : "");
        txt_title->visible(true);
        return;
    }
    if (const auto object = wanted.object<DisplayObject>())
        title = object;
    if (!title)
        return;
    centre(title, *pos_title, width, height);
    u->add(title);
    txt_title->visible(false);
}

// The frame grows with what needs more room than it has.
void PopBox::fit(double height)
{
    const double more = std::max(0.0, std::ceil(height - contentHeight_));
    frame_->height(frameHeight_ + more);
    pos_content->height(contentHeight_ + more);
    pos_btn->y(buttonsTop_ + more);
    pos_sec->y(secretaryTop_ + more);
    _sec->y(pos_sec->y());
}

void PopBox::setContent(const Ref<DisplayObject>& object, double width, double height)
{
    if (content)
        content->leave();
    content = object;
    txt_msg->visible(false);
    txt_msg->height(0);
    fit(!object ? 0 : height > 0 ? height : object->height());
    if (!object)
        return;
    centre(object, *pos_content, width, height);
    u->add(object);
}

void PopBox::setText(const std::string& html, bool centre)
{
    setContent(nullptr);
    txt_msg->visible(true);
    txt_msg->html(html);
    TextFormat format = *txt_msg->format();
    const auto apply = [&] { txt_msg->format(make<TextFormat>(format)); };
    for (format.size = largest, apply(); txt_msg->textHeight() > highest && format.size > smallest; apply())
        --format.size;
    format.align = txt_msg->lines() > fewLines ? "left" : "center";
    apply();
    const double height = std::ceil(txt_msg->textHeight()) + 4;
    txt_msg->height(height);
    fit(height);
    txt_msg->y(pos_content->y() + (centre ? std::floor((pos_content->height() - height) / 2) : 0));
}

void PopBox::setBg(const Ref<DisplayObject>& background)
{
    if (bg)
        bg->leave();
    bg = background == mc_bg ? nullptr : background;
    if (bg) {
        centre(bg, *mc_bg, 0, 0);
        u->insert(bg, 0);
    }
    mc_bg->visible(false);
}

// --- Buttons --------------------------------------------------------------------------------------------------------

void PopBox::setBtns(const std::vector<Ref<DisplayObject>>& buttons, bool closeOnButton)
{
    for (const Ref<DisplayObject>& button : bs)
        button->leave();
    bs = buttons;
    if (bs.empty())
        return;
    ObjUtil::setMiddlePos(bs, u, pos_btn);
    const auto close = [this](Event& event) {
        if (std::find(bs.begin(), bs.end(), event.target) != bs.end())
            closePop();
    };
    closesOnButton_ = closeOnButton ? Listening(on(events::click, close)) : Listening();
}

void PopBox::setBtns2(const Counted* owner, Task ok, const BoxOptions& options)
{
    okFun = {owner, std::move(ok)};
    cancelFun = {owner, options.cancel};
    closeFun = {owner, options.close};
    std::vector<Ref<DisplayObject>> standard;
    const auto add = [&](const std::string& text, const char* art, void (PopBox::*act)()) {
        const auto button = make<GeneralBtn>(true, art);
        button->init(text, [this, act] { (this->*act)(); });
        standard.push_back(button);
    };
    if (okFun)
        add(captionOr(options.okText, "Ok", "确定"), "Source_GeneralBtn", &PopBox::myOkFun);
    if (cancelFun)
        add(captionOr(options.cancelText, "Canel", "取消"), GeneralBtn::quiet, &PopBox::myCancelFun);
    setBtns(standard, false);
}

void PopBox::myCloseFun()
{
    finish(closeFun);
}

void PopBox::myCancelFun()
{
    finish(cancelFun);
}

void PopBox::myOkFun()
{
    finish(okFun);
}

void PopBox::finish(Callback act)
{
    closePop();
    act();
}

// --- On the screen --------------------------------------------------------------------------------------------------

void PopBox::show(bool contentOnly)
{
    backMc()->leave();
    clear();
    backMc()->clear();
    Global::stage->focus(nullptr);
    backMc()->add(bitmap);
    if (contentOnly) {
        centre(content, *bitmap, 0, 0);
        backMc()->add(content);
    } else {
        add(u);
        centre(this, *bitmap, frame_->width(), frame_->height());
        backMc()->add(Ref<DisplayObject>(this));
    }
    ObjUtil::addMC(Global::stage, backMc(), {.sound = false});
    PanelState::masking = true;
}
