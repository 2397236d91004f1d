#pragma once

#include "framework/BaseMediator.h"

namespace hub {

// The server's messages that the hub registers, each with the handler that hears it. The hub starts before every feature, so
// a push that a feature registers under the same name stays here.
class MessageTypes {
public:
    struct Row {
        template <class M, class... Parameters>
        Row(int type, const char* notification, void (M::*handler)(Parameters...))
            : type(type)
            , notification(notification)
            , connect(hearing(notification, handler))
        {
        }
        const int type;
        const char* const notification;
        const std::function<void(BaseMediator&)> connect; // does nothing for the mediator of other handlers
    };
    static const std::vector<Row>& all();
    static void connect(BaseMediator& mediator); // from now on it hears the messages that name its handlers

private:
    template <class M, class... Parameters>
    static std::function<void(BaseMediator&)> hearing(const char* notification, void (M::*handler)(Parameters...))
    {
        return [=](BaseMediator& mediator) {
            if (auto* const its = dynamic_cast<M*>(&mediator))
                its->on(notification, handler);
        };
    }
};

}
