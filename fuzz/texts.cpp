// Lists, prizes, dates and replies that come packed into a text: any text can be read, and what it claims stays small.
// The first byte chooses who reads it.
#include "common/kit/figures/Prize.h"
#include "common/stores/Listing.h"
#include "common/stores/MissionConfig.h"
#include "common/util/ObjUtil.h"
#include "engine/channels/xmlText.h"
#include "modules/act/eventParts.h"
#include "modules/draft/DraftRules.h"
#include "modules/main/SignMonth.h"
#include "modules/swap/Deal.h"
#include "platform/Text.h"

#include <cstdint>

namespace {

void expect(bool holds)
{
    if (!holds)
        __builtin_trap();
}

void readCharacters(const std::string& said)
{
    const std::string clean = text::ofCharacters(text::characters(said));
    const int length = text::length(said);
    expect(length == text::length(clean) && length == text::length(text::part(clean, 0, 3)) + text::length(text::part(clean, 3)));
    expect(text::ofCharacters(text::characters(clean)) == clean);
    text::lower(said);
    ObjUtil::getStrLen(said);
    ObjUtil::filterChatWord(said);
}

void readNumbers(const std::string& said)
{
    expect(text::integers(said).size() <= said.size());
    text::ofNumber(text::toNumber(said));
    text::fixed(text::toNumber(said), 2);
    ObjUtil::toNumber(ObjUtil::toInt64(said));
}

void readPrizes(const std::string& said)
{
    expect(Prize::listed(Prize::item, said).size() + Prize::coded(said).size() <= 2 * said.size() + 2);
}

void readMonth(const std::string& said)
{
    DefaultData reply;
    reply.val = reply.gamedatetime = said;
    if (const auto month = hub::SignMonth::of(reply)) {
        expect(month->length >= 28 && month->length <= 31);
        for (int cell = 0; cell < 42; ++cell)
            month->isSigned(month->dayInCell(cell));
        month->signedDays();
    }
}

void readMission(const std::string& said)
{
    const MissionConfig mission(1, 1, "", said, said, said, "");
    mission.minGrade();
    mission.forBeginners();
    mission.items();
    MissionConfig::eval(said);
}

void readXml(const std::string& said)
{
    try {
        xmlText(said, "sign");
    } catch (const std::runtime_error&) {
    }
}

constexpr void (*readers[])(const std::string&) = {readCharacters, readNumbers, readPrizes, readMonth, readMission, readXml,
    [](const std::string& said) { Listings(said).has(7); },
    [](const std::string& said) { draft::Allowance::of(said).entry(false); },
    [](const std::string& said) { expect(act::ranksIn(said, 10).size() <= 10); },
    [](const std::string& said) { swapping::offerText(swapping::readOffer(said)); }};

}

extern "C" int LLVMFuzzerTestOneInput(const std::uint8_t* data, std::size_t size)
{
    if (size > 0)
        readers[data[0] % std::size(readers)](std::string(reinterpret_cast<const char*>(data) + 1, size - 1));
    return 0;
}
