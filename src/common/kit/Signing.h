#pragma once

#include "common/base/Request.h"
#include "common/base/View.h"
#include "records/catalogue.h"

// What scout, draft and auction have in common when a player of the league is signed.
struct Signing {
    // The squad's room is checked before the funds.
    enum class Lack { nothing, seat, funds };
    static Lack lack(int price);
    // False, with the module's own SignMorePlayers or SignNoMoney, when the club lacks something.
    static bool passes(const Words& w, const std::string& name, int price);

    // The club's means, as their texts show them.
    static std::string funds();
    static std::string capRoom(); // markup: red below 0
    static int overCap(int salary); // by how much, if he were signed; 0: he fits
    static bool canRaiseCap(); // coupons still buy more of it
    static std::string squad(); // "8/9"
    static Answer unlockedSeat(); // for ACTIVEPOS, wherever the card is used

    static std::vector<double> ids(std::string_view joined); // by ","; empty entries are skipped
    static std::vector<Ref<PlayerData>> players(std::string_view joined); // dearest first; only those of the catalogue
};
