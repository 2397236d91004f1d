#include "modules/rookie/AskForm.h"

#include "common/util/ObjUtil.h"
#include "platform/Text.h"

namespace rookie {

AskForm::AskForm(const std::string& question, Task right)
    : SecretaryBox("Rookie_AskForm")
    , right_(std::move(right))
{
    name = "askForm";
    std::vector<std::string> fields = text::split(question, "|");
    fields.resize(5);
    say("askTxt", fields[1]);
    addRow("answer1", "A", fields[2], [this] {
        if (const Task act = std::exchange(right_, {}))
            act();
    });
    addRow("answer2", "B", fields[3], [this] { write("errorTxt", w("error")); });
    write("giveTxt", fields[4]);
}

void AskForm::addRow(const char* place, const char* letter, const std::string& answer, Task chosen)
{
    const Ref<View> row = make<View>("Rookie_AskRow");
    row->name = "askRow";
    row->write("letter", letter);
    row->write("txt", answer);
    ObjUtil::setButton(row);
    ObjUtil::lightUnderPointer(*row, *row->part("open"));
    row->on(events::click, std::move(chosen));
    put(place, row);
}

}
