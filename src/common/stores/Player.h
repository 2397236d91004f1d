#pragma once

#include "common/stores/ById.h"
#include "common/stores/RatingRules.h"
#include "records/cards.h"
#include "records/catalogue.h"
#include "records/club.h"
#include "records/items.h"
#include "records/rings.h"
#include "records/roster.h"

#include <optional>
#include <string>
#include <vector>

// The players of the real league and those of the club, and the rules that rate them. The first load fills it, the
// server's pushes keep it current, everybody reads it directly. Rows are shared: who changes one changes it for all.
//
// A player who stands in the catalogue twice, as a star and as an X player with an id of his own, counts as one person.
struct Player {
    // --- The catalogue ---
    static Ref<PlayerList> players; // without the X players; none until the first load. Screens sort its list as they like.
    static List<Ref<PlayerData>> xplayers;
    static List<Ref<KxlGameVs>> vsList;
    // The best of the catalogue in points, rebounds, blocks, assists, turnovers, steals and fouls.
    static inline double maxDf = 0, maxLb = 0, maxGm = 0, maxZg = 0, maxSw = 0, maxQd = 0, maxFg = 0;
    static const std::vector<int> initXPlayers; // offered to a new club

    static void initKXLPlayers(const Ref<PlayerList>& catalogue);
    static void initHurtPlayers(const std::string& ids); // joined by ","
    static void initWeekOrMonth(const List<Ref<PlayerTypeData>>& honours);
    static void initEquProp(const Ref<PlayerList>&) { } // nothing to do for now
    static void getMaxKXLData(); // leaves the list with the most fouls first

    static Ref<PlayerData> getSingleKXLPlayer(int id);
    static Ref<PlayerData> getSingleKXLPlayer(std::string_view name); // or short name, in either case
    static Ref<PlayerCapData> getPlayerCapData(int id);
    static List<Ref<PlayerData>> getTeamPlayers(int teamId);
    static int getKXLTeamPlayersNum(int teamId, bool withoutN = false);
    static std::string getKXLTeamName(int teamId);
    static int getKXLTeamByName(const std::string& name); // or a name that holds a known piece; 0: no such team
    static std::string getColorByGrade(std::string_view grade);
    static int getPlayerGradeNum(std::string_view grade);
    static List<Ref<PlayerData>> playerFilterByName(const std::string& text);
    struct RankPage {
        List<Ref<PlayerData>> list;
        int pageNo = 1, total = 0; // total: pages
    };
    // sort: 0 by price, 1 and 2 by its rise and fall, 3 and 4 by the rating's rise and fall.
    static RankPage playerRankTop(int page = 1, int pageSize = 11, const std::string& name = "", int sort = 0,
        const std::string& position = "0", const std::string& team = "");
    static bool isSamePlayer(int a, int b); // a star and his X player; false for one and the same id
    static int getXOrStarPlayerId(int id); // the other one of the two, or 0

    // --- The club's players ---
    static constexpr int timeLimited = 6; // the fromType of a player who is here for a limited time
    static constexpr int ROOM_NUM = 10; // places of the resting room
    static List<Ref<TeamPlayerData>> myPlayers;
    static List<Ref<TeamPlayerData>>& roomPlayers; // in the resting room
    static Ref<TeamPlayerList> teamInfo; // the club as the load left it
    static ById<int>& pkPlayerPower; // stamina during a match
    static bool& hasMoneyBuff;
    static ById<Ref<PlayerCollectData>>& myPlayersCard;

    // Kept until the next catalogue, so that each is asked for once.
    static ById<List<Ref<MoneyData>>> playerPriceChange;
    static ById<List<Ref<KXLScorePlayerData>>> playerFiveDayData;

    static void addMyPlayer(Ref<TeamPlayerData> entry = nullptr, int id = 0); // without an entry: the player of that id, fresh
    static void removeMyPlayer(int id);
    static void changeMyPlayerPos(int id, int slot);
    static void swapMyPlayerPos(int a, int b);
    static void updateMySinglePlayerPower(int id, int power);
    static void updateMyAllPlayerPower(int more);

