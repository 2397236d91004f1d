#pragma once

#include "display/Clip.h"
#include "platform/Loop.h"

// Lets a part of the login screen's art act as a button: its face, if it has one, sinks under the finger.
Ref<Clip> loginButton(const Ref<Container>& pane, std::string_view name, Task act = {});
