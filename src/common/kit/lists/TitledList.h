#pragma once

#include "common/base/ListMC.h"

// A list of rows under a line of titles, in the common window. Its art has the guides pos_title and scrollTxt, and the field
// nobody, which speaks when there are no rows.
class TitledList : public ListMC {
protected:
    TitledList(std::string_view symbol, Words words);

    // Each field that is named gets the text of its name.
    Ref<View> showTitles(std::string_view symbol, std::initializer_list<const char*> fields);
    Ref<RowMC> addRow(std::string_view symbol);
    void showRows(const std::string& whenEmpty);
};
