#pragma once

#include "framework/BaseMediator.h"

class Module;

// Base of every module's mediator. It hears the notifications of its module, and the server's messages by type:
//
//     hears(Service::FIREPLAYER, "firePlayer");
//     on("firePlayer", &CourtMediator::respondToFirePlayer);
class Mediator : public BaseMediator {
public:
    Mediator(std::string name, Ref<DisplayObject> view, std::string module);

    const std::string moduleName;
    Value langObject; // the module's texts; none when the language file lacks them

    // A text with its placeholders {1}, {2} … filled.
    template <class... Arguments>
    std::string w(std::string_view key, const Arguments&... arguments) const
    {
        return filled(key, {Value(arguments)...});
    }
    Value wo(std::string_view key) const; // as it stands in the file: a table, a list or a text

    // Closes the module. Mediators with scenes of their own take them apart first.
    virtual void beRemove(const std::string& flag = "0", std::function<void(Ref<Module>)> callback = {});
    void respondToBeRemove(Value flag);

protected:
    void hears(int messageType, const std::string& notification) const;

private:
    std::string filled(std::string_view key, std::initializer_list<Value> arguments) const;
};
