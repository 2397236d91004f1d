#pragma once

#include "common/base/Words.h"
#include "display/Clip.h"
#include "display/TextField.h"
#include "platform/Loop.h"

class GeneralBtn;

// Base of every screen, window and row: the art says where things stand, and this fills them in. A part is named by its
// label, or by a path of labels: "card/name".
class View : public Clip {
public:
    static constexpr double artWidth = 960;

    View() = default;
    // Without a symbol it starts empty.
    explicit View(std::string_view symbol, Words words = {});

    const Words w;

    template <class T = DisplayObject>
    Ref<T> part(std::string_view path) const
    {
        const std::size_t slash = path.rfind('/');
        return slash == path.npos ? child<T>(path)
                                  : part<Container>(path.substr(0, slash))->template child<T>(path.substr(slash + 1));
    }

    void centre(); // art of 960 stands in the middle of the tall phone too
    void fillScreen(const std::string& background); // the same, on a picture of the sheet "back"

    // What is too long for the field's box gets smaller letters.
    void write(std::string_view field, const Value& text);
    void writeHtml(std::string_view field, const std::string& html);

    // A text button in the middle of a guide. It takes the guide's place and name, and acts on the press.
    Ref<GeneralBtn> addButton(
        std::string_view guide, const std::string& caption, Task act, std::string_view art = "Source_GeneralBtn");
    // The quiet button that opens the window of rules. The window goes when the button does.
    Ref<GeneralBtn> addRules(std::string_view guide, const std::string& caption, const std::string& html);
    // A drawn part as a button: its part "face", if it has one, sinks under the finger.
    Ref<Clip> onTap(std::string_view button, Task act);
    // In the middle of a guide and no larger than it, in place of what was put there before. None only empties the place.
    void put(std::string_view guide, const Ref<DisplayObject>& object);
    // While a list is empty, the note that says so stands in the middle of the guide.
    void sayEmpty(std::string_view guide, bool empty, const std::string& text);

private:
    std::map<std::string, Weak<DisplayObject>, std::less<>> put_;
};
