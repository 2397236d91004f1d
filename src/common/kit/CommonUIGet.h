#pragma once

#include "common/kit/CommonUIOptions.h"
#include "common/kit/figures/PlayerFigure.h"
#include "common/kit/windows/CommBg.h"
#include "display/Clip.h"
#include "display/TextField.h"
#include "records/social.h"

#include <functional>
#include <string>
#include <vector>

class Common_Tip;
class EquTips;
class ExitBtn;
class FieldPos;
class NumChange;
class PropTips;
class SearchBox;
class SmallTabPanel;
class SmallTabPanelPhone;
class TabPanel;
class UserTips;

// The factory of the interface pieces that all screens share. Callers own what they get, place it, and find its parts by
// child name. A text called html is markup: names and words of other managers go through text::escaped before they get there.
struct CommonUIGet {
    using Placed = std::function<void(Ref<DisplayObject>)>;
    using Equipment = List<Ref<EquiData>>;
    static constexpr double keep = -10000; // a place that was not given

    // --- Player figures ---
    static Ref<PlayerFigure> getFiledPlayer(int pId, const FigureOptions& options = {});
    static Ref<PlayerFigure> getBigPlayer(int pId, const FigureOptions& options = {});
    static Ref<PlayerFigure> getFiledPlayerForSel(int pId, const FigureOptions& options = {});
    static Ref<PlayerFigure> getBenchPlayer(int pId, const FigureOptions& options = {});
    static Ref<PlayerFigure> getBenchPlayerForIphone(int pId, const FigureOptions& options = {});
    static Ref<PlayerFigure> getPlayerImgForPlayerSel(int pId);
    static Ref<Clip> getDiyPic(int faceId, double w, double h);
    // Writes a player on the back of a figure: his name, his grade, and the frame in the colour of the grade. Who renews a
    // back does it with this.
    static void setPlayerBack(const Ref<Clip>& back, int playerId, bool glow = true);

    // --- Marks on them ---
    // An object beside the mark, or a rectangle. Marks go to its bottom right corner, locks to its top left one.
    struct Anchor {
        Anchor(std::nullptr_t = nullptr) { }
        Anchor(const Rect& rect)
            : rect(rect)
        {
        }
        template <class T>
        Anchor(const Ref<T>& object) requires(std::is_base_of_v<DisplayObject, T>)
        {
            if (object)
                rect = object->bounds();
        }
        std::optional<Rect> rect;
    };
    static Ref<Clip> getHurtMc(int type = 1, const std::string& ttime = "", const Anchor& anchor = {});
    static Ref<Clip> getWMBest(int flag, int type = 1, const Anchor& anchor = {});
    static Ref<Clip> getLowerPriceBest(int type = 1, const Anchor& anchor = {});
    static void addOrDelSmallLock(int playerId, const Ref<Container>& target, const Anchor& anchor = {});
    static void addEquEffect(
        const Ref<Container>& target, const Equipment& equArr = {}, double x = 2, double y = 2, double w = 84, double h = 50);
    static void addEquFluxay(int equiId, const Ref<Container>& target, double x = 1, double y = 1, double w = 67, double h = 38);
    static Ref<Clip> getRiseDownMc(int frame = 1, Ref<Clip> clip = nullptr);
    static Ref<Clip> getCanPlayerPos(const std::string& positions, double size = 0);
    static std::string getPos(int code);
    static Ref<Clip> getPosMc(int code);
    static Ref<FieldPos> getFieldPosMc(const std::string& name, double x = -1, double y = -1);

    // --- Icons ---
    static Ref<Clip> getProp(int pid, const IconOptions& options = {});
    static Ref<Clip> getEqu(int eid, const IconOptions& options = {});
    static Ref<DisplayObject> getImgData(const std::string& kind, const std::string& id);

