#include "modules/buildTeam/InitXPlayersMC.h"

#include "common/kit/CommonUIGet.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "common/kit/lists/TouchScrollPane.h"
#include "common/stores/Player.h"
#include "common/util/say.h"
#include "display/Art.h"
#include "display/Shape.h"
#include "display/Tween.h"
#include "platform/Text.h"

namespace buildTeam {

namespace {

// So the first card and the last one can come to the middle.
constexpr double firstCard = 360, behindLastCard = 370;
constexpr double gap = 15;
constexpr double cardTop = 34; // their heads stand out
constexpr double atThirdCard = 361;

}

InitXPlayersMC::InitXPlayersMC(Task next)
    : ListMC("BuildTeam_InitXPlayersMC", "BuildTeam")
{
    name = "initXPlayers";
    fillStrip();
    addButton("btnOkTxt", w("next"), std::move(next));
}

void InitXPlayersMC::fillStrip()
{
    const Ref<Container> strip = make<Container>();
    double x = firstCard;
    for (const int id : Player::initXPlayers) {
        const Ref<PlayerFigure> card = strip->add(CommonUIGet::getFiledPlayerForSel(id, {.lock = false}));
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

    const Ref<Clip> light = add(art::make("BuildTeam_StripLight"));
    light->name = "light";
    light->place(scrollPane->x(), scrollPane->y());
    part("light/glow")->deaf = true;
    scrollPane->pushedBy(part("light/toLeft"), -step_);
    scrollPane->pushedBy(part("light/toRight"), step_);
    select();
}

void InitXPlayersMC::select()
{
    const int last = int(Player::initXPlayers.size()) - 1;
    const int index = std::clamp(int(scrollPane->horizontalScrollPosition() / step_ + 0.5), 0, last);
    const int id = Player::initXPlayers[std::size_t(index)];
    if (selected_ == id)
        return;
    selected_ = id;

    write("which", std::to_string(index + 1) + "/" + std::to_string(last + 1));
    part("light/toLeft")->visible(index > 0);
    part("light/toRight")->visible(index < last);
    showWords(Player::getSingleKXLPlayer(id));
    showPicture(id);
}

void InitXPlayersMC::showWords(const Ref<PlayerData>& player)
{
    write("starName", player ? player->name : "");
    write("starPos", player ? player->position : "");
    write("starAtt", player ? std::to_string(player->attrCap) : "");
    write("starDef", player ? std::to_string(player->guaCap) : "");
    write("starSalay", player ? say::millions(player->price) : "");
    child<TextField>("assess")->html(player ? w("evaluation", text::escaped(*player->evaluation)) : "");
}

// He stands in the light, without the ground of his photo.
void InitXPlayersMC::showPicture(int id)
{
    if (picture_)
        picture_->leave();
    const Ref<PlayerFigure> figure = CommonUIGet::getPlayerImgForPlayerSel(id);
    PlayerFigure::cutOut(figure->child<Container>("PlayerImg")->find("img"));
    picture_ = figure;
    figure->standOn(*this, "star");
    const double x = figure->x();
    figure->x(x - 12);
    Tween::to(figure, 0.2, {.x = x}, Ease::quadOut);
}

}
