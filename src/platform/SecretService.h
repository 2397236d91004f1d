#pragma once

#include "platform/Passwords.h"

// The vault of a Linux desktop: whichever keyring speaks for the Secret Service of the session.
Vault secretService();
