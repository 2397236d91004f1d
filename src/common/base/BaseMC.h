#pragma once

#include "common/base/Mediator.h"
#include "common/base/View.h"
#include "common/kit/windows/CommBg.h"

// Base of nearly every panel: a background picture and a close button that closes the panel, or its whole module.
class BaseMC : public View {
public:
    using View::View;

    void setPic(const std::string& picture, const Ref<Container>& target);
    // With a mediator, closing closes its module. Without the button the panel's own controls call beClose.
    void setClose(const Ref<Mediator>& mediator = nullptr, const std::string& closeText = "0", int soundFlag = 0, double x = 0,
        double y = 0, bool withButton = true, bool deleteStyle = false);
    void closesModule(const Ref<Mediator>& mediator) { cm = mediator; } // by a cross that it has already
    void addCross(const Ref<Mediator>& mediator = nullptr); // at the guide pos_close
    // Stands in the middle, in the common window or in the market's, whose cross closes it.
    void addWindow(const Value& title = {});
    void addMarketWindow(const std::string& title);
    virtual void beClose();

    std::string backName;
    Weak<Mediator> cm;
    std::string beR = "0";
    int cf = 0; // 0: closing makes its sound
    Ref<CommBg> bg; // its window, if it has one
};
