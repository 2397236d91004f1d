#include "modules/buildTeam/InitXPlayersMC.h"

#include "common/kit/CommonUIGet.h"
#include "common/kit/lists/TouchScrollPane.h"
#include "common/stores/Player.h"
#include "display/Art.h"
#include "display/Shape.h"
#include "display/Tween.h"
#include "modules/buildTeam/addButton.h"
#include "modules/buildTeam/fit.h"
#include "platform/Text.h"

namespace buildTeam {

namespace {

// So the first card and the last one can come to the middle.
constexpr double firstCard = 360, behindLastCard = 370;
constexpr double gap = 15;
constexpr double cardTop = 34; // their heads stand out
constexpr double atThirdCard = 361;

}

InitXPlayersMC::InitXPlayersMC(std::function<std::string(const std::string&)> evaluation, Task next)
    : ListMC("BuildTeam_InitXPlayersMC")
    , evaluation_(std::move(evaluation))
{
    name = "initXPlayers";
    fillStrip();
    addButton(*this, "btnOkTxt", "下一步", std::move(next));
}

void InitXPlayersMC::fillStrip()
{
    const Ref<Container> strip = make<Container>();
    double x = firstCard;
    for (const int id : Player::initXPlayers) {
        const Ref<PlayerFigure> card = strip->add(CommonUIGet::getFiledPlayerForSel(id, 0, 1));
        card->name = "Player_" + std::to_string(id);
        card->place(x, cardTop);
        step_ = card->child<DisplayObject>("bg")->width() + gap;
        x += step_;
    }
    const Ref<Shape> ground = make<Shape>();
    ground->rect({0, 0, x - gap + behindLastCard, child<DisplayObject>("pos")->height()}, {0, 0});
    strip->insert(ground, 0);

    scrollPane->name = "strip";
    scrollPane->verticalScrollPolicy = TouchScrollPane::OFF;
    scrollPane->isDisBar = false;
    scrollPane->moveGap = step_;
    setScroolPaneFromMc(child<DisplayObject>("pos"));
    scrollPane->source(strip);
    scrollPane->horizontalScrollPosition(atThirdCard);
    scrollPane->onHorizontalPosOffset = [this](double) { select(); };
    scrollPane->moveFinish = [this] { select(); };
    select();

    const Ref<Clip> light = add(art::make("BuildTeam_StripLight"));
    light->place(scrollPane->x(), scrollPane->y());
    light->deaf = true;
}

void InitXPlayersMC::select()
{
    const int last = int(Player::initXPlayers.size()) - 1;
    const int index = std::clamp(int(scrollPane->horizontalScrollPosition() / step_ + 0.5), 0, last);
    const int id = Player::initXPlayers[std::size_t(index)];
    if (selected_ == id)
        return;
    selected_ = id;

    showWords(Player::getSingleKXLPlayer(id));
    showPicture(id);
}

void InitXPlayersMC::showWords(const Ref<PlayerData>& player)
{
    const auto write = [&](const char* field, auto value) { child<TextField>(field)->text(player ? value(*player) : ""); };
    write("starName", [](const PlayerData& star) { return star.name; });
    write("starPos", [](const PlayerData& star) { return star.position; });
    write("starAtt", [](const PlayerData& star) { return std::to_string(star.attrCap); });
    write("starDef", [](const PlayerData& star) { return std::to_string(star.guaCap); });
    write("starSalay", [](const PlayerData& star) { return std::to_string(star.price); });
    child<TextField>("assess")->html(player ? evaluation_(text::escaped(*player->evaluation)) : "");
}

// He stands in the light, without the ground of his photo.
void InitXPlayersMC::showPicture(int id)
{
    if (picture_)
        picture_->leave();
    const Ref<PlayerFigure> figure = CommonUIGet::getPlayerImgForPlayerSel(id, 1);
    const Ref<Container> photo = figure->child<Container>("PlayerImg")->find("img").as<Container>();
    if (const Ref<DisplayObject> ground = photo ? photo->find("ground") : nullptr)
        ground->visible(false);
    picture_ = figure;
    fit(*this, figure, "star");
    const double x = figure->x();
    figure->x(x - 12);
    Tween::to(figure, 0.2, {.x = x}, Ease::quadOut);
}

}
