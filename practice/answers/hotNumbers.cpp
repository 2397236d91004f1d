#include "practice/HotNumbers.h"

#include "practice/World.h"

namespace practice {

namespace {

Reply hotNumbers(Guest& guest, const Value&)
{
    List<Value> numbers;
    OnHotNumbers::run(guest.club, numbers);
    return {"HotNumDataList", {{"hotList", numbers}}};
}

const Answers answers = {{Service::LEFTHOTNUM, hotNumbers}};

}
}
