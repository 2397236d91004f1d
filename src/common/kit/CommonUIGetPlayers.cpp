/*
 * Assembles player figures for the field, the bench and the selection lists. Each full figure goes
 * through a Making: the back and an empty picture container come first, then the back gets its
 * name and grade, and photo or mask, stamina bar, positions, marks, glow and lock follow as the
 * options ask. Later steps measure what earlier ones placed, so their order matters. Glow and lock
 * go inside the back, and so lie beneath the picture and use the back's own coordinates.
 */
#include "common/Global.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/cards/PlayerCard.h"
#include "common/kit/figures/PlayerBlood.h"
#include "common/kit/figures/PlayerFigure.h"
#include "common/stores/Player.h"
#include "common/util/ImageUtil.h"
#include "common/util/ObjUtil.h"
#include "common/util/StateUtil.h"
#include "display/Art.h"
#include "platform/Text.h"

namespace {

using Anchor = CommonUIGet::Anchor;
enum class Marks { big, small };

// A figure while it is put together. Of a player whom the catalogue lacks it shows a silhouette in a plain frame.
struct Making {
    Making(int id, const char* art, double y = 0)
        : id(id)
        , player(Player::getSingleKXLPlayer(id))
        , back(figure->add(art::make(art)))
        , picture(figure->add(make<Container>()))
        , inBack(back->child<DisplayObject>("pos_img")->bounds())
        , area {inBack.x, inBack.y + y, inBack.width, inBack.height}
    {
        PlayerCard::drawAhead(); // a tap on most figures opens one
        back->name = "bg";
        back->y(y);
        picture->name = "PlayerImg";
    }

    // Members are initialised in the order of their declaration, and back, picture, inBack and
    // area each draw on one above them, so moving a line here breaks the constructor.
    const int id;
    const Ref<PlayerData> player; // none: the catalogue lacks him
    const Ref<PlayerFigure> figure = make<PlayerFigure>();
    const Ref<Clip> back;
    const Ref<Container> picture;
    const Rect inBack; // the picture's area in the back
    Rect area; // and in the figure

    // The frame gets this size, and the picture grows with it.
    void stretch(double width, double height)
    {
        const Rect frame = back->child<DisplayObject>("bg")->bounds();
        back->scale(width / frame.width, height / frame.height);
        // One factor serves all four values and keeps the area's proportions: an area 80 wide at x
        // 4, stretched to a width of 168, grows by (168 - 8) / 80 = 2 to 160 wide at x 8. inBack
        // stays as it is, since the contents of the back scale along with it.
        const double grown = (width - 8) / area.width;
        area = {area.x * grown, area.y * grown, area.width * grown, area.height * grown};
    }

    void addPhoto(double width = 0, double height = 0)
    {
        ImageUtil::loadPlayer(id, {.parent = picture, .at = {0, 0, width, height}, .name = "img"});
        PlayerFigure::cutOut(picture->find("img"));
    }
    void addMaskOrPhoto(int face, const Rect& mask, double width = 0, double height = 0)
    {
        // A face without art of its own yields null, and the photo is used instead. Either way the
        // child is named "img".
        const Ref<Clip> worn = CommonUIGet::getDiyPic(face, mask.width, mask.height);
        if (!worn) {
            addPhoto(width, height);
            return;
        }
        worn->name = "img";
        worn->x(mask.x);
        picture->add(worn);
    }
    void fitPicture()
    {
        // The picture's width is the divisor, so the photo or mask must have been added before.
        // The height is read only after scaling: a picture of 83 by 74 in an area 166 wide doubles
        // to 148 high and stands on the area's bottom edge.
        picture->scale(area.width / picture->width());
        picture->place(area.x, area.bottom() - picture->height());
    }

    std::optional<int> ownStamina() const
    {
        const Ref<TeamPlayerData> entry = Player::getMyPlayerById(id);
        return entry ? std::optional<int>(entry->power) : std::nullopt;
    }
    // Only -1 asks for the own club's value; a given 0 is shown as 0.
    std::optional<int> staminaOr(int given) const { return given == -1 ? ownStamina() : given; }
    // Without a stamina, of a player whom the own club lacks, the bar is there but hidden.
    Ref<PlayerBlood> addBar(std::optional<int> stamina, double width = 84)
    {
        const Ref<PlayerBlood> bar = figure->add(make<PlayerBlood>(width));
        bar->power(stamina.value_or(0));
        bar->visible(stamina.has_value());
        return bar;
    }

