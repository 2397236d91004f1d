#include "drive/gallery/Gallery.h"
#include "common/kit/windows/LoadingBar.h"
#include "common/kit/windows/PopBox.h"
#include "game/screen.h"

#include <filesystem>

using Galleries = OnScreen;

// Every page opens, lets itself be tapped all over and tells of no problem. Its pictures are there to be looked at; with
// GALLERY=all in the environment also those of each tap.
TEST_F(Galleries, EveryPageCanBePlayedWith)
{
    const std::string folder = testing::TempDir() + "gallery/";
    std::filesystem::create_directories(folder);
    const auto gallery = make<Gallery>();
    Global::main->add(gallery);
    for (const std::string& page : Gallery::pages()) {
        SCOPED_TRACE(page);
        gallery->open(page);
        Loop::pass(100);
        stage->refresh();
        files::write(folder + page + ".png", Screen::picture()->png());
        const int pieces = static_cast<int>(gallery->shown.size());
        EXPECT_GT(pieces, 0);
        for (int i = 0; i < pieces; ++i) {
            const Rect box = gallery->shown[std::size_t(i)]->boundsIn(stage.get());
            stage->pointerPressed(box.x + box.width / 2, box.y + box.height / 2);
            Loop::pass(300);
            stage->pointerReleased(box.x + box.width / 2, box.y + box.height / 2);
            stage->refresh();
            if (std::getenv("GALLERY"))
                files::write(folder + page + "-" + std::to_string(i + 1) + ".png", Screen::picture()->png());
            PopBox::closeAll();
            LoadingBar::closeAll();
            tap(950, 70);
        }
    }
}
