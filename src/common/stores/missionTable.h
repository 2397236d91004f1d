/*
 * Holds the missions as constant rows, which TaskConfig::init walks once to build a MissionConfig
 * from each. The conditions and awards are kept as small texts of key and value parted by commas,
 * and this header takes none of them apart. A new row also needs its texts: unless its id is one
 * of 122 to 126 or 601 to 612, the language file must have taskName, taskTarget and taskRemark
 * followed by that id.
 */
#pragma once

// What each mission asks and brings; MissionConfig tells what the fields mean.
struct MissionRow {
    // The id is the key under which the mission is stored, so no two rows may share one. The type
    // does not take part in the key.
    int type, id;
    // Two conditions in one text, as in "grade>=3|15,missionid=102": a grade, in some rows with a
    // second number after the bar, and the id of a mission, where 0 stands in rows that name none.
    const char* require;
    // Amounts by key, as in "moneyFP=20,moneyRP=30". A value may list several ids with bars, even
    // the same one twice as in "propsid=116|116", or be a sum such as "100+5*grade", which comes
    // to 150 for a grade of 10.
    const char* award;
    // Stays 0 in rows that end after the award. The fields are filled by position, so a row that
    // wants moreAward must give this number too.
    int moduleId = 0;
    // Empty rather than null by default, so that it can be turned into a string like the other
    // texts.
    const char* moreAward = "";
};

// Below these levels a club has the rookies' missions, and those of the main ones that are for beginners.
inline constexpr int rookiesBelowLevel = 20, beginnersBelowLevel = 15;

// Shared by the missions 305 to 307, so a change here reaches all three. The entry a lists two
// things parted by a bar, b has one; they go by name here, not by id as in the awards.
inline constexpr const char* drinks = "a=助威小礼包|矿泉水小,b=矿泉水中";

