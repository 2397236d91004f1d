#pragma once

#include "common/kit/inputs/SearchBox.h"
#include "common/kit/inputs/SelectPane.h"
#include "records/catalogue.h"

// A search box that proposes player names while the manager types.
class PlayerPromptBox final : public SearchBox {
public:
    PlayerPromptBox();

    unsigned maxLine = 6; // names proposed
    std::function<List<Ref<PlayerData>>(const std::string& text)> getDataFun; // who matches the text
    const Ref<SelectPane> sp;

private:
    void propose();
};
