#include "common/kit/cards/PlayerPromptBox.h"

#include "platform/Text.h"

PlayerPromptBox::PlayerPromptBox()
    : sp(make<SelectPane>())
{
    insert(sp, 0);
    sp->hideUI(true);
    sp->ui = u;
    sp->selectedCall = [this] { text(sp->val().text()); };
    txt_->on(events::change, this, [this](Event& typed) {
        if (!getDataFun)
            return;
        typed.stop();
        propose();
    });
}

void PlayerPromptBox::propose()
{
    Value names = Value::emptyTable();
    const List<Ref<PlayerData>> matching = getDataFun(text());
    for (std::size_t i = 0; i < matching.size() && i < maxLine; ++i)
        names.set(matching[i]->shortName, ::text::escaped(matching[i]->shortName));
    sp->hide();
    sp->setData(names);
    sp->showParent = parent(); // above what stands beside the box
    sp->show();
}
