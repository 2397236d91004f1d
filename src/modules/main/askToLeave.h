#pragma once

namespace hub {

// Offers the manager the ways out of the game that his channel has: to the login screen, to another account, or out altogether.
void askToLeave();

}
