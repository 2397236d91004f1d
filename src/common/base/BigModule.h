#pragma once

#include <string>

// Which parts of the home screen a module wants around it. "hidePart" carries it as a table with the same keys.
struct BarState {
    bool hd = false; // the club bar
    bool bt = false; // the bottom bar
    bool tp = false; // the ring menu may stay open
    bool sta = false; // the status bar and the match button
    bool task = false; // true hides the task icon
    bool hideBar = false; // true leaves only the logo of the club bar
};

// A module that takes the place of the one before, except for the match, which has a panel of its own. What is special about
// one stands in its row of Constants::bigModule; what leaving it costs says its own mediator (holdsSeat, leavingAsks).
struct BigModule {
    enum Place {
        overBars, // and over the panels that were open
        scenery, // under them: it leaves room for what floats over the home screen
        inView, // over whatever the manager looks at, also a match, which it outlasts: another club waits for him
    };
    enum ModesMenu { // what becomes of the city's menu of modes when it opens
        stays,
        waits, // out of sight, until the next one opens
        closes,
        returns, // closes, and leaving for the city leads back to it
    };

    std::string name;
    BarState bars {};
    int bottomBarFrom = 0; // level
    Place place = overBars;
    ModesMenu modesMenu = stays;
    std::string firstPage {}; // the notification that shows it
    bool leadsBack = false; // it closes to the one before, and not to the city
    bool opensAgain = true; // for one that leads back
    bool yieldsToMatch = false; // it closes when a match opens, once the guide has come that far
    bool items = false; // an item that is used here during the club's match is used in the match
    bool artFirst = false; // it opens when its art has been read
};
