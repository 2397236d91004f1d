#include "common/kit/lists/SidewaysTable.h"

#include "common/kit/CommonUIGet.h"
#include "common/util/ObjUtil.h"
#include "display/Art.h"
#include "display/Shape.h"
#include "platform/Text.h"

namespace {

constexpr double titlesHeight = 44, belowTitles = 4, cellLetters = 20, cellHeight = 32, besideBar = 6;

}

SidewaysTable::SidewaysTable(const Rect& area, std::vector<Column> columns, double rowHeight)
    : scrollPane(add(make<TouchScrollPane>()))
    , mc_titles(make<Container>())
    , rows(make<Container>())
    , columns_(std::move(columns))
    , rowHeight_(rowHeight)
{
    name = "table";
    place(area.x, area.y);
    for (const Column& column : columns_)
        rowWidth_ += column.width;
    const double spare = std::max(0.0, area.width - besideBar - rowWidth_);
    rowWidth_ += spare;
    std::vector<std::string> titles;
    for (Column& column : columns_) {
        column.width += spare / double(columns_.size());
        titles.push_back(text::escaped(column.title));
    }

    add(art::make("Source_TableTitles"))->width(area.width - besideBar);
    const Ref<Container> window = add(make<Container>());
    window->clipRect(Rect {0, 0, area.width - besideBar, titlesHeight});
    window->add(mc_titles)->name = "mc_titles";
    addCells(*mc_titles, titles, titlesHeight, "#a9c6ea");

    rows->name = "rows";
    scrollPane->horizontalScrollPolicy = TouchScrollPane::AUTO;
    scrollPane->setScroll(0, titlesHeight + belowTitles, area.width, area.height - titlesHeight - belowTitles);
    scrollPane->source(rows);
    scrollPane->onHorizontalPosOffset = [this](double) { mc_titles->x(-scrollPane->horizontalScrollPosition()); };
}

Ref<Container> SidewaysTable::addRow(const std::vector<std::string>& cells, bool marked)
{
    const Ref<Container> row = make<Container>();
    row->name = "row" + std::to_string(rows->count() + 1);
    row->y(rows->count() * (rowHeight_ + rowGap));
    const Ref<Clip> ground = row->add(art::make("Source_ListRow"));
    ground->stopAt(marked ? 2 : 1);
    ground->width(rowWidth_);
    ground->height(rowHeight_);
    addCells(*row, cells, rowHeight_, "#ffffff");
    return rows->add(row);
}

void SidewaysTable::addCells(Container& line, const std::vector<std::string>& cells, double height, const char* color) const
{
    double x = 0;
    for (std::size_t i = 0; i < columns_.size() && i < cells.size(); ++i) {
        const Ref<TextField> cell = line.add(make<TextField>());
        cell->name = columns_[i].name;
        cell->format(CommonUIGet::setTextFormat({.color = color, .size = cellLetters, .align = "center"}));
        cell->size(columns_[i].width, cellHeight);
        cell->place(std::round(x), (height - cellHeight) / 2);
        cell->fitHtml(cells[i]);
        x += columns_[i].width;
    }
}

Ref<Clip> SidewaysTable::cellButton(Container& row, const std::string& column, Task act)
{
    const Rect cell = row.child<TextField>(column)->bounds();
    const Ref<Clip> button = row.add(make<Clip>());
    button->name = column + "Btn";
    button->x(cell.x);
    button->add(make<Shape>())->rect({0, 0, cell.width, row.height()}, {0, 0});
    return ObjUtil::partButton(button, std::move(act));
}

void SidewaysTable::darken(Container& row, const std::string& column)
{
    const Rect cell = row.child<TextField>(column)->bounds();
    const Ref<Shape> ground = make<Shape>();
    ground->rect({cell.x + 8, cell.y - 6, cell.width - 16, cell.height + 8}, {0x050a14, 0.9}, 8);
    row.insert(ground, 1);
}

void SidewaysTable::clearRows()
{
    rows->clear();
    update();
}

void SidewaysTable::update()
{
    scrollPane->update();
    mc_titles->x(-scrollPane->horizontalScrollPosition());
}
