#pragma once

#include <map>
#include <numeric>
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

    // From 1 to the last, as cards from a deck: none comes again before all have come.
    int deal(int deck, int last)
    {
        std::vector<int>& cards = decks_[deck];
        if (cards.empty()) {
            cards.resize(last);
            std::iota(cards.begin(), cards.end(), 1);
        }
        std::swap(cards[upTo(int(cards.size())) - 1], cards.back());
        const int card = cards.back();
        cards.pop_back();
        return card;
    }

private:
    std::mt19937 engine_;
    std::map<int, std::vector<int>> decks_;
};

}