    Ref<Clip> addPositions()
    {
        const Ref<Clip> tag = figure->add(CommonUIGet::getCanPlayerPos(player ? player->position : ""));
        tag->name = "CanPlay_Pos";
        tag->childrenDeaf = true;
        tag->visible(bool(player));
        return tag;
    }
    // At the bottom of the picture, the positions on top of the bar, or clear of the name below.
    void addFoot(const Ref<PlayerBlood>& bar, bool positions)
    {
        // With the area's bottom at 100, a bar 6 high goes to y 94 and a tag 14 high to 82,
        // overlapping the bar by 2. With no bar the tag goes to 86.
        double bottom = area.bottom();
        if (bar) {
            bar->place(area.x, bottom - bar->height());
            bottom = bar->y();
        }
        if (positions) {
            const Ref<Clip> tag = addPositions();
            tag->place(area.x, bottom - tag->height() + (bar ? 2 : 0));
        }
    }

    Ref<Clip> statusMark(Marks size, const std::string& toolTime, int salary, const Anchor& at, const Anchor& lowPriceAt) const
    {
        const int type = size == Marks::big ? 1 : 2;
        // Adding 2 turns the injury types 1 and 2 of getHurtMc into the treatment types 3 and 4.
        // This needs no catalogue entry, so it can come before the check for one.
        if (!toolTime.empty())
            return CommonUIGet::getHurtMc(type + 2, toolTime, at);
        if (!player)
            return nullptr;
        if (player->isHurt)
            return CommonUIGet::getHurtMc(type, "", at);
        // Any type but 0 ends the search here, even one for which getWMBest has no mark and
        // returns null.
        if (player->playerType != 0)
            return CommonUIGet::getWMBest(player->playerType, type, at);
        const bool top = player->grade.find_first_of("SA") != std::string::npos;
        return top && player->lowPrice == salary ? CommonUIGet::getLowerPriceBest(type, lowPriceAt) : nullptr;
    }
    // What holds first: treatment, injury, honour, lowest salary. Who waits for a team has that mark beside it.
    void addMarks(Marks size, const std::string& toolTime, int salary, const Anchor& at = {}, const Anchor& lowPriceAt = {})
    {
        if (const Ref<Clip> mark = statusMark(size, toolTime, salary, at, lowPriceAt))
            figure->add(mark);
        if (player && player->teamid <= 0 && player->grade != "X")
            figure->add(CommonUIGet::getHurtMc(5, "", area));
    }

    void addGlow(const CommonUIGet::Equipment& worn)
    {
        CommonUIGet::addEquEffect(back, worn, inBack.x, inBack.y, inBack.width, inBack.height);
    }
};

}

Ref<PlayerFigure> CommonUIGet::getFiledPlayer(int pId, const FigureOptions& options)
{
    Making making(pId, "PlayerBackBig");
    making.back->childrenDeaf = true;
    making.figure->bg = making.back->child<Container>("bg");
    // Stretching changes area, which the picture, bar, positions and marks all read, so it has to
    // come before them. It needs both sizes; one alone is ignored.
    if (options.w != 0 && options.h != 0)
        making.stretch(options.w, options.h);
    setPlayerBack(making.back, pId);
    making.addMaskOrPhoto(options.faceid, {0, 0, 83, 74});
    making.fitPicture();
    // A power below 1 asks for the own club's value here, so a given 0 is not shown as 0, unlike
    // in staminaOr.
    const auto bar = options.showPower
        ? making.addBar(options.power >= 1 ? options.power : making.ownStamina(), making.area.width - 2)
        : nullptr;
    making.addFoot(bar, options.pos);
    making.addMarks(Marks::big, options.toolTime, options.salary, making.area, making.area);
    making.addGlow(options.equArr);
    if (options.lock)
        addOrDelSmallLock(pId, making.back, making.inBack);
    return making.figure;
}

Ref<PlayerFigure> CommonUIGet::getBigPlayer(int pId, const FigureOptions& options)
{
    Making making(pId, "PlayerBigBack");
    making.back->childrenDeaf = true;
    setPlayerBack(making.back, pId);
    making.addPhoto();
    making.fitPicture();
    making.addFoot(options.showPower ? making.addBar(making.staminaOr(options.power), making.area.width) : nullptr, options.pos);
    making.addMarks(Marks::big, options.toolTime, options.salary, making.area, making.area);
    making.addGlow(options.equArr);
    if (options.lock)
        addOrDelSmallLock(pId, making.back, Rect {0, 1});
    return making.figure;
}

