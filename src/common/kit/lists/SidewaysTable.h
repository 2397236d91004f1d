#pragma once

#include "common/kit/lists/TouchScrollPane.h"
#include "display/Clip.h"

// A table of figures that may be wider than its window. The titles follow the rows sideways, so that each stays above its
// column; downwards only the rows move.
//
//     table = add(make<SidewaysTable>(area, std::vector<SidewaysTable::Column>{{"name", w("Name"), 180}, {"pts", w("Df"), 80}}));
//     table->addRow({text::escaped(name), points});
//     table->update();
class SidewaysTable final : public Container {
public:
    struct Column {
        std::string name; // of its cell in each row
        std::string title;
        double width;
    };
    static constexpr double rowGap = 2;

    // The area holds the titles too. Columns that leave room in it share that.
    SidewaysTable(const Rect& area, std::vector<Column> columns, double rowHeight = 64);

    // The cells are markup. The row may get more: a picture, a listener. A marked one has a golden rim.
    Ref<Container> addRow(const std::vector<std::string>& cells, bool marked = false);
    // Makes one cell of a row a button, as high as the row. It is named after its column: "pnBtn".
    static Ref<Clip> cellButton(Container& row, const std::string& column, Task act);
    static void darken(Container& row, const std::string& column); // a ground on which the colour of every grade can be read
    void clearRows();
    void update(); // once the rows are in; it scrolls to the start

    const Ref<TouchScrollPane> scrollPane;
    const Ref<Container> mc_titles, rows;

private:
    void addCells(Container& line, const std::vector<std::string>& cells, double height, const char* color) const;

    std::vector<Column> columns_;
    const double rowHeight_;
    double rowWidth_ = 0;
};
