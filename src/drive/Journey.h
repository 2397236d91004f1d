#pragma once

#include "drive/Album.h"
#include "drive/Script.h"
#include "engine/Start.h"
#include "platform/Signal.h"

#include <filesystem>

class PracticeServer;

// A script that plays the whole client, from its start on. Beside the commands of Script:
//
//     club LEVEL [ACCOUNT]         logs in with a ready club of that level and waits for the home screen
//     login [ACCOUNT]              logs in anew, as the last one or another; an account without a club gets to found one
//     knock                        the same from the login screen, without waiting for what comes of it
//     restart [SETTING=VALUE]…     ends the client and starts it again on the same device, up to the login screen
//     wide                         the same on the tall phone, 1136 wide; as the first line it costs nothing
//     open MODULE [JSON]           "showModule" with that name and body, and waits until all is still
//     tell MODULE NOTE [TYPE] [JSON]   any other notification
//     server WORDS…                an order to the practice server; `server help` lists them
//     let NAME WORDS…              the same; in later lines $NAME stands for its answer
//     set NAME TEXT                $NAME stands for this text
//     for NAME FIRST LAST LINE     the line once for each of these numbers, which $NAME stands for
//     sent TYPE [KEY=VALUE]…       such a request went out: sent FIREPLAYER playerId=12, not sent 19 msg="a b".
//                                  Each request holds for one such line.
//     sent                         prints the requests that no line has asked for; `forget` does it silently
//     reported TEXT                a report that holds this text is expected
//     follow FILE                  the lines of another script, found from this one's folder
//     guided                       taps where the guide's hand points
//     guided STEP                  does all that the guide asks, until it shows that step or rests; it fails when it is stuck
//     album FOLDER                 from here on a picture of every new screen goes there, see Album.h
//     roam STEPS SEED [LINE]       uses the game at random, see Roam.h and Witness.h. From the city the line leads it back
//                                  into one room, and should wait for nothing: tell Main showModule League
//
// Of another server, `login` is what works: the account has to be there, with the password "secret".
//
// A journey fails at a report that it did not expect, when the practice server was asked what it does not know, and when an
// open module was told what it does not hear.
class Journey final : public Script {
public:
    // Without a practice server the settings name another one.
    Journey(Start start, PracticeServer* server, std::ostream& out);
    ~Journey() override;

    // Throws Failed, with the file and the line.
    void play(std::istream& script, const std::filesystem::path& file);
    void expectNoTrouble();

private:
    struct Request {
        int service;
        Value parameters;
    };
    void begin(const Line& line) override;
    void restart();
    std::string withAnswers(std::string line) const;
    PracticeServer& server() const;
    void club(const Line& line);
    void knock();
    void logIn();
    void tell(const Line& line);
    void sent(const Line& line);
    void reported(const Line& line);
    void follow(const Line& line);
    void followGuide(int step);
    void repeat(const Line& line);
    void roam(const Line& line);

    Start start_;
    PracticeServer* const server_;
    std::optional<Client> client_;
    std::optional<Album> album_;
    std::string account_ = "wang";
    std::filesystem::path folder_; // of the script that is being played
    std::map<std::string, std::string, std::greater<>> answers_; // a longer name before its beginning
    std::vector<Request> requests_;
    std::vector<std::string> reports_;
    Listening sending_, unheard_;
};
