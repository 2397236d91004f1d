#pragma once

#include <string>

// Takes the language and configuration file, all.js, into Global and the tables made from it. Throws when it is no such
// file, and changes nothing then.
void readLanguage(const std::string& file);
