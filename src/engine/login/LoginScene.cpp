#include "engine/login/LoginScene.h"

#include "common/util/ObjUtil.h"
#include "display/Art.h"
#include "display/Stage.h"
#include "display/Tween.h"

namespace {

constexpr Point centre {250, 556}; // of the centre circle
constexpr double radius = 30; // of the ball
constexpr double hall = 600; // high
constexpr double jumps = 190; // high
constexpr Rect stands {0, 120, 480, 280}; // beside the panes

constexpr double flashMilliseconds = 1100, fadeMilliseconds = 50;
constexpr double awakeMilliseconds = 30'000;

}

LoginScene::LoginScene()
    : shadow_(add(art::make("Login_BallShadow")))
    , ball_(add(art::make("Login_Ball")))
    , flash_(add(art::make("Login_Flash")))
{
    name = "mc_scene";
    shadow_->place(centre.x, centre.y);
    lift(0);
    flash_->visible(false);
    flash_->deaf = shadow_->deaf = true;
    ObjUtil::setButton(ball_);
    ball_->on(events::press, [this] { jump(); });
    every(flashMilliseconds, this, [this] { flash(); });
}

void LoginScene::enteredStage()
{
    Container::enteredStage();
    awakeUntil_ = Clock::now() + awakeMilliseconds;
    touches_ = stage()->onCapture(events::press, this, [this] { awakeUntil_ = Clock::now() + awakeMilliseconds; });
    fall(hall);
}

// How high the ball is; its shadow is the darker the lower it comes.
void LoginScene::lift(double height)
{
    ball_->place(centre.x, centre.y - radius - height);
    ball_->child<DisplayObject>("seams")->rotation(height / 3);
    shadow_->alpha(1 - 0.9 * height / hall);
}

void LoginScene::fall(double height)
{
    flying_ = true;
    const double seconds = 1.6 * std::sqrt(height / hall);
    Tween::number(
        this, height, 0, seconds, [this](double now) { lift(now); }, Ease::bounceOut, [this] { flying_ = false; });
}

void LoginScene::jump()
{
    if (std::exchange(flying_, true))
        return;
    Tween::number(
        this, 0, jumps, 0.35, [this](double now) { lift(now); }, Ease::quadOut, [this] { fall(jumps); });
}

void LoginScene::flash()
{
    if (!stage() || Clock::now() > awakeUntil_)
        return;
    const auto within = [](double length) { return ObjUtil::getRandomInt(0, int(length)); };
    flash_->place(stands.x + within(stands.width), stands.y + within(stands.height));
    flash_->visible(true);
    fade(1);
}

void LoginScene::fade(double light)
{
    flash_->alpha(light);
    flash_->visible(light > 0);
    if (light > 0)
        later(fadeMilliseconds, this, [this, light] { fade(light > 0.3 ? light - 0.35 : 0); });
}
