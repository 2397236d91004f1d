#include "modules/loader/SocketBar.h"

namespace loader {

SocketBar::SocketBar()
    : View("Loader_SocketBar", "Loader")
{
    name = "socketBar";
    write("loadTxt", w("loaderGameInfo"));
}

void SocketBar::show(int done, int all)
{
    write("preTxt", std::to_string(done) + "/" + std::to_string(all));
}

}
