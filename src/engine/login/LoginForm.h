#pragma once

#include "display/TextField.h"
#include "platform/Loop.h"

#include <string>
#include <vector>

class Container;

// The rows of a pane of the login screen that take text. A touch anywhere on a row begins to type there, and the row lights
// up; enter leads from row to row, and from the last one on as the pane's main button does. The tabulator goes round the rows.
class LoginForm {
public:
    LoginForm(const Ref<Container>& pane, const std::vector<std::string>& passwords, Task enter);
    LoginForm(const LoginForm&) = delete;

    Ref<TextField> operator[](std::string_view name) const;
    std::string text(std::string_view name) const; // without white space before it
    void clear() const;

private:
    void take(const Ref<Container>& row);
    void next(std::size_t place);

    std::vector<Ref<TextField>> fields_;
    const Task enter_;
};
