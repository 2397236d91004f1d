#pragma once

#include "common/base/View.h"
#include "modules/pk/Match.h"

#include <deque>

class TouchScrollPane;

namespace pk {

class PkMediator;
class TechCount;

// The commentary: a strip with the latest play, which opens upwards into all that was said, newest first.
//
// Its origin is the strip's bottom left corner. The button of the box score stands to the right of the strip; the clips of dunks
// and blocks go on the court scene.
class LiveText final : public View {
public:
    static constexpr double stripWidth = 720, stripHeight = 56;
    enum Kind { play = 1, system = 2 };

    LiveText(PkMediator& media, const Ref<Match>& match);
    ~LiveText() override;

    int curStep = 1; // the period of the last play
    Ref<TechCount> techmc; // none until it was first opened

    void addLiveText(const PKWordData& word);
    void addText(const std::string& html, Kind kind = play);
    void addInfoText(const std::string& text); // clubs stand in it as their ids
    void addTalentText(double clubId);
    void addTacticalText(double clubId, const std::string& kind, const std::string& tacticId);
    void addPropText(const std::string& text);
    void addPkStopText(double clubId); // 0: half-time

    void showLive();
    void hideLive();
    void hideBoxScore();

private:
    std::string dated(int step, const std::string& line) const;
    std::string whoIs(double clubId) const;
    void showOnStrip(const std::string& html);
    void showText();
    void move(bool open);
    void showEffect(int caseId, const std::string& line);
    void showBoxScore();
    void addBoxScoreButton();

    PkMediator& media_;
    const Ref<Match> match_;
    const Ref<View> strip_, panel_;
    const double panelHeight_;
    Ref<TouchScrollPane> pane_;
    Ref<Container> lines_;

    struct Line {
        std::string html;
        Ref<TextField> shown; // made when somebody first looks
    };
    std::deque<std::shared_ptr<Line>> allMsg_, sysMsg_; // oldest first
    Kind showType_ = play; // play: all lines
    int playNum_ = 0; // clips in this period
    bool open_ = false, moving_ = false;
};

}
