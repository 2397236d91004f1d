#include "common/kit/chat/FacePane.h"

#include "common/kit/chat/FaceTextField.h"
#include "common/kit/windows/veilBeneath.h"
#include "common/util/ObjUtil.h"
#include "display/Art.h"

namespace {

constexpr double paneScale = 1.8;
constexpr double cell = 44, cellOffset = 6, aroundFace = 4;
constexpr int cellsInRow = 10;
constexpr double firstBoxRoom = 100; // a finger left of this would be under the first preview

// 0: none.
int faceAt(Point own)
{
    const int column = std::max(1, static_cast<int>(std::ceil((own.x - cellOffset) / cell)));
    const int row = std::max(0, static_cast<int>(std::floor((own.y - cellOffset) / cell)));
    const int face = column + cellsInRow * row;
    return column <= cellsInRow && face <= FaceTextField::faceCount ? face : 0;
}

}

FacePane::FacePane(std::function<void(const std::string&)> chosen)
    : Fleeting("Source_FacePane")
{
    name = "facePane";
    scale(paneScale);
    for (int i = 0; i < FaceTextField::faceCount; ++i) {
        const Ref<Clip> face = add(art::make(FaceTextField::artOf(i + 1)));
        face->name = FaceTextField::artOf(i + 1);
        face->place(cellOffset + cell * (i % cellsInRow) + aroundFace, cellOffset + cell * (i / cellsInRow) + aroundFace);
    }
    for (const char* const box : {"faceBox", "faceBox2"})
        add(part(box))->visible(false);
    ObjUtil::setButton(this);
    on(events::move, [this] { preview(pointer()); });
    on(events::click, [this, chosen = std::move(chosen)] {
        const std::string code = getFaceCode(pointer().x, pointer().y);
        close();
        if (!code.empty())
            chosen(code);
    });
}

void FacePane::show(Container& parent, double x, double y)
{
    curFaceName.clear();
    part("faceBox")->visible(false);
    part("faceBox2")->visible(false);
    place(x, y);
    parent.add(Ref(this));
    keepOnScreen();
    veilBeneath(*this); // the only cross in sight is that of the match or the chat
}

std::string FacePane::getFaceCode(double x, double y) const
{
    const int face = faceAt({x, y});
    return face ? FaceTextField::codeOf(face) : "";
}

void FacePane::preview(Point finger)
{
    const int face = faceAt(finger);
    const std::string box = finger.x > firstBoxRoom ? "faceBox" : "faceBox2";
    if (face == 0 || (curFaceName == FaceTextField::artOf(face) && part(box)->visible()))
        return;
    curFaceName = FaceTextField::artOf(face);
    part("faceBox")->visible(box == "faceBox");
    part("faceBox2")->visible(box == "faceBox2");
    const Ref<Clip> picture = art::make(curFaceName);
    picture->scale(2);
    put(box + "/facePos", picture);
}
