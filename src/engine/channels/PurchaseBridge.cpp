/*
 * Sorts the texts of the purchase extension into device reports and command answers for the
 * derived channel.
 */
#include "engine/channels/PurchaseBridge.h"

#include "engine/PadTest.h"
#include "platform/Json.h"

void PurchaseBridge::status(const std::string& code, const std::string& text)
{
    if (code == InAppPurchase::ANSWER)
        answer(text);
}

// "<id>", "MAC:address;" or "command?JSON"
void PurchaseBridge::answer(const std::string& text)
{
    if (text.starts_with("<"))
        return device(text.substr(1, text.size() - 2), PadTest::sysMac);
    // "MAC:00-11;" has ten characters, so five are taken from the fifth on: "00-11". Texts too
    // short to hold an address give an empty one.
    if (text.starts_with("MAC"))
        return device(PadTest::sysDeviceID, text.size() > 5 ? text.substr(4, text.size() - 5) : "");
    const std::size_t mark = text.find('?');
    answer(text.substr(0, mark), mark == text.npos ? Value() : json::read(text.substr(mark + 1)));
}

void PurchaseBridge::device(const std::string& id, const std::string& mac)
{
    PadTest::sysDeviceID = id;
    PadTest::sysMac = mac;
    // The two arrive in separate messages, so this waits for both.
    if (id.size() > 2 && mac.size() > 2)
        PadTest::setDeviceInfovar(id, mac);
}
