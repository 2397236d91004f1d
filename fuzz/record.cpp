// Whatever the bytes are: a record reads them or says why not, and what it read it can write and read again.
// The first byte chooses the record.
#include "records/auctions.h"
#include "records/cards.h"
#include "records/catalogue.h"
#include "records/load.h"

#include <cstdlib>

namespace {

template <class T>
void tryRecord(std::string_view bytes)
{
    Ref<T> record;
    try {
        record = readRecord<T>(bytes);
    } catch (const RecordError&) {
        return;
    }
    std::string written, again;
    record->writeExternal(written);
    readRecord<T>(written)->writeExternal(again);
    if (written != again)
        std::abort();
}

constexpr void (*records[])(std::string_view) = {tryRecord<LoadInfoList>, tryRecord<PlayerList>, tryRecord<TeamPlayerList>,
    tryRecord<PropsList>, tryRecord<TeamPlayerCollectData>, tryRecord<BidPropsMain>, tryRecord<FriendLineDataList>};

}

extern "C" int LLVMFuzzerTestOneInput(const std::uint8_t* data, std::size_t size)
{
    if (size > 0)
        records[data[0] % std::size(records)]({reinterpret_cast<const char*>(data) + 1, size - 1});
    return 0;
}
