#pragma once

#include "common/kit/lists/TouchScrollPane.h"
#include "display/TextField.h"

// A drop-down list: a field with the chosen label, and a list of rows that opens below it (or above).
//
//     pane->init({{"1", "常规赛"}, {"2", "季后赛"}}, {{"1", "常规赛"}});
//     pane->selectedCall = [this] { showPage(pane->val().integer()); };
//
// Labels may carry markup, so a label from outside is escaped before it comes here. The pane stays a field of its own, or
// another object opens its list (setUI).
class SelectPane final : public Container {
public:
    static constexpr events::Type LIST_SHOW = "listShow";
    static constexpr events::Type LIST_HIDE = "listHide";

    SelectPane();
    ~SelectPane() override;

    // Entries and the choice before any are tables from key to label. The choice need not be one of the entries.
    void init(const Value& entries = {}, const Value& chosen = {}, double rowWidth = 125, double rowHeight = 40,
        bool upwards = false, bool widthOfText = true);
    void setData(const Value& entries, const Value& chosen = {});

    void show();
    void hide(Event* press = nullptr); // a press inside the list leaves it open
    bool inStage() const { return back->stage(); }

    void setUI(const Ref<DisplayObject>& opener, const Ref<TextField>& title = nullptr);
    void hideUI(bool textToo = false);
    void showUI();

    Value val() const; // the key of what the title shows; none without entries
    void val(const std::string& label); // shows it when the list has it
    const Value& datas() const { return data_; } // from label to key; none without entries

    Task selectedCall; // a row was chosen; without it, a change event tells
    Ref<TextFormat> tf = make<TextFormat>(); // of the rows
    Ref<TextField> titleTxt;
    Weak<DisplayObject> ui; // the list opens beside it; at first the pane itself
    Weak<Container> showParent; // where the list opens; the pane's own parent unless it is given
    bool dirUp = false;
    bool autoW = true;
    double iw = 125; // the rows' width, with autoW that of the longest text
    int left = 5, right = 5, sy = 0, gapH = 60;
    double maxHeight;
    Ref<Clip> back; // the list
    Ref<TouchScrollPane> scollPane;

private:
    double addRow(const std::string& label); // gives the width of its text
    void fit(double widest);
    void title(const std::string& label, const Value& key);
    void markChosen();
    void choose(Event& click);
    void light(Event& over);
    void openedBy(DisplayObject& opener);

    Ref<Clip> u_;
    Ref<TextField> ownTitle_;
    Ref<Container> rows_;
    Ref<DisplayObject> focusBack_;
    Rect place_; // of the rows in the list
    double backH_ = 0;
    Value data_;
    std::vector<Value> keys_; // of the rows
    std::string shown_; // the title's text as it was chosen, and its key: two rows may have the same label
    Value key_;
    Listening outside_;
    double closedAt_ = -1e9;
    bool justClosed_ = false, closes_ = false; // by the press on what opens it
};
