#include "drive/Script.h"
#include "drive/gallery/Gallery.h"
#include "game/screen.h"

#include <sstream>

using Scene = OnScreen;

// One small scene with a little of everything, played as a manager would.
TEST_F(Scene, PlaysByScript)
{
    std::ostringstream out;
    Script script(stage, out);
    const auto play = [&](const std::vector<std::string>& lines) {
        for (const std::string& line : lines)
            ASSERT_NO_THROW(script.run(line)) << line;
    };
    play({"gallery scene", "wait panel", "see 第 1 节", "tap input", "type 王经理 welcome to the league", "tap okBtn",
        "text echo"});
    EXPECT_EQ(out.str(), "您好，王经理 welcome \n"); // the field takes 12 characters

    const auto top = [&] { return script.get("story")->boundsIn(stage.get()).y; };
    const double before = top();
    play({"drag story 0 -120", "pass 1"});
    EXPECT_LT(top(), before - 100);

    stage->paintsByItself = true;
    const int pictures = stage->timings().pictures;
    play({"pass 1"}); // the ball goes on bouncing
    EXPECT_GE(stage->timings().pictures, pictures + 3);
}
