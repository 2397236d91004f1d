#pragma once

#include "common/kit/cards/LeagueSheet.h"
#include "modules/league/InputPane.h"
#include "modules/league/ManageMenu.h"
#include "modules/league/NameBox.h"

namespace league {

// The first tab: the own league's figures, its declaration and its notice, and what its officers may change of them.
class LeagueInfoPane final : public View {
public:
    LeagueInfoPane();

    void init(Ref<LeagerInfo> info);
    bool filled() const { return bool(data_); }
    void setLeagueName(const std::string& leagueName);

    Ref<NameBox> namePane;
    Ref<LeagueBox> giveMoneyPane;

private:
    bool mayEdit(InputPane::Kind kind) const;
    std::string& textOf(InputPane::Kind kind) const;
    void showTexts();
    void edit(InputPane::Kind kind);
    void rename();
    void changeLogo();

    const Ref<LeagueSheet> sheet_ = add(make<LeagueSheet>());
    const Ref<InputPane> inputPane_ = make<InputPane>();
    ManageMenu menu_ {*this};
    Ref<LeagerInfo> data_;
};

}
