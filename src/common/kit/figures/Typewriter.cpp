/*
 * Types a text by a timer that writes the field anew with one more letter at each tick. type reads
 * the markup into runs, firstLetters cuts these to length, and they are written back as markup, so
 * no tag is ever cut.
 */
#include "common/kit/figures/Typewriter.h"

#include "display/Markup.h"

namespace {

std::vector<TextRun> firstLetters(const std::vector<TextRun>& runs, std::size_t count)
{
    std::vector<TextRun> first;
    for (auto run = runs.begin(); run != runs.end() && count > 0; ++run) {
        // substr ends with the run: runs of 3 and 5 letters with a count of 4 give 3, then 1.
        first.push_back({run->text.substr(0, count), run->format, run->link});
        count -= first.back().text.size();
    }
    return first;
}

}

void Typewriter::type(const Ref<TextField>& field, const std::string& html, double millisecondsALetter, Task then)
{
    stop();
    field->text("");
    field->deaf = true;
    const std::vector<TextRun> runs = readMarkup(html, *field->format());
    std::size_t letters = 0;
    for (const TextRun& run : runs)
        letters += run.text.size();
    if (letters == 0)
        return then ? then() : void();

    // Shared, since the callback is not mutable and could not change a plain copy.
    const auto typed = std::make_shared<std::size_t>(0);
    timer_ = every(millisecondsALetter, field.get(), [this, field = field.get(), runs, letters, typed, then] {
        if (!field->stage())
            return stop();
        field->html(writeMarkup(firstLetters(runs, ++*typed), *field->format()));
        if (*typed < letters)
            return;
        // Copied first, as stop may destroy this callback with what it holds. Stopping before the
        // call lets next type a new text without having it cancelled.
        const Task next = then;
        stop();
        if (next)
            next();
    });
}

void Typewriter::stop()
{
    cancel(std::exchange(timer_, 0));
}
