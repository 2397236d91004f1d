/*
 * Checks web calls and the loading of pictures against a small server in the same process. A test
 * puts pages on the server or files in its folder, asks for something, and lets the loop settle so
 * that replies arrive and callbacks run. The recorded calls then tell whether a picture came over
 * the net or from storage. Pictures are taken in turn, so a slow one delays those asked for after
 * it.
 */
#include "common/kit/windows/LoadingBar.h"
#include "common/util/ImageUtil.h"
#include "common/util/LoaderUtil.h"
#include "folder.h"
#include "game/screen.h"
#include "platform/Tcp.h"
#include "practice/HttpDoor.h"

namespace {

// An image and account server that answers with what the test puts under a path; other paths are not found.
class Web : public OnScreen {
protected:
    Web()
    {
        // One folder serves as application files and as storage, so a test can put a file where a
        // fetched picture would be kept.
        files::setFolders(folder.path, folder.path);
        settings::set("images", address("/"));
        for (const char* picture : {"images/league/1", "images/league/2", "images/league/3"})
            folder.write("art/" + std::string(picture) + ".png", ImageUtil::getColorBack(40, 20, 0xff0000)->png());
        page("/public/game/9.png", ImageUtil::getColorBack(30, 30, 0x00ff00)->png());
    }
    ~Web() override { Global::actObj = Value::emptyTable(); }
    std::string address(const std::string& path) const { return "http://127.0.0.1:" + std::to_string(door.port()) + path; }
    void page(const std::string& path, const std::string& content) { pages[path] = content; }

    const Folder folder;
    std::map<std::string, std::string> pages;
    std::vector<practice::WebCall> calls;
    // Port 0 lets the system pick a free one, which address() reads back. The door stands after
    // pages and calls because its answers use them: it is made after both and gone before both.
    practice::HttpDoor door {0, [this](const practice::WebCall& call) { return answer(call); }};

private:
    practice::WebReply answer(const practice::WebCall& call)
    {
        calls.push_back(call);
        const auto found = pages.find(call.path);
        return found == pages.end() ? practice::WebReply {404} : practice::WebReply {200, found->second};
    }
};

}

TEST_F(Web, CallsBringTheirReplyOrTheProblem)
{
    std::string heard;
    const auto hear = [&](const std::string& text) { heard += text + ";"; };
    const auto fail = [&](const std::string&) { heard += "failed;"; };
    page("/login", "{}");
    LoaderUtil::postReq(address("/login"), {}, hear, true, fail);
    EXPECT_EQ(LoadingBar::loadUse, 1);
    Loop::settle();
    ASSERT_EQ(calls.size(), 1u);
    EXPECT_EQ(calls[0].fields.table()->size(), 2u);
    EXPECT_EQ(calls[0].fields["flg"], Global::flg);
    EXPECT_EQ(calls[0].fields["devicetype"], Global::deviceType);

    LoadingBar::showLoading(); // of a request to the game server
    LoaderUtil::postReq(address("/nothing"), {{"flg", 99}}, hear, true, fail);
    Loop::settle();
    EXPECT_EQ(calls[1].fields["flg"], Global::flg);
    EXPECT_EQ(LoadingBar::loadUse, 1) << "a failed call closes only what it showed";
    folder.write("all.js", "words");
    // The use opened by showLoading is still open, and the reply to this request closes it.
    LoaderUtil::httpReq("all.js", hear);
    LoaderUtil::httpReq("none.js", hear, true, false, fail);
    takeReports();
    Loop::settle();
    EXPECT_EQ(heard, "{};failed;words;failed;");
    EXPECT_EQ(LoadingBar::loadUse, 0) << "a reply closes one use, whoever showed it";
    takeReports();
}

TEST_F(Web, LeagueLogosArriveInTheirOrder)
{
    const Ref<Container> panel = Global::main;
    std::string order;
    for (const int logo : {3, 8, 1, 2})
        ImageUtil::loadLeagueLogo(logo,
            {.parent = panel,
                .at = {5, 6, 20, 10},
                .name = "logo" + std::to_string(logo),
                .callback = [&, logo](Ref<DisplayObject> picture) {
                    // A dash marks a frame without a picture, as logo 8 has none in the folder or
                    // on the server.
                    order += std::to_string(logo) + (picture.as<Container>()->count() > 0 ? " " : "- ");
                }});
    EXPECT_EQ(panel->find("logo3").as<Clip>()->symbol, "DefaultLeagueLogo");
    Loop::settle();
    EXPECT_EQ(order, "3 8- 1 2 ");
    // The picture takes the place of the default logo, so four requests leave four children.
    EXPECT_EQ(panel->count(), 4);
    EXPECT_EQ(panel->find("logo3")->bounds(), (Rect {5, 6, 20, 10}));
    EXPECT_EQ(panel->find("logo8").as<Clip>()->symbol, "DefaultLeagueLogo");
}

