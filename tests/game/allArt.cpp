/*
 * Goes through the art folders and holds them to common rules: library symbols build in each of
 * their frames, buttons stand in a fixed order, sheet pictures can be read, and drawn files equal
 * what the tools draw. isLibrary decides whether a folder is tested as symbols or as pictures. A
 * library must be loaded before art::symbols can name what is in it.
 */
#include "display/Art.h"
#include "display/SvgTree.h"
#include "folder.h"
#include "game/screen.h"
#include "platform/Files.h"

using AllArt = OnScreen;

// The other folders are picture sheets.
static bool isLibrary(const std::string& name)
{
    const std::string folder = files::application("art/" + name);
    const std::vector<std::string> all = files::list(folder);
    // Only the first file is looked at, and a library shows itself by a top-level g element with
    // an id. The test for an empty folder must come before front().
    if (name == "back" || all.empty() || !all.front().ends_with(".svg"))
        return false;
    return std::ranges::any_of(readSvg(*files::read(folder + "/" + all.front())).children,
        [](const SvgElement& element) { return element.name == "g" && !element["id"].empty(); });
}

// A missing instance, a name that stands twice or keys that cannot be read are reported, and a report fails the test.
TEST_F(AllArt, EverySymbolCanBeBuiltInEveryFrame)
{
    for (const std::string& folder : files::list(files::application("art")))
        if (isLibrary(folder))
            art::load(folder);
    // Without one known symbol the loop below would also pass on an empty list.
    EXPECT_TRUE(art::has("Loader_SocketBar"));
    for (const std::string& name : art::symbols()) {
        const Ref<Clip> clip = art::make(name);
        for (int frame = 2; frame <= clip->frames(); ++frame)
            clip->stopAt(frame);
    }
}

// As in the question box.
TEST_F(AllArt, WhatGoesAheadStandsLeftOfCancel)
{
    for (const std::string& folder : files::list(files::application("art")))
        if (isLibrary(folder))
            art::load(folder);
    int pairs = 0;
    for (const std::string& name : art::symbols()) {
        const Ref<Clip> clip = art::make(name);
        for (const char* const no : {"cancelBtn", "noBtn", "noBtnTxt"})
            for (const char* const yes : {"okBtn", "okBtnTxt", "sendBtn", "hireBtn", "sellBtn"})
                if (const Ref<DisplayObject> back = clip->find(no), ahead = clip->find(yes);
                    back && ahead && back->y() == ahead->y()) {
                    EXPECT_LT(ahead->x(), back->x()) << name;
                    ++pairs;
                }
    }
    // If the button names no longer matched, the loop would compare nothing and pass.
    EXPECT_GT(pairs, 5);
}

TEST_F(AllArt, EveryPictureOfTheSheetsCanBeRead)
{
    const std::filesystem::path all = files::application("art");
    for (const std::string& folder : files::list(all)) {
        if (isLibrary(folder))
            continue;
        for (const auto& file : std::filesystem::recursive_directory_iterator(all / folder)) {
            // The sheet is the path below art: a/b/c.png is asked for as picture c of sheet a/b.
            const std::string sheet = file.path().parent_path().lexically_relative(all);
            EXPECT_TRUE(file.is_directory() || art::picture(sheet, file.path().stem().string())) << file.path();
        }
    }
}

// A drawn file that was changed by hand would lose that when its tool draws again. The tools draw beside themselves, so
// copies of them leave the project alone.
TEST(DrawnArt, IsWhatItsToolsDraw)
{
    const Folder copy;
    // Each tool is waited for by its own process number, as a bare wait would hide its failure
    // from set -e. The last line succeeds when grep has nothing left to print: files found only in
    // the project are let through, while a changed file or one found only in the copy fails.
    const std::string drawAndCompare = R"(set -e
        project=$(realpath ')" TEST_DATA R"(/../..')
        mkdir assets practice
        cp -r "$project/tools" .
        cp -r "$project/practice/data" practice
        ln -s "$project/src" .
        ln -s "$project/assets/words" assets
        for tool in tools/draw tools/draw-pictures; do $tool >/dev/null & drawing+=" $!"; done
        for one in $drawing; do wait $one; done
        compare() { diff -rq $1 "$project/$1"; }
        ! { compare assets/art; compare practice/data; } | grep -v "^Only in $project")";
    copy.write("compare", drawAndCompare);
    EXPECT_EQ(std::system(("cd " + copy.path + " && bash compare").c_str()), 0) << "Change the tool and run it, not the file.";
}
