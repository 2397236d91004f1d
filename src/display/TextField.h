#pragma once

#include "display/DisplayObject.h"

#include <functional>
#include <memory>
#include <string>

// How text looks. A format can serve many fields.
struct TextFormat final : public Counted {
    std::string font; // every name of the game means the one font that the client carries
    double size = 24;
    unsigned color = 0xffffff;
    bool bold = false;
    bool underline = false;
    double leading = 0; // between lines
    double letterSpacing = 0;
    std::string align = "left"; // "left", "center", "right"

    Ref<TextFormat> copy() const { return make<TextFormat>(*this); }
};

// Shows text, plain or with markup, and takes it from the keyboard when it is an input field.
//
// Markup: <font color='#ffcc00' size='20' face='…'>, <b>, <u>, <br/>, <p align='center'> (the first one counts for the whole
// field), <a href='event:…'>, nested as needed, and the entities &amp; &lt; &gt; &quot; &#39; &nbsp;. What is no markup is
// shown as it stands. Text from outside goes through text::escaped first.
class TextField final : public DisplayObject {
public:
    TextField();
    ~TextField() override;

    // --- Content ---
    std::string text() const; // as a person reads it; pictures read as their code
    void text(std::string_view plain);
    void html(std::string_view markup);
    std::string html() const;
    // The same in a box of a fixed size: what is too long gets smaller letters, and at the smallest ends in "…". The next
    // text starts at the full size again.
    void fit(std::string_view plain);
    void fitHtml(const std::string& markup);
    void appendHtml(std::string_view markup);
    void replace(int from, int to, std::string_view plain); // characters from (included) to (not included)
    bool hasLinks() const;
    int length() const; // characters

    // --- Look ---
    // What text without markup of its own looks like, also the text that is there.
    const Ref<TextFormat>& format() const;
    void format(Ref<TextFormat> format);
    // The look of a stretch of the text that is there.
    void formatPart(const TextFormat& format, int from, int to);

    // --- Size ---
    // width and height set the box. Text is laid out in it, and what does not fit is not shown.
    void width(double width) override;
    void height(double height) override;
    using DisplayObject::height;
    using DisplayObject::width;
    bool wraps() const;
    void wraps(bool wraps); // breaks lines at the box's width
    void multiline(bool several); // an input field takes line breaks
    // The box follows the text from this side ("left", "center", "right"); "none": the box stays.
    void autoSize(std::string_view side);
    double textWidth() const;
    double textHeight() const;
    int lines() const;
    Rect place(int character) const; // its box in the field's own coordinates; empty when it is not shown
    using DisplayObject::place;
    int characterAt(Point own) const; // -1: none
    int lineOf(int character) const;
    void scrollLine(int line); // the first that shows, from 0

    // --- Input ---
    void input(bool takesText);
    bool input() const;
    void maxCharacters(int most); // 0: no limit
    void allowed(std::string_view characters); // as in "0-9a-z"; empty: all
    void masked(bool password);
    bool masked() const;
    int caret() const;
    void select(int from, int to); // the caret stands at to
    std::pair<int, int> selection() const;
    bool focused() const;

    // --- Pictures in a line ---
    // A code of the text is shown as a picture as soon as it is complete; the picture is one character for the caret, and
    // text() gives its code back. The maker gives none for a code that it has no picture for.
    using PictureMaker = std::function<Ref<DisplayObject>(const std::string& code)>;
    void pictures(std::vector<std::string> codes, PictureMaker maker);

    // What the keyboard does. Called by the stage for the field with the focus.
    void typed(const std::string& text);
    void focusMoved(); // to it or from it: the caret comes or goes at once
    void composing(const std::string& text, int caret);
    void key(const std::string& key, bool shift, bool control);
    // What a finger does on it: press and move set the caret, a click follows a link.
    void fingered(events::Type type, Point own);

protected:
    Rect measure() const override;
    void paint(Canvas& canvas) override;
    bool takesPointer() const override; // input fields and links
    bool wantsTicks() const override; // the caret blinks
    void ticked() override;

private:
    struct Works;
    void relayout();
    void squeeze(const std::function<void(double size)>& showAt);
    void lower(double by); // until the next text
    void enter(std::u32string_view text);
    int caretAt(Point own) const;
    std::unique_ptr<Works> works_;
};
