#include "common/kit/charts/PlayerPriceCurve.h"

#include "common/Global.h"
#include "common/base/Words.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/buttons/Close_Btn.h"
#include "common/kit/charts/ChartPool.h"
#include "common/kit/windows/Common_Tip.h"
#include "common/kit/windows/veilBeneath.h"
#include "common/stores/Player.h"
#include "common/util/say.h"
#include "display/Art.h"
#include "platform/Text.h"

namespace {

constexpr unsigned curveColor = 0x00EFF3;
constexpr double radiusPerLineWidth = 3;
constexpr int axisLabels = 5;
constexpr const char* readOutName = "PlayerCuvre_Tips";

double curveWidth(bool big)
{
    return big ? 3 : 1;
}

// The art's letters are large enough for a curve that is shown small. On one that is shown large they would crowd.
void clearLabel(TextField& label, double scale)
{
    constexpr double shownSize = 20;
    label.text("");
    if (scale <= 1)
        return;
    const Ref<TextFormat> format = label.format()->copy();
    format->size = shownSize / scale;
    label.format(format);
}

std::string withoutYear(const std::string& time)
{
    return time.substr(time.find('-') + 1);
}

}

Ref<PlayerPriceCurve> PlayerPriceCurve::getInstance()
{
    return nextOfPool<PlayerPriceCurve>();
}

PlayerPriceCurve::PlayerPriceCurve()
    : drawing_(add(make<Shape>()))
{
    name = "PlayerPriceCurve";
    drawing_->deaf = true;
    useArt(false);
}

void PlayerPriceCurve::init(int playerId, const List<Ref<MoneyData>>& prices, const CurveOptions& options)
{
    pid = playerId;
    data = prices;
    zoomable_ = options.zoomable && !options.big && !prices.empty();
    if (options.big != isBig)
        useArt(options.big);
    u->button = zoomable_;
    if (!isBig)
        u->child<DisplayObject>("lens")->visible(zoomable_);
    plot();
    cancel(nextPoint_);
    drawPoints(isBig ? 1 : dataArr.size());
    closeReadOut();
    if (options.at)
        place(options.at->x, options.at->y);
}

void PlayerPriceCurve::useArt(bool big)
{
    isBig = big;
    remove(u.get());
    u = art::make(big ? "Source_PlayerPriceCurve2" : "Source_PlayerPriceCurve");
    insert(u, 0);
    u->child<TextField>("title")->text(Global::word("priceCurve"));
    if (!big) {
        u->on(events::click, [this](Event& event) {
            if (!zoomable_)
                return;
            event.stop();
            zoom();
        });
        return;
    }
    u->child<TextField>("hint")->text(Global::word("priceCurveHint"));
    const Rect corner = u->child<DisplayObject>("pos_close")->bounds();
    const Ref<Close_Btn> cross = u->add(make<Close_Btn>());
    cross->name = "closeCurve";
    cross->init([this] { leave(); }, corner.x, corner.y);
    for (const events::Type type : {events::move, events::press})
        u->on(type, [this] { readOut(); });
    u->on(events::rollOut, [this] { closeReadOut(); });
}

// --- Drawing --------------------------------------------------------------------------------------------------------

Rect PlayerPriceCurve::plotArea() const
{
    return u->child<DisplayObject>("map")->bounds();
}

// Finds the places of the points and labels the axes.
void PlayerPriceCurve::plot()
{
    dataArr.clear();
    data.sort([](const Ref<MoneyData>& a, const Ref<MoneyData>& b) { return a->time < b->time; });
    const auto label = [this](const char* axis, int index) { return u->child<TextField>(axis + std::to_string(index + 1)); };
    for (int i = 0; i < axisLabels; ++i)
        for (const char* axis : {"money_", "date_"})
            clearLabel(*label(axis, i), isBig ? 1 : scaleY());
    const bool known = Player::playerPriceChange.has(pid); // or else the answer is still on its way
    u->child<TextField>("empty")->text(known && data.empty() ? Global::word("priceCurveEmpty") : "");
    if (data.empty())
        return;

    const auto [cheapest, dearest] = std::ranges::minmax(data, {}, [](const Ref<MoneyData>& day) { return day->price; });
    const double low = cheapest->price, high = dearest->price, quarter = std::trunc((high - low) / 4);
    const std::size_t count = data.size(), half = count / 2;
    const double prices[axisLabels] {high, high - quarter, low + 2 * quarter, low + quarter, low};
    const std::size_t days[axisLabels] {0, count / 4, half, half + half / 2, count - 1};
    for (int i = 0; i < axisLabels; ++i) {
        label("money_", i)->fit(say::millions(prices[i]));
        label("date_", i)->fit(withoutYear(data[days[i]]->time));
    }

    const Rect area = plotArea();
    const double step = area.width / double(count);
    const double rise = high == low ? 0 : (area.height - curveWidth(isBig) * radiusPerLineWidth) / (high - low);
    for (const Ref<MoneyData>& day : data)
        dataArr.push_back(
            {day->price, day->time, {area.x + double(dataArr.size() + 1) * step, area.bottom() - rise * (day->price - low)}});
}

void PlayerPriceCurve::drawPoints(std::size_t count)
{
    drawing_->clear();
    if (dataArr.empty())
        return;
    const Rect area = plotArea();
    std::vector<Point> path {{area.x, dataArr.front().at.y}};
    for (std::size_t i = 0; i < count; ++i)
        path.push_back(dataArr[i].at);
    std::vector<Point> below = path;
    below.insert(below.end(), {{path.back().x, area.bottom()}, {area.x, area.bottom()}});
    drawing_->polygon(below, {curveColor, 0.12});
    drawing_->line(path, curveColor, curveWidth(isBig));
    for (std::size_t i = 0; i < count; ++i)
        drawing_->circle(dataArr[i].at, curveWidth(isBig) * radiusPerLineWidth, curveColor);
    if (count < dataArr.size())
        nextPoint_ = later(delay, this, [this, count] { drawPoints(count + 1); });
}

// --- The big form ---------------------------------------------------------------------------------------------------

void PlayerPriceCurve::zoom()
{
    if (!zoomed_)
        zoomed_ = make<PlayerPriceCurve>(); // one of the pool might be the chart that was tapped
    zoomed_->name = "PlayerPriceCurveBig";
    zoomed_->init(pid, data, {.big = true});
    showOverVeil(zoomed_);
}

void PlayerPriceCurve::readOut()
{
    const Point finger = u->pointer();
    const Rect area = plotArea();
    const double beyondLast = curveWidth(isBig) * radiusPerLineWidth * 3; // the last point stands on the edge
    if (dataArr.empty() || !Rect {area.x, area.y, area.width + beyondLast, area.height}.contains(finger))
        return closeReadOut();
    const Plotted* point = &dataArr.front();
    for (const Plotted& other : dataArr)
        if (other.at.x <= finger.x)
            point = &other;
    const Words w;
    const Ref<Common_Tip> tip = CommonUIGet::getTips(200, 0,
        w("Date") + "：" + text::escaped(point->date) + "<br/>" + w("Money") + "：" + say::millions(point->price), {.size = 20});
    tip->name = readOutName;
    tip_ = tip;
}

void PlayerPriceCurve::closeReadOut()
{
    if (const Ref<DisplayObject> tip = std::exchange(tip_, {}).lock(); tip && tip->name == readOutName)
        tip->leave();
}

void PlayerPriceCurve::leftStage()
{
    Container::leftStage();
    closeReadOut();
    if (zoomed_)
        zoomed_->leave();
}
