#pragma once

#include "platform/Value.h"

#include <optional>
#include <string>
#include <vector>

// The application's own files, which it only reads, and the device's storage, which is this client's alone.
namespace files {

// Where the two lie. Set once at the start; the storage folder is made when it is missing, for this user alone.
void setFolders(const std::string& application, const std::string& storage);
std::string application(std::string_view name); // a leading "/" also means the application's folder
std::string storage(std::string_view name);

bool exists(const std::string& path);
std::optional<std::string> read(const std::string& path); // none, with a report, when it can't be read
// Written aside and renamed: the file holds the old content or the new, never a part.
bool write(const std::string& path, std::string_view content);
bool makeFolder(const std::string& path); // also true when it is there
bool remove(const std::string& path);
std::vector<std::string> list(const std::string& folder); // names, sorted

// A name from outside that names a file in a folder and nothing else: letters, digits, ".", "-", "_", not starting with ".".
bool plainName(std::string_view name);

}
