#pragma once

#include "common/kit/buttons/RadioGroup.h"
#include "common/kit/lists/TitledList.h"
#include "records/office.h"

namespace office {

// What changed in the club on one of the last three days. The title chooses the kind of report.
class DailyPane final : public TitledList {
public:
    DailyPane();

    bool awaits(const Echo& asked) const; // and not the report of a title or a day that he has left
    template <class Entry>
    void show(const List<Ref<Entry>>& entries, int kind)
    {
        begin(kind);
        for (const Ref<Entry>& entry : entries)
            addEntry(*entry);
        showRows(w("noChanges"));
    }

private:
    void choose(int kind);
    void begin(int kind);

    void addEntry(const TeamMoneyData& entry);
    void addEntry(const TeamPlayerLogData& entry);
    void addEntry(const TeamPropsLogData& entry);
    void addEntry(const TeamEquiLogData& entry);
    void addEntry(const PlayerCardLogData& entry);
    // Something came (trend 1), went (-1) or neither.
    void addLine(int trend, const Ref<Container>& picture, const std::string& time, const std::string& changeHtml,
        const std::string& why, const std::string& now = "");
    std::string playerName(int id) const;
    bool hasNowColumn() const;

    int curType;
    Ref<RadioGroup> gp;
};

}
