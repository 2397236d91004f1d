#include "modules/pk/scoreDigits.h"

#include "display/Art.h"

namespace pk {

Ref<Container> scoreDigits(int score, double scale)
{
    const Ref<Container> row = make<Container>();
    row->name = "ScoreNums";
    for (const char digit : std::to_string(std::max(0, score))) {
        const Ref<Clip> picture = art::make(std::string("Score_") + digit);
        picture->name = picture->symbol;
        picture->scale(scale);
        picture->x(row->count() * picture->width());
        row->add(picture);
    }
    return row;
}

}