TEST_F(Web, ABrokenPictureGivesItsStandByAndHoldsUpNoOther)
{
    folder.write("art/player/7.svg", "<svg");
    folder.write("art/images/league/4.svg", "<svg/>");
    ImageUtil::loadPlayer(7, {.parent = Global::main});
    EXPECT_EQ(Global::main->at(0).as<Clip>()->symbol, "DefaultPlayerMC");
    std::vector<int> parts;
    for (const int logo : {4, 1})
        ImageUtil::loadLeagueLogo(
            logo, {.name = "", .callback = [&](Ref<DisplayObject> frame) { parts.push_back(frame.as<Container>()->count()); }});
    Loop::settle();
    // The broken logo 4 still calls back, with an empty frame, and logo 1 gets its picture after
    // it.
    EXPECT_EQ(parts, (std::vector {0, 1}));
    EXPECT_EQ(takeReports().size(), 2u);
}

TEST_F(Web, StarsAreFetchedOnceAndThenKept)
{
    Ref<DisplayObject> told;
    const auto load = [&](int star) {
        const Ref<Container> frame = ImageUtil::loadfansStarImg(
            star, {.parent = Global::main, .at = {7, 8, 15, 15}, .callback = [&](Ref<DisplayObject> parent) { told = parent; }});
        EXPECT_EQ(frame->parent(), Global::main.get());
        Loop::settle();
        return frame;
    };
    const Ref<Container> frame = load(9);
    EXPECT_EQ(frame->bounds(), (Rect {7, 8, 15, 15}));
    EXPECT_EQ(frame->name, "starImg_9");
    EXPECT_EQ(told, Global::main);
    EXPECT_EQ(load(9)->count(), 1);
    EXPECT_EQ(calls.size(), 1u);

    // A stored file that is no picture is fetched anew and stored again, so the load after this
    // one makes no call.
    folder.write("9.png", "damaged");
    EXPECT_EQ(load(9)->count(), 1);
    EXPECT_EQ(calls.size(), 2u) << "fetched again";
    EXPECT_EQ(load(9)->count(), 1);
    EXPECT_EQ(calls.size(), 2u);

    page("/public/game/10.png", "no picture");
    // Cleared, or the parent told by the loads before would hide that no callback comes now.
    told = nullptr;
    EXPECT_EQ(load(10)->count() + load(11)->count(), 0);
    EXPECT_FALSE(files::exists(files::storage("10.png")));
    EXPECT_EQ(told, nullptr);
}

TEST_F(Web, AServerThatAcceptsAndSaysNothingHoldsUpTheOwnPicturesNoLongerThanFiveSeconds)
{
    // Holds the accepted links, which get no answer.
    std::vector<Ref<TcpLink>> guests;
    const Ref<TcpDoor> silent = TcpDoor::make("127.0.0.1", 0, [&](Ref<TcpLink> guest) { guests.push_back(guest); });
    settings::set("images", "http://127.0.0.1:" + std::to_string(silent->port()) + "/");
    ImageUtil::loadfansStarImg(9, {.parent = Global::main});
    bool came = false;
    ImageUtil::loadLeagueLogo(1, {.callback = [&](Ref<DisplayObject>) { came = true; }});
    // The star is first in the queue and is given up after five seconds: at 4900 ms the logo still
    // waits, at 5100 ms it has come.
    Loop::pass(4900);
    EXPECT_FALSE(came) << "out of its turn";
    Loop::pass(200);
    EXPECT_TRUE(came);
}

TEST_F(Web, PicturesOfActivitiesGoByTheirVersion)
{
    const auto load = [&](const std::string& name) {
        const Ref<Container> frame = ImageUtil::loadAureoleImg(name, {.parent = Global::main});
        Loop::settle();
        return frame->count();
    };
    const std::string picture = ImageUtil::getColorBack(9, 9)->png();
    page("/public/game/1/summer.png", picture);
    page("/public/game/v2/summer.png", picture);
    EXPECT_EQ(load("summer"), 1);
    // The version is part of both the path and the stored name, so a new one fetches its own
    // picture and leaves the old file.
    Global::actObj.set("version", "v2");
    EXPECT_EQ(load("summer"), 1);
    EXPECT_TRUE(files::exists(files::storage("1summer.png")));
    EXPECT_TRUE(files::exists(files::storage("v2summer.png")));
    EXPECT_EQ(calls.size(), 2u);

    // A version that leads through other folders makes no call, just a report.
    Global::actObj.set("version", "../../etc/");
    EXPECT_EQ(load("summer"), 0);
    EXPECT_EQ(calls.size(), 2u);
    EXPECT_EQ(takeReports().size(), 1u);
}
