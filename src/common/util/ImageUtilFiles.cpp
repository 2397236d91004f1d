#include "common/Global.h"
#include "common/Settings.h"
#include "common/kit/CommonUIGet.h"
#include "common/util/ImageUtil.h"
#include "display/Art.h"
#include "platform/Files.h"
#include "platform/Http.h"

#include <deque>

namespace {

using Got = std::function<void(Ref<DisplayObject>)>; // none: it failed

struct Wanted {
    std::function<void(Got)> fetch;
    ImageUtil::Placed loaded;
    Task failed;
};

struct Queue {
    std::deque<Wanted> waiting;
    bool busy = false;
};

Queue& queue()
{
    static auto* queue = new Queue;
    return *queue;
}

// The next one starts before this one is handed over, so whatever its function does, the queue goes on.
void fetchNext()
{
    if (queue().busy || queue().waiting.empty())
        return;
    queue().busy = true;
    const Wanted wanted = std::move(queue().waiting.front());
    queue().waiting.pop_front();
    wanted.fetch([loaded = wanted.loaded, failed = wanted.failed](Ref<DisplayObject> picture) {
        queue().busy = false;
        fetchNext();
        if (picture)
            loaded(picture);
        else if (failed)
            failed();
    });
}

void enqueue(Wanted wanted)
{
    queue().waiting.push_back(std::move(wanted));
    fetchNext();
}

Ref<DisplayObject> decoded(const std::string& bytes)
{
    const Ref<Pixels> pixels = Pixels::decode(bytes);
    return pixels ? make<Bitmap>(pixels) : nullptr;
}

// "images/league/3.jpg": the picture 3 of the folder images/league.
Ref<DisplayObject> ownPicture(const std::string& address)
{
    const std::size_t folder = address.rfind('/');
    const std::string name = folder == std::string::npos ? address : address.substr(folder + 1);
    return art::picture(folder == std::string::npos ? "" : address.substr(0, folder), name.substr(0, name.rfind('.')));
}

void download(const std::string& address, const std::string& copy, const Got& got)
{
    const http::Done done = [copy, got](const http::Reply& reply) {
        const Ref<DisplayObject> picture = reply.good ? decoded(reply.body) : nullptr;
        if (picture && !copy.empty())
            files::write(copy, reply.body);
        got(picture);
    };
    // The next picture waits for this one, also across a new login, so a server that says nothing, or a byte now and then,
    // does not hold it up for long.
    constexpr double patience = 5000, longest = 60'000;
    http::get(address, {}, done,
        {.connectMilliseconds = patience,
            .silenceMilliseconds = patience,
            .wholeMilliseconds = longest,
            .through = Through::always});
}

void fetch(const std::string& address, const Got& got)
{
    if (address.find("://") == std::string::npos)
        Loop::post([address, got] { got(ownPicture(address)); });
    else
        download(address, "", got);
}

// Fills an empty container that stands in its place already.
Ref<Container> arriving(std::function<void(Got)> fetch, const std::string& name, const PictureOptions& options)
{
    const Ref<Container> frame = make<Container>();
    if (options.parent)
        options.parent->add(frame);
    enqueue({std::move(fetch),
        [=](Ref<DisplayObject> picture) {
            frame->place(options.at.x, options.at.y);
            frame->name = name;
            options.size(*picture);
            frame->add(picture);
            if (options.callback)
                options.callback(options.parent);
        },
        {}});
    return frame;
}

// A picture file that shows a stand-by until it has arrived.
void instead(const std::string& address, const char* standBy, const char* name, PictureOptions options)
{
    if (options.name.empty())
        options.name = name;
    const Ref<Container>& parent = options.parent;
    if (parent && !parent->find(options.name)) {
        const Ref<Clip> meanwhile = art::make(standBy);
        meanwhile->name = options.name;
        meanwhile->place(options.at.x, options.at.y);
        options.size(*meanwhile);
        parent->insert(meanwhile, options.index);
    }
    ImageUtil::loadImg(
        address,
        [options](Ref<DisplayObject> picture) {
            const Ref<Container> frame = make<Container>();
            frame->name = options.name;
            frame->place(options.at.x, options.at.y);
            options.size(*picture);
            frame->add(picture);
            if (options.parent) {
                options.parent->remove(options.parent->find(options.name).get());
                options.parent->insert(frame, options.index);
            }
            if (options.callback)
                options.callback(frame);
        },
        [callback = options.callback] {
            if (callback)
                callback(make<Container>());
        });
}

// Pictures of the image server are kept on the device. One that is damaged there is fetched again.
void fetchKept(const std::string& file, const std::string& path, const Task& beforeDownload, const Got& got)
{
    if (!files::plainName(file)) {
        report("not a name for a picture: " + file);
        Loop::post([got] { got(nullptr); });
        return;
    }
    const std::string copy = files::storage(file);
    if (files::exists(copy)) {
        if (const Ref<DisplayObject> picture = decoded(files::read(copy).value_or(""))) {
            Loop::post([got, picture] { got(picture); });
            return;
        }
        files::remove(copy);
    }
    if (beforeDownload)
        beforeDownload();
    download(settings::text("images") + "public/game/" + path, copy, got);
}

// Once a run.
void tellOfFirstDownload()
{
    static bool told = false;
    if (!std::exchange(told, true))
        CommonUIGet::alertBox("图片加载中...请耐心等候");
}

}

void ImageUtil::loadImg(const std::string& address, Placed loaded, Task failed)
{
    enqueue({[address](Got got) { fetch(address, got); }, std::move(loaded), std::move(failed)});
}

void ImageUtil::loadLeagueLogo(int id, const PictureOptions& options)
{
    instead("images/league/" + std::to_string(id) + ".jpg", "DefaultLeagueLogo", "LeagueLogoMc", options);
}

void ImageUtil::loadHonor(int id, const PictureOptions& options)
{
    instead("images/honor/" + std::to_string(id) + ".jpg", "DefaultEquMC", "HonorImgMc", options);
}

Ref<Container> ImageUtil::loadSecImg(int id, const PictureOptions& options)
{
    const std::string address = "images/sec/sec" + std::to_string(options.kind) + "/" + std::to_string(id) + ".png";
    return arriving([address](Got got) { fetch(address, got); }, "SectyImg_" + std::to_string(id), options);
}

Ref<Container> ImageUtil::loadfansStarImg(int id, const PictureOptions& options)
{
    const std::string file = std::to_string(id) + ".png";
    return arriving(
        [file](Got got) { fetchKept(file, file, tellOfFirstDownload, got); }, "starImg_" + std::to_string(id), options);
}

Ref<Container> ImageUtil::loadAureoleImg(const std::string& name, const PictureOptions& options)
{
    const Value known = Global::actObj["version"];
    const std::string version = known.none() ? "1" : known.text();
    return arriving(
        [=](Got got) { fetchKept(version + name + ".png", version + "/" + name + ".png", {}, got); }, "starImg_" + name, options);
}
