#pragma once

#include "common/base/RowMC.h"
#include "platform/Record.h"

// A row of a ranking or of a table of matches. In its art a place is a Source_Place, a club is a part with the field txt, and
// the part `own`, if there is one, shows when the manager's club is in the row.
class ClubRow : public RowMC {
public:
    explicit ClubRow(std::string_view symbol, Words words = {});

    void showPlace(std::string_view label, int place); // the first three get medals
    // The own club is red and takes no tap; any other opens its menu, with these actions or else those of a list.
    void showClub(const std::string& label, const Int64& id, const std::string& club, const std::string& color = "#ffffff",
        std::vector<std::string> actions = {});

protected:
    void markOwn(bool own);

private:
    std::map<std::string, Listening> taps_;
};