    // --- Window frames, texts and logos ---
    // What a close button does: a function, or an object that it takes away.
    struct Close {
        Close() = default;
        Close(std::nullptr_t) { }
        Close(Hear act)
            : act(std::move(act))
        {
        }
        template <class F>
        Close(F act) requires(std::invocable<F&> || std::invocable<F&, Event&>)
            : act(std::move(act))
        {
        }
        template <class T>
        Close(const Ref<T>& object) requires(std::is_base_of_v<DisplayObject, T>)
            : object(object)
        {
        }
        bool given() const { return act || object; }
        Hear act;
        Weak<DisplayObject> object;
    };
    static Ref<CommBg> addCommBg(const Ref<Container>& parent, const Close& close = {}, const Value& title = {});
    static void setCommTitle(const Ref<CommBg>& frame, const Value& titles, std::vector<Task> selectFuns = {}, int index = 0);
    static Ref<CommBg> addCommBgSF(
        const Ref<Container>& parent = nullptr, const Close& close = {}, const std::string& title = "");
    static Ref<Clip> addCommHeader(const Ref<Container>& row, const std::vector<std::string>& texts = {},
        const Ref<Container>& parent = nullptr, double x = keep, double y = keep);
    static Ref<Clip> getTitle(const std::string& text);
    static Ref<Clip> getHorLine(double width = 0, double x = keep, double y = keep, const Ref<Container>& parent = nullptr);
    static Ref<Clip> getTipBg(const Ref<DisplayObject>& object);
    static Ref<Container> getBG(double alpha);
    static Ref<DisplayObject> getNewModePic(unsigned color = 0, double alpha = 1);
    static Ref<Container> getNewModeBack(unsigned color = 0, double alpha = 1);
    static Ref<DisplayObject> getSingleModePic(unsigned color = 0, double alpha = 1);
    static Ref<Container> getSingleModeBack(unsigned color = 0, double alpha = 1);
    static Ref<ExitBtn> getExitBtn(Task onClose, const ExitOptions& options = {});
    static Ref<ExitBtn> getDoor(Task leave); // the way out of a room, named exitBtn
    static Ref<TextField> getText(const std::string& text = "", const TextOptions& options = {});
    static void setTextInput(const Ref<TextField>& field, Task onFocusOut = {}, unsigned color = 0x999999);
    static std::string getColorStr(const std::string& text, int index = 0);
    static Ref<Clip> getLv(int level);
    static Ref<Clip> getTeamLogo(const std::string& id, const LogoOptions& options = {});
    static Ref<Clip> getTeamLogo2(const std::string& id, const LogoOptions& options = {});
    static Ref<Clip> loadLeagueLogo(int id, const LogoOptions& options = {});
    static void startDrag();
    static void stopDrag();
    static Ref<TextFormat> setTextFormat(const FormatOptions& options = {});

    // --- Notices ---
    static void alertBox(const std::string& html, double milliseconds = 2000);
    static void mgsAlertBox(const std::string& html, double milliseconds = 2000, double y = 0);
    // A box serves its owner: it closes when he is gone, and none of its actions runs then. One that no finger asked for waits
    // until nothing is open. A notice has the buttons that have an action; a question always has the one to cancel.
    static void alertPopBox(
        const std::string& html, const Counted* owner = nullptr, Task ok = {}, const BoxOptions& options = {});
    static void confirmBox(const std::string& html, const Counted* owner, Task ok, const BoxOptions& options = {});
    static void alertPopBox2(const Ref<DisplayObject>& content, const Counted* owner, const Value& title = {},
        const std::vector<Ref<DisplayObject>>& buttons = {}, bool closeOnButton = true, bool contentOnly = false);
    static void alertInputPwd(const Counted* owner, Task act);

    // --- Tips and cards ---
    static Ref<Common_Tip> getTips(double width, double height, const std::string& html = "", const TipOptions& options = {});
    static Ref<Container> getTipsBg(
        double width, double height, bool firstStyle = true, double x = 0, double y = 0, const Close& close = {});
    static void setTips(const Ref<DisplayObject>& object, const std::string& html, double width = 200);
    static void setTipsPos(const Ref<DisplayObject>& object, bool add = false, bool closeItself = false, Task close = {});
    static void autoClose(const Ref<DisplayObject>& object, Task close = {});
    static Ref<Clip> getPlayerTips(int playerId, const CardOptions& options = {});
    static Ref<PropTips> getPropTips(int itemId, double extraHeight = 0);
    static Ref<EquTips> getEquTips(const Ref<EquiData>& equipment);
    static Ref<UserTips> getUserTips(
        const Ref<ChatData>& club, const std::vector<int>& show = {}, const std::vector<std::string>& names = {});

    // --- Inputs ---
    static Ref<TabPanel> getTabs(
        const std::vector<std::string>& names, std::vector<Hear> functions, const TabOptions& options = {});
    static Ref<SmallTabPanel> getSmallTabs(
        const std::vector<std::string>& names, std::vector<Hear> functions, const TabOptions& options = {});
    static Ref<SmallTabPanelPhone> getSmallTabsPhone(
        const std::vector<std::string>& names, std::vector<Hear> functions, const TabOptions& options = {});
    static Ref<SearchBox> getSearchBox(
        std::function<void(const std::string&)> search, const std::string& hint = "", double x = 0, double y = 0);
    static void initNumChange(const Ref<TextField>& field, KeypadOptions options = {});
    static Ref<NumChange> getNumChangeBtn(const Ref<TextField>& field, const StepperOptions& options = {});
};
