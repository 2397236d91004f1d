#include "common/kit/lists/TitledList.h"

#include "common/kit/lists/TouchScrollPane.h"
#include "display/Art.h"

TitledList::TitledList(std::string_view symbol, Words words)
    : ListMC(symbol, std::move(words))
{
    addWindow();
    cur = 2;
    scrollDown();
}

Ref<View> TitledList::showTitles(std::string_view symbol, std::initializer_list<const char*> fields)
{
    const Ref<View> titles = make<View>(symbol);
    titles->name = "titles";
    for (const char* const field : fields)
        titles->write(field, w(field));
    put("pos_title", titles);
    return titles;
}

Ref<RowMC> TitledList::addRow(std::string_view symbol)
{
    const Ref<RowMC> row = make<RowMC>(symbol);
    row->name = "row";
    row->setBack(art::make("Source_ListRowLit"), 0, 0, row->width(), row->height());
    row->add(row->onBack)->deaf = true; // the row has a ground of its own
    rowArr.push(row);
    return row;
}

void TitledList::showRows(const std::string& whenEmpty)
{
    sayEmpty("nobody", rowArr.empty(), whenEmpty);
    flush(false);
}
