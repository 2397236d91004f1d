#include "common/kit/chat/FaceTextField.h"
#include "common/util/ObjUtil.h"
#include "display/Art.h"
#include "display/Markup.h"
#include "modules/chat/ChatLine.h"
#include "modules/friend/FriendProxy.h"
#include "platform/Files.h"

#include <cstdint>

// Whatever a club is called and whatever it says (the input, parted at its first "|"), the line has one link, to that club,
// and letters of one size; a private line has no link. Faces never change what the line reads.
extern "C" int LLVMFuzzerTestOneInput(const std::uint8_t* data, std::size_t size)
{
    static const TextFormat base;
    static const bool faces = (files::setFolders(APPLICATION_FILES, "."), art::load("common"));
    const std::string input(reinterpret_cast<const char*>(data), size);
    ChatData said;
    said.teamId = {9001, 0};
    said.teamName = input.substr(0, input.find('|'));
    said.msg = input.substr(said.teamName.size());

    const std::string line = chat::ChatLine::swapWord(said, 19);
    for (const TextRun& run : readMarkup(line, base))
        if (run.format.size != base.size || (!run.link.empty() && chat::ChatLine::linked(run.link)->teamId != said.teamId))
            __builtin_trap();
    for (const std::string& other : {friends::FriendProxy::toChatString({{"teamName", said.teamName}, {"msg", said.msg}}),
             chat::ChatLine::leagueNotice(input)})
        for (const TextRun& run : readMarkup(other, base))
            if (run.format.size != base.size || !run.link.empty())
                __builtin_trap();

    const Ref<FaceTextField> withFaces = make<FaceTextField>(800);
    withFaces->appendChatText(line);
    const Ref<TextField> plain = make<TextField>();
    plain->html(line);
    if (!faces || withFaces->txtField->text() != plain->text())
        __builtin_trap();
    return 0;
}
