#include "modules/loader/SocketBar.h"

#include "display/Art.h"
#include "display/TextField.h"

namespace loader {

SocketBar::SocketBar(const std::string& label)
    : u(add(art::make("Loader_SocketBar")))
{
    name = "socketBar";
    u->child<TextField>("loadTxt")->text(label);
}

void SocketBar::show(int done, int all)
{
    u->child<TextField>("preTxt")->text(std::to_string(done) + "/" + std::to_string(all));
}

}
