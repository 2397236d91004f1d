#include "common/stores/Synthesis.h"

#include "common/base/LoginState.h"
#include "common/stores/Equ.h"

namespace {

auto& articlesInSynthesis = perLogin<std::vector<int>>();

}

void Synthesis::begin(const std::vector<int>& articles)
{
    articlesInSynthesis = articles;
}

bool Synthesis::end(const Ref<EquiData>& made)
{
    const std::vector<int> used = std::exchange(articlesInSynthesis, {});
    for (const int id : used)
        Equ::delMyEqu(id);
    if (made->equiId != 0 && !Equ::getEquById(made->id))
        Equ::myEquList.push(made);
    return !used.empty();
}