    static Ref<TeamPlayerData> getMyPlayerById(int id);
    static Ref<TeamPlayerData> getMyRoomPlayerById(int id);
    static int getMyPlayerCount(); // without those who are here for a limited time
    struct Health {
        bool res = false; // enough for a match
        int num = 7, count = 0;
    };
    static Health getMyHealthPlayerNum();
    static bool playerPowerNotEnough(int limit = 50);
    static bool hasIllPlayer();
    static std::string getMyXPlayer(); // ids, a "," behind each
    static Ref<PlayerData> getMaxSarary(); // the best paid one who is no X player
    static bool getPlayerIsLock(int id);
    static std::string getLockPlayers(int id, int mode, const std::string& locked); // the list with him (1) or without
    static bool isCollectPlayerById(int id) { return myPlayersCard.has(id); }
    static bool hasActivity(int id);

    static void count(); // the four totals in Global; an empty club keeps the last ones
    struct Totals {
        int attack = 0, defence = 0, salary = 0, price = 0;
    };
    static Totals countTeam(const List<Ref<TeamPlayerData>>& entries);
    static Totals countTeamForPlayerData(const List<Ref<PlayerData>>& rows); // attack and defence only
    static int getRingSale(int id, int salary); // less what his salary rings save

    // --- Ratings ---
    // What is left out is the own club's.
    template <class T>
    using OrOwn = std::optional<List<Ref<T>>>;
    using Rating = RatingRules::Rating;

    static int getPos(int slot, int id); // how well he fits a court slot, 0 to 100
    static Rating equPlayer(
        int id, const OrOwn<EquiData>& worn = {}, const OrOwn<TeamTalentData>& talents = {}, std::optional<int> favourite = {});
    using Ability = RatingRules::Ability;
    static Ability getAbilityByPlayer(int id, const OrOwn<EquiData>& worn = {}, const OrOwn<TeamTalentData>& talents = {},
        std::optional<int> favourite = {}); // above his base

    struct TeamRating {
        double attack = 0, defence = 0; // of the players with equipment and talents
        double baseAttack = 0, baseDefence = 0; // of the players as the catalogue has them
        double bonusAttack = 0, bonusDefence = 0; // of a combination on court and of many top players
        double ringAttack = 0, ringDefence = 0;
    };
    static TeamRating getAllCount(const OrOwn<TeamPlayerData>& entries = {}, const OrOwn<TeamTalentData>& talents = {},
        const OrOwn<EquiData>& equipment = {}, const OrOwn<TeamGroupData>& groups = {}, std::optional<int> favourite = {},
        const OrOwn<PlayerRingData>& rings = {});
    struct AbilitySource {
        double baseAttack = 0, baseDefence = 0;
        double equAttack = 0, equDefence = 0;
        double groupAttack = 0, groupDefence = 0; // the combination on court
        double talentAttack = 0, talentDefence = 0;
        double otherAttack = 0, otherDefence = 0;
        std::string groupPlayers; // who is in the combination, as the club's record of it says
    };
    static AbilitySource getTeamAbilitySource(const OrOwn<TeamPlayerData>& entries = {},
        const OrOwn<TeamTalentData>& talents = {}, const OrOwn<EquiData>& equipment = {},
        const OrOwn<TeamGroupData>& groups = {});

    // Three players of a combination on court raise the whole club. Behind the fixed rows may stand the own team of the club
    // that was rated last.
    struct VireoTeam {
        int id;
        std::string player; // ids, a "," around each
        double ad, cd; // shares of the club's base that they add
        int tid; // the real team it stands for
    };
    static constexpr int VIREO_TEAM_NUM = 17;
    static std::vector<VireoTeam> vireoPlayer;
    static std::vector<int> getVireoTeam(); // the fixed ones that the club has the players for
    static void updateVireo(int groupId, int attack, int defence);

    struct Shown {
        std::string att, def;
    };
    static Shown getMyAttAndDef();
    static Rating getPlayerCardAbility(const Ref<TeamData>& club = nullptr, const OrOwn<TeamPlayerData>& entries = {});
    static Rating getSingleCard(int id, const Ref<TeamData>& club = nullptr, const OrOwn<TeamPlayerData>& entries = {});
    struct Stamina {
        int pId = 0;
        double power = 0;
    };
    static Rating getRingAttDef(const OrOwn<PlayerRingData>& rings = {}, const std::optional<std::vector<Stamina>>& stamina = {});
    static int getRingPower(int id, int power);
    static Rating getActAttDef(const std::optional<std::vector<int>>& ids = {});
    static Rating getCoachAttDef(const Optional<std::string>& coaches = ""); // in percent
    static std::string getTeamCapSource(); // markup: where the salary cap comes from
};
