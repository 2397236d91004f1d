#pragma once

#include <algorithm>
#include <map>
#include <random>
#include <vector>

namespace practice {

// The luck of one match: the same for the same seed, on every machine.
class Dice {
public:
    explicit Dice(unsigned seed)
        : engine_(seed)
    {
    }

    double share() { return double(engine_()) / 4294967296.0; } // from 0 to below 1
    bool chance(double odds) { return share() < odds; }
    int upTo(int last) { return 1 + int(share() * last); } // from 1

    // From 1 to the last, as cards from a deck: a dealt one goes underneath, and the next comes from the upper half.
    int deal(int deck, int last)
    {
        std::vector<int>& cards = decks_[deck];
        for (int card = int(cards.size()) + 1; card <= last; ++card)
            cards.insert(cards.begin() + (upTo(card) - 1), card);
        const auto dealt = cards.begin() + (upTo((last + 1) / 2) - 1);
        std::rotate(dealt, dealt + 1, cards.end());
        return cards.back();
    }

private:
    std::mt19937 engine_;
    std::map<int, std::vector<int>> decks_;
};

}
