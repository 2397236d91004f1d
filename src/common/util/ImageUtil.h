#pragma once

#include "display/Bitmap.h"
#include "display/Clip.h"
#include "display/TextField.h"

#include <functional>
#include <string>
#include <vector>

class GradualBar;
class PlayerBlood;

// Where a picture goes. It stays as large as it is unless both its width and its height are given.
struct PictureOptions {
    Ref<Container> parent = nullptr;
    Rect at = {};
    int index = 0;
    std::string name = {}; // empty: the one that all pictures of its sort have
    int kind = 1; // of a secretary: 1 to 3, see images/sec
    int level = 0; // of a ring
    std::function<void(Ref<DisplayObject>)> callback = {};

    void size(DisplayObject& picture) const;
};

// Places the pictures of players, clubs, items and the rest, and makes small pictures of its own.
struct ImageUtil {
    using Placed = std::function<void(Ref<DisplayObject>)>;

    // From the picture sheets: in place when the call returns. A child of the parent with the same name is replaced.
    static void loadPlayer(int id, const PictureOptions& options = {});
    static void loadTeamLogo(const std::string& id, const PictureOptions& options = {});
    static void loadProp(int id, const PictureOptions& options = {});
    static void loadEqu(int id, const PictureOptions& options = {});
    static void loadRing(int id, const PictureOptions& options = {});
    static void loadTalent(int id, const PictureOptions& options = {});
    // There is one picture of a club spirit: showing it in a second place takes it from the first.
    static void loadTeamWillPic(int id, const PictureOptions& options);

    // From files and the image server: a stand-by picture, or an empty container, until they have arrived.
    static void loadLeagueLogo(int id, const PictureOptions& options = {});
    static void loadHonor(int id, const PictureOptions& options = {});
    // The callback of these gets the parent.
    static Ref<Container> loadSecImg(int id, const PictureOptions& options = {});
    static Ref<Container> loadfansStarImg(int id, const PictureOptions& options = {});
    static Ref<Container> loadAureoleImg(const std::string& name, const PictureOptions& options = {});
    // One picture after the other, in the order of the requests. An address without a scheme names a picture of the
    // application below assets/art/, in whatever format it is there.
    static void loadImg(const std::string& address, Placed loaded, Task failed = {});

    static Ref<Pixels> getColorBack(int width, int height, unsigned color = 0, bool transparent = false);
    static Ref<Bitmap> getColorPic(int width, int height, unsigned color = 0, bool transparent = true);
    static void addChild(
        const Ref<DisplayObject>& element, const Ref<Container>& parent, double x = 0, double y = 0, double alpha = 1);
    static Ref<Pixels> splitImage(const Ref<Pixels>& source, const Rect& rect);
    static Ref<Pixels> getFilterBitmapData(const Ref<DisplayObject>& source, const Ref<Filter>& filter);
    static Ref<Bitmap> getFilterPic(const Ref<DisplayObject>& source, const Ref<Filter>& filter);
    // Shows a text through a filter, or plain again. The filter stays when the text changes.
    static void setTextFilter(const Ref<TextField>& field, const Ref<Filter>& filter);
    static Ref<Container> drawOutRect(double areaWidth, double areaHeight, double x, double y, double width, double height);
    static Ref<PlayerBlood> getBloodByPower(double power, double width = 84);
    static Ref<GradualBar> getGradualBar(int percent, double width = 85, double height = 4, bool animate = true,
        bool withBack = true, const std::vector<unsigned>& colors = {});
};
