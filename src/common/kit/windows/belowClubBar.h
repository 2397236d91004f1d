#pragma once

class View;

inline constexpr double clubBarStrip = 75; // its height; the modules of these windows are opened below it

// For the windows that leave the club bar in view (shop, bag, missions): fills the screen below it, and has the bar keep to
// its strip for as long as the window shows. Another window or room beneath it shows around it, dimmed, and takes no touch.
void standBelowClubBar(View& window);