// The rows stand together by type, but their order does not follow the missions they name: 109
// names 110, which comes after it. Ids 601 to 612 must stay in step with groupA and groupL in
// TaskConfig.cpp, which choose the texts for them.
inline constexpr MissionRow missionTable[] {
    {1, 101, "grade>=1,missionid=0", "moneyFP=20,moneyRP=30"},
    {1, 102, "grade>=2,missionid=101", "moneyFP=20,moneyRP=30,propsid=138"},
    {1, 107, "grade>=12,missionid=103", "moneyFP=20,moneyRP=60,propsid=301"},
    {1, 108, "grade>=15,missionid=107", "moneyFP=20,moneyRP=80,propsid=109"},
    {1, 109, "grade>=6,missionid=110", "moneyFP=20,moneyRP=100,propsid=101"},
    {1, 110, "grade>=5,missionid=107", "moneyFP=20,moneyRP=80,propsid=302"},
    {1, 111, "grade>=11,missionid=107", "moneyFP=20,moneyRP=80,propsid=116"},
    {1, 114, "grade>=10,missionid=113", "moneyFP=20,moneyRP=100,propsid=306"},
    {1, 115, "grade>=15,missionid=113", "moneyFP=20,moneyRP=100,propsid=116|116"},
    {1, 116, "grade>=7,missionid=113", "moneyFP=20,moneyRP=120"},
    {1, 117, "grade>=7,missionid=113", "moneyFP=20,moneyRP=120"},
    {1, 118, "grade>=5,missionid=107", "moneyFP=20,moneyRP=80,propsid=116"},
    {1, 119, "grade>=7,missionid=117", "moneyFP=20,moneyRP=130"},
    {1, 120, "grade>=7,missionid=117", "moneyFP=20,moneyRP=130,propsid=161"},
    {1, 121, "grade>=12,missionid=113", "moneyFP=20,moneyRP=120,propsid=126"},
    {1, 122, "grade>=3|15,missionid=102", "moneyFP=5,moneyRP=90,propsid=128"},
    {1, 123, "grade>=3|15,missionid=102", "moneyFP=20,moneyRP=20"},
    {1, 124, "grade>=3|15,missionid=102", "moneyFP=20,moneyRP=90"},
    {1, 125, "grade>=3|15,missionid=102", "moneyFP=20,moneyRP=90,propsid=120"},
    {1, 126, "grade>=3|15,missionid=102", "moneyFP=20,moneyRP=90,propsid=131"},

    {2, 200, "grade>=10,missionid=120", "moneyFP=50,moneyRP=150,propsid=142"},
    {2, 201, "grade>=10,missionid=120", "moneyFP=50,moneyRP=150"},
    {2, 202, "grade>=10,missionid=120", "moneyFP=50,moneyRP=150"},
    {2, 203, "grade>=10,missionid=120", "moneyFP=50,moneyRP=150"},
    {2, 204, "grade>=10,missionid=120", "moneyFP=50,moneyRP=150"},
    {2, 205, "grade>=10,missionid=204", "moneyFP=50,moneyRP=150"},
    {2, 206, "grade>=10,missionid=120", "moneyFP=50,moneyRP=150,propsid=116"},
    {2, 207, "grade>=15,missionid=120", "moneyFP=50,moneyRP=180"},
    {2, 208, "grade>=20,missionid=206", "moneyFP=80,moneyRP=200"},
    {2, 209, "grade>=30,missionid=208", "moneyFP=100,moneyRP=280"},
    {2, 210, "grade>=20,missionid=207", "moneyFP=80,moneyRP=200"},
    {2, 211, "grade>=30,missionid=210", "moneyFP=100,moneyRP=280"},
    {2, 212, "grade>=20,missionid=209", "moneyFP=80,moneyRP=200"},
    {2, 213, "grade>=20,missionid=212", "moneyFP=80,moneyRP=200"},
    {2, 214, "grade>=30,missionid=213", "moneyFP=100,moneyRP=280"},
    {2, 215, "grade>=10,missionid=120", "moneyFP=50,moneyRP=150"},
    {2, 216, "grade>=10,missionid=120", "moneyFP=50,moneyRP=150"},
    {2, 217, "grade>=40,missionid=211", "moneyFP=120,moneyRP=400"},

    {2, 601, "grade>=1|15,missionid=122", "moneyFP=20,moneyRP=100,equiId=401|601", 11},
    {2, 602, "grade>=1|15,missionid=122", "moneyFP=20,moneyRP=120,equiId=201|501", 11},
    {2, 603, "grade>=1|15,missionid=122", "moneyFP=5,moneyRP=150,equiId=101|602", 11},
    {2, 604, "grade>=1|15,missionid=122", "moneyFP=5,moneyRP=180,equiId=402|202", 11},
    {2, 605, "grade>=1|15,missionid=122", "moneyFP=5,moneyRP=200,equiId=502|102", 11},
    {2, 606, "grade>=1|15,missionid=122", "moneyFP=5,moneyRP=220,equiId=401|601", 11},
    {2, 607, "grade>=1|15,missionid=122", "moneyFP=8,moneyRP=240,equiId=201|501", 11},
    {2, 608, "grade>=1|15,missionid=122", "moneyFP=8,moneyRP=260,equiId=101|602", 11},
    {2, 609, "grade>=1|15,missionid=122", "moneyFP=8,moneyRP=280,equiId=402|202", 11},
    {2, 610, "grade>=1|15,missionid=122", "moneyFP=8,moneyRP=300,equiId=502|102", 11},
    {2, 611, "grade>=1|15,missionid=122", "moneyFP=8,moneyRP=320,equiId=401|601", 11},
    {2, 612, "grade>=1|15,missionid=122", "moneyFP=8,moneyRP=350,equiId=201|501|101", 11},

    {3, 301, "grade>=8,missionid=0", "moneyFP=10,moneyRP=100+5*grade", 6},
    {3, 302, "grade>=12,missionid=0", "moneyFP=10,moneyRP=100+5*grade", 10},
    {3, 303, "grade>=5,missionid=0", "moneyFP=10,moneyRP=100+5*grade", 1},
    {3, 304, "grade>=15,missionid=0", "moneyFP=10,moneyRP=100+5*grade", 3},
    {3, 305, "grade>=6,missionid=0", "moneyFP=10,moneyRP=100+5*grade", 2, drinks},
    {3, 306, "grade>=11,missionid=0", "moneyFP=10,moneyRP=100+5*grade", 7, drinks},
    {3, 307, "grade>=20,missionid=0", "moneyFP=10,moneyRP=100+5*grade", 4, drinks},

    {4, 401, "grade>=10,missionid=0", "moneyJS=2,moneyGX=10,moneyRP=100+5*grade,propsid=140", 8},
    {4, 402, "grade>=10,missionid=0", "moneyJS=2,moneyGX=10,moneyRP=100+5*grade", 8},
    {4, 403, "grade>=10,missionid=0", "moneyJS=2,moneyGX=10,moneyRP=100+5*grade", 5},
    {4, 404, "grade>=10,missionid=0", "moneyJS=2,moneyGX=10,moneyRP=100+5*grade", 9},
    {4, 405, "grade>=10,missionid=0", "moneyJS=2,moneyGX=10,moneyRP=100+5*grade", 6},

    {5, 501, "grade>=5,missionid=0", "moneyFP=10,moneyRP=100+5*grade"},
    {5, 502, "grade>=5,missionid=0", "moneyFP=10,moneyRP=100+5*grade"},
};
