#include "common/kit/windows/BoxQueue.h"

void BoxQueue::ask(Question question, Comes comes)
{
    if (orphaned())
        end();
    if (open_ && comes == Comes::byItself)
        return waiting_.push_back(std::move(question));
    if (open_ && comes == Comes::urgently)
        waiting_.push_front(std::move(*open_));
    else if (open_)
        Loop::post(open_->decline); // in an event of its own: what it asks in turn has to wait
    open(std::move(question));
}

// One that cannot be shown is reported, and the next one has its turn.
void BoxQueue::next()
{
    while (!open_ && waits()) {
        Question first = std::move(waiting_.front());
        waiting_.pop_front();
        if (!first.show.orphaned())
            Loop::event("question", [&] { open(std::move(first)); });
    }
}

bool BoxQueue::withdraw(const Counted& about)
{
    std::erase_if(waiting_, [&](const Question& one) { return one.about == &about; });
    if (!open_ || open_->about != &about)
        return false;
    end();
    return true;
}

// One that cannot be shown is not open, and so holds nobody up.
void BoxQueue::open(Question question)
{
    end();
    question.show();
    askedAt_ = question.askedAt;
    open_ = std::move(question);
}