Ref<PlayerFigure> CommonUIGet::getFiledPlayerForSel(int pId, const FigureOptions& options)
{
    Making making(pId, "PlayerBackBig_phone");
    making.back->childrenDeaf = true;
    setPlayerBack(making.back, pId, false);
    making.addPhoto(83, 74);
    // This layout uses fixed coordinates in place of fitPicture, and the photo starts 22 above the
    // figure's origin.
    making.picture->place(2, -22);
    if (options.showPower)
        making.addBar(making.staminaOr(options.power))->place(2, 49);
    if (options.pos)
        making.addPositions()->place(1, options.showPower || options.isPk ? 28 : 31);
    making.addMarks(Marks::big, options.toolTime, options.salary);
    addEquEffect(making.back, options.equArr);
    if (options.lock)
        addOrDelSmallLock(pId, making.back, Rect {1, 1});
    return making.figure;
}

Ref<PlayerFigure> CommonUIGet::getBenchPlayer(int pId, const FigureOptions& options)
{
    Making making(pId, "PlayerlBackSmal");
    // Without a valid id the seat stays empty: a back with no name, bar or marks.
    if (pId <= 0)
        return making.figure;
    setPlayerBack(making.back, pId);
    const double width = making.back->width(), height = making.back->height();
    const double photo = Global::qHead ? 87 : 0;
    making.addMaskOrPhoto(options.faceid, {13, 0, 61, 54}, photo, photo);
    making.picture->place(5, height - making.picture->height() - 4);
    // showPower wins over a given power and reads the own club's stamina; without it, a power
    // above 0 is shown as given.
    if (options.showPower || options.power > 0) {
        const Ref<PlayerBlood> bar = making.addBar(options.showPower ? making.ownStamina() : options.power, width - 8);
        bar->place(4, height - bar->height() - 4);
    }
    making.addMarks(Marks::small, options.toolTime, options.salary, making.back, making.area);
    making.addGlow(options.equArr);
    if (options.lock)
        addOrDelSmallLock(pId, making.back, making.inBack);
    return making.figure;
}

Ref<PlayerFigure> CommonUIGet::getBenchPlayerForIphone(int pId, const FigureOptions& options)
{
    Making making(pId, "PlayerBackBig_phone", 18);
    // Added ahead of the id check so that an empty seat has it too.
    making.back->add(art::make("SeatPic"));
    if (pId <= 0)
        return making.figure;
    setPlayerBack(making.back, pId, false);
    making.addPhoto(86, 76);
    making.picture->place(4, -13);
    if (options.showPower || options.power > 0)
        making.addBar(options.showPower ? making.ownStamina() : options.power, 86)->place(4, 61);
    making.addMarks(Marks::small, options.toolTime, options.salary);
    addEquEffect(making.back, options.equArr, 3, 5, 62, 36);
    if (options.lock)
        addOrDelSmallLock(pId, making.back);
    return making.figure;
}

Ref<PlayerFigure> CommonUIGet::getPlayerImgForPlayerSel(int pId)
{
    const Ref<PlayerFigure> figure = make<PlayerFigure>();
    const Ref<Container> picture = figure->add(make<Container>());
    // The same name as in the full figures, so a lookup by name finds the picture in either.
    picture->name = "PlayerImg";
    if (pId <= 0)
        return figure;
    ImageUtil::loadPlayer(pId, {.parent = picture, .at = {0, 0, 61, 54}, .name = "img"});
    picture->place(4, -13);
    return figure;
}

Ref<Clip> CommonUIGet::getDiyPic(int faceId, double w, double h)
{
    const Ref<Clip> mask = art::find("Halloween_Effect" + std::to_string(faceId));
    if (mask)
        mask->size(w, h);
    return mask;
}

void CommonUIGet::setPlayerBack(const Ref<Clip>& back, int playerId, bool glow)
{
    const Ref<PlayerData> player = Player::getSingleKXLPlayer(playerId);
    const Ref<TextField> name = back->find("pname").as<TextField>(), grade = back->find("grade").as<TextField>();
    const std::string colour = player ? Player::getColorByGrade(player->grade) : "";
    const auto write = [&](const Ref<TextField>& field, const std::string& text) {
        if (!field)
            return;
        field->fitHtml(ObjUtil::swapColor(text::escaped(text), colour));
        ImageUtil::setTextFilter(field, glow ? StateUtil::glow_black : nullptr);
    };
    // A back without a grade field has the grade joined to the name: "Abc" of grade "A" becomes
    // "AbcA". For a player whom the catalogue lacks, the fields are emptied, which also wipes any
    // text left from an earlier use of the back.
    write(name, !player ? "" : grade ? player->shortName : player->shortName + player->grade);
    write(grade, player ? player->grade : "");
    PlayerFigure::showGrade(back, player ? player->grade : "");
}
