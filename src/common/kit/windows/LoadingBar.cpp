#include "common/kit/windows/LoadingBar.h"

#include "common/Global.h"
#include "common/base/PanelState.h"
#include "display/Art.h"
#include "display/Shape.h"
#include "display/Stage.h"
#include "display/Tween.h"

namespace {
// What answers sooner never shows the overlay: it would only flicker.
constexpr double unseen = 0.2, appearing = 0.15;
}

Ref<LoadingBar> LoadingBar::load;
TimerId LoadingBar::timeInt = 0;

LoadingBar::LoadingBar()
    : back(make<Container>())
    , loadPic(art::make("Loading"))
    , showTxt(loadPic->child<TextField>("perTxt"))
{
    back->name = "back";
    const auto dark = make<Shape>();
    dark->rect({0, 0, double(Global::screeWidth), double(Global::screeHeight)}, {0, 0.4});
    back->add(dark);
    add(back);
    loadPic->place(
        std::round((Global::screeWidth - loadPic->width()) / 2), std::round((Global::screeHeight - loadPic->height()) / 2));
    add(loadPic);
}

void LoadingBar::showLoading(bool percent, bool dark)
{
    if (!load)
        load = make<LoadingBar>();
    ++loadUse;
    load->showTxt->text(percent ? "0%" : "");
    if (!Global::stage || (load->stage() && blocking))
        return;
    Global::stage->childrenDeaf = blocking = true;
    load->deaf = true; // a finger that taps meanwhile means what lies beneath it
    load->loadPic->play();
    limit();
    if (load->stage())
        return;
    load->place(0, 0);
    load->back->visible(dark);
    Global::stage->add(load);
    load->appear();
}

void LoadingBar::limit()
{
    cancel(timeInt);
    timeInt = later(patience, nullptr, closeAll, Through::always);
}

void LoadingBar::appear()
{
    if (appearing_)
        appearing_->stop();
    alpha(0);
    appearing_ = Tween::number(
        this, 0, unseen + appearing, unseen + appearing,
        [this](double seconds) { alpha(std::max(0.0, seconds - unseen) / appearing); }, Ease::linear);
}

void LoadingBar::closeLoading()
{
    blocking = false;
    if (Global::stage)
        Global::stage->childrenDeaf = PanelState::changeing;
    cancel(timeInt);
    if (!load)
        return;
    load->deaf = false;
    load->loadPic->stop();
    loadUse = std::max(0, loadUse - 1);
    if (loadUse == 0)
        load->leave();
    else
        limit();
}

void LoadingBar::closeAll()
{
    loadUse = 0;
    closeLoading();
}

void LoadingBar::arriving(int percent)
{
    if (!blocking)
        return;
    limit();
    if (load->showTxt->length() > 0)
        upNum(percent);
}

void LoadingBar::upNum(int percent)
{
    if (load)
        load->showTxt->text(std::to_string(std::min(percent, 100)) + "%");
}
