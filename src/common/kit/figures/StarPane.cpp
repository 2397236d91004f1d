/*
 * Shows a grade on a row of stars by greying and fading those beyond it: grade 3 leaves indexes 0
 * to 2 bright.
 */
#include "common/kit/figures/StarPane.h"

#include "common/util/StateUtil.h"
#include "display/Art.h"

StarPane::StarPane(int grade)
{
    for (int i = 0; i < max; ++i)
        add(art::make("Star"))->x(i * gap);
    // With -1 the stars stay as the art has them.
    if (grade != -1)
        initGrade(grade);
}

void StarPane::initGrade(int grade)
{
    for (int i = 0; i < max; ++i) {
        const bool reached = i < grade;
        at(i)->filters(reached ? std::vector<Ref<Filter>> {} : std::vector {StateUtil::grayFilter});
        at(i)->alpha(reached ? 1 : 0.4);
    }
}
