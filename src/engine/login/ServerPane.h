#pragma once

#include "common/kit/inputs/SelectPane.h"

class LoginBack;

// The game servers on the login screen: a strip with the chosen one, and the pane with all of them. The account server is
// asked for the list again and again until it has come, and whenever the manager wishes.
class ServerPane final {
public:
    explicit ServerPane(LoginBack& screen);
    ~ServerPane();
    ServerPane(const ServerPane&) = delete;

    void getShard(); // nothing when the list is there
    void refresh(); // asks for a newer one
    Task onList; // a list has come
    void wire(); // the buttons work from now on

    // --- The server to play on ---
    bool checkServers() const; // says why it is none
    void initServer(); // where the account in hand was last; without one where the guest was, or the last of the list
    void setSers(); // finds the servers of the account in hand, and takes the one it was on last
    void choose(const std::string& id); // nothing when the list lacks it
    Task onMyServer; // the manager chose among those of the account in hand

    void showSers();
    void hideSers();

private:
    void listCame(const List<Value>& list);
    void listMissing();
    void tell(const std::string& what, bool retry);
    void addRow(const Value& entry);
    void light(const Ref<DisplayObject>& row);
    void setServer(const Value& entry);
    Value serverOf(const std::string& id) const; // none when the list lacks it

    LoginBack& screen_;
    const Ref<Clip> strip_, pane_;
    const Ref<DisplayObject> highlight_; // of the row under the pointer
    const Ref<Container> rows_;
    const Ref<TouchScrollPane> scroll_;
    const Ref<SelectPane> mySers_;

    List<Value> sers_;
    Value currentSer_;
    bool hasShard_ = false;
    bool unanswered_ = false; // until then the list is only on its way
    int sCount_; // requests that still follow by themselves
    TimerId next_ = 0;
};
