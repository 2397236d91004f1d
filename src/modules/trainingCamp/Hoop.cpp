#include "modules/trainingCamp/Hoop.h"

#include "display/Art.h"

namespace trainingCamp {

namespace {

constexpr double flightSeconds = 0.45, jumpSeconds = 0.2, dropSeconds = 0.3;
constexpr double arcOfPoint = 26, jumpHeight = 14, dropDepth = 90;
constexpr double pointsAside = 96, pointsRise = 44;

double arch(double part)
{
    return 4 * part * (1 - part);
}

}

Hoop::Hoop(const View& court)
    : net_(add(art::make("TCampNet")))
{
    deaf = true;
    const Rect rim = court.part("rim")->bounds();
    rim_ = {rim.x + rim.width / 2, rim.y};
    net_->place(rim_.x, rim_.y);
}

void Hoop::shoot(const Ref<DisplayObject>& shooter, int points)
{
    if (!shooter)
        return;
    const Rect body = shooter->bounds();
    const bool fromLeft = body.x < rim_.x;
    const Point hand {body.x + body.width * (fromLeft ? 0.9 : 0.1), rim_.y + 10};
    const Ref<Clip> ball = art::make("TCampBall");
    insert(ball, 0);
    ball->place(hand.x, hand.y);
    Tween::number(
        this, 0, 1, flightSeconds,
        [=, rim = rim_](double part) {
            ball->place(std::lerp(hand.x, rim.x, part),
                std::lerp(hand.y, rim.y - 8, part) - arch(part) * arcOfPoint * (1 + std::min(points, 3)));
            ball->rotation(part * (fromLeft ? -300 : 300));
        },
        Ease::linear, [=, this] { sink(ball, points, fromLeft); });

    Ref<Tween>& jump = jumps_[fromLeft];
    if (!jump || !jump->running())
        jump = Tween::number(
            shooter.get(), 0, 1, jumpSeconds,
            [shooter = shooter.get(), ground = shooter->y()](double part) { shooter->y(ground - arch(part) * jumpHeight); },
            Ease::linear);
}

void Hoop::sink(const Ref<Clip>& ball, int points, bool fromLeft)
{
    const auto vanish
        = [](const Ref<DisplayObject>& object) { return Callback(object.get(), [object = object.get()] { object->leave(); }); };
    Tween::to(ball, dropSeconds, {.y = rim_.y + dropDepth, .alpha = 0}, Ease::quadIn, vanish(ball));
    net_->scale(0.92, 1.2);
    Tween::to(net_, dropSeconds, {.scaleX = 1, .scaleY = 1}, Ease::backOut);

    const Ref<View> number = add(make<View>(fromLeft ? "TCampMyPoints" : "TCampBossPoints"));
    number->write("txt", "+" + std::to_string(points));
    number->place(rim_.x + (fromLeft ? -pointsAside : pointsAside), rim_.y + pointsRise);
    Tween::to(number, 0.5, {.y = rim_.y - pointsRise / 2, .alpha = 0}, Ease::quadIn, vanish(number));
}

}
