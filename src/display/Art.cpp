#include "display/Art.h"

#include "display/Bitmap.h"
#include "display/Drawing.h"
#include "display/FigureReader.h"
#include "display/LibraryReader.h"
#include "display/PassingPictures.h"
#include "display/PixelCache.h"
#include "platform/Files.h"
#include "platform/Loop.h"
#include "platform/Text.h"

#include <map>
#include <set>
#include <unordered_map>

namespace {

// How many pictures of one sheet are kept ready to be shown again: a few screens full of players.
constexpr std::size_t mostPictures = 100;

struct Layer {
    std::string name;
    Ref<Ink> ink;
};

struct DrawnPicture {
    std::vector<Layer> layers;
    std::size_t firstAsked = 0, lastAsked = 0; // as the shelf counts
};

using Sheet = std::map<std::string, DrawnPicture>;

struct Shelf {
    std::set<std::string, std::less<>> libraries;
    std::unordered_map<std::string, Ref<Symbol>> symbols;
    std::map<std::string, Sheet> sheets;
    std::size_t picturesAsked = 0;
    std::map<std::string, Weak<Pixels>> pictures;
    std::map<std::string, SvgElement> definitions; // by file
};

Shelf& shelf()
{
    static auto* shelf = new Shelf;
    return *shelf;
}

std::string folderOf(std::string_view library)
{
    return files::application("art/" + std::string(library));
}

// A file that cannot be read is reported, and costs only what it holds.
bool withFile(const std::string& path, const std::function<void(const std::string& content)>& read)
{
    try {
        read(files::read(path).value_or(""));
        return true;
    } catch (const std::exception& problem) {
        report("the art file " + path + " cannot be read: " + problem.what());
        return false;
    }
}

// The gradients that every file may name.
const SvgElement& sharedDefinitions()
{
    const std::string path = folderOf("common") + "/definitions.svg";
    const auto [definitions, first] = shelf().definitions.try_emplace(path);
    if (first && files::exists(path))
        withFile(path, [&root = definitions->second](const std::string& svg) { root = readSvg(svg); });
    return definitions->second;
}

}

namespace art {

bool load(std::string_view library)
{
    if (loaded(library))
        return true;
    const std::string folder = folderOf(library);
    int found = 0, good = 0;
    for (const std::string& file : files::list(folder)) {
        if (!file.ends_with(".svg") || file == "definitions.svg")
            continue;
        ++found;
        good += withFile(folder + "/" + file, [&](const std::string& svg) {
            for (const Ref<Symbol>& symbol : readLibrary(svg, sharedDefinitions()))
                if (!shelf().symbols.emplace(symbol->name, symbol).second)
                    report(
                        "the art symbol " + symbol->name + " stands twice; the one in " + folder + "/" + file + " is left out");
        });
    }
    if (found == 0)
        report("the art library " + folder + " is missing");
    if (good > 0)
        shelf().libraries.emplace(library);
    return good > 0;
}

void load(std::string_view library, std::function<void(bool)> loaded)
{
    Loop::post([library = std::string(library), loaded = std::move(loaded)] { loaded(load(library)); });
}

bool loaded(std::string_view library)
{
    return shelf().libraries.count(library) > 0;
}

bool has(std::string_view symbol)
{
    return shelf().symbols.count(std::string(symbol)) > 0;
}

void fill(Clip& clip, std::string_view symbol)
{
    const auto found = shelf().symbols.find(std::string(symbol));
    if (found != shelf().symbols.end())
        return found->second->fill(clip);
    report("there is no art symbol " + std::string(symbol));
    clip.standsIn = true;
}

Ref<Clip> make(std::string_view symbol)
{
    const Ref<Clip> clip = ::make<Clip>();
    fill(*clip, symbol);
    return clip;
}

Ref<Clip> find(std::string_view symbol)
{
    return has(symbol) ? make(symbol) : nullptr;
}

namespace {

std::string pictureFile(std::string_view sheet, std::string_view picture)
{
    if (!files::plainName(picture))
        return {};
    for (const char* ending : {".svg", ".png", ".jpg"})
        if (const std::string path = folderOf(sheet) + "/" + std::string(picture) + ending; files::exists(path))
            return path;
    return {};
}

// The drawings of a file, each as large as the file says.
std::vector<Layer> drawnPicture(const std::string& svg)
{
    const SvgElement root = readSvg(svg);
    const double width = text::toNumber(root["width"]), height = text::toNumber(root["height"]);
    if (!(width > 0 && height > 0))
        throw std::runtime_error("it has no size");
    FigureReader figures(root, sharedDefinitions());
    std::vector<Layer> layers;
    for (auto first = root.children.begin(), end = first; first != root.children.end(); first = end) {
        const std::string& label = (*first)["inkscape:label"];
        end = std::find_if(first, root.children.end(), [&](const SvgElement& one) { return one["inkscape:label"] != label; });
        if (Figure figure = figures.read({first, end}); !figure.reach.empty())
            layers.push_back({label, ::make<Ink>(std::move(figure), Rect {0, 0, width, height})});
    }
    return layers;
}

// A new one takes the place of the one that was not asked for the longest. That stays on the screen, if it is there.
DrawnPicture& placeIn(Sheet& sheet, const std::string& path)
{
    if (sheet.size() >= mostPictures && !sheet.contains(path))
        sheet.erase(std::ranges::min_element(sheet, {}, [](const auto& one) { return one.second.lastAsked; }));
    const std::size_t now = ++shelf().picturesAsked;
    DrawnPicture& picture = sheet.try_emplace(path, DrawnPicture {.firstAsked = now}).first->second;
    picture.lastAsked = now;
    return picture;
}

}

bool hasPicture(std::string_view sheet, std::string_view picture)
{
    return !pictureFile(sheet, picture).empty();
}

Ref<DisplayObject> picture(std::string_view sheet, std::string_view picture)
{
    const std::string path = pictureFile(sheet, picture);
    if (path.empty())
        return nullptr;
    if (path.ends_with(".svg")) {
        std::vector<Layer>& layers = placeIn(shelf().sheets[std::string(sheet)], path).layers;
        if (layers.empty() && !withFile(path, [&](const std::string& svg) { layers = drawnPicture(svg); }))
            return nullptr;
        const Ref<Clip> clip = ::make<Clip>();
        for (const Layer& layer : layers)
            clip->add(::make<Drawing>(layer.ink))->name = layer.name;
        return clip;
    }
    Ref<Pixels> pixels = shelf().pictures[path].lock();
    if (!pixels)
        pixels = Pixels::decode(files::read(path).value_or(""));
    if (!pixels) {
        report("the picture " + path + " cannot be read");
        return nullptr;
    }
    shelf().pictures[path] = pixels;
    return ::make<Bitmap>(pixelCache::used(pixels));
}

std::vector<std::string> symbols()
{
    std::vector<std::string> names;
    for (const auto& [name, symbol] : shelf().symbols)
        names.push_back(name);
    std::sort(names.begin(), names.end());
    return names;
}

}

Clip::Clip(std::string_view symbol)
{
    art::fill(*this, symbol);
}

PassingPictures::PassingPictures()
    : readBefore_(shelf().picturesAsked)
{
}

PassingPictures::~PassingPictures()
{
    for (auto& [name, sheet] : shelf().sheets)
        std::erase_if(sheet, [this](const auto& picture) { return picture.second.firstAsked > readBefore_; });
}
