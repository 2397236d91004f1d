#include "modules/pk/scoreDigits.h"

#include "display/Art.h"

namespace pk {

Ref<Container> scoreDigits(int score, double scale)
{
    const Ref<Container> row = make<Container>();
    row->name = "ScoreNums";
    const Ref<Container> number = row->add(make<Container>());
    number->name = std::to_string(std::max(0, score)); // so that a script can read it
    for (const char digit : number->name) {
        const Ref<Clip> picture = art::make(std::string("Score_") + digit);
        picture->name = picture->symbol;
        picture->scale(scale);
        picture->x(number->count() * picture->width());
        number->add(picture);
    }
    return row;
}

}
