#pragma once

#include "common/base/Asker.h"
#include "common/base/ListMC.h"
#include "records/fans.h"

namespace fans {

inline constexpr const char* moduleName = "FansSupportFight";

inline constexpr Asker ask {moduleName};
std::string starName(int playerId); // empty when the catalogue lacks him
Ref<DisplayObject> starPicture(int playerId, double height);

// What all screens of the battle share. Those with rows keep the whole list and show it page by page, from the guide
// scrollPosTxt down.
class FansPage : public ListMC {
public:
    void flushPage(int page) override;

protected:
    FansPage(std::string_view symbol, std::string ownName);

    void addRuleButton();
    void addPages(int rowsAPage);
    void writeTitles(std::initializer_list<std::pair<const char*, const char*>> keysByField);
    using MakeRow = std::function<Ref<RowMC>(int index)>;
    void showRows(int count, const std::string& whenEmpty, MakeRow makeRow); // on the page that shows, or else the last

private:
    int count_ = 0;
    MakeRow makeRow_;
};

}
