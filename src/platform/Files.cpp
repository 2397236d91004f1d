#include "platform/Files.h"

#include "platform/Loop.h"

#include <fcntl.h>
#include <sys/stat.h>
#include <unistd.h>

#include <algorithm>
#include <cerrno>
#include <cstring>
#include <filesystem>

namespace {

std::string applicationFolder = ".";
std::string storageFolder = ".";

std::string inside(const std::string& folder, std::string_view name)
{
    while (name.starts_with('/'))
        name.remove_prefix(1);
    return folder + "/" + std::string(name);
}

}

namespace files {

void setFolders(const std::string& application, const std::string& storage)
{
    applicationFolder = application;
    storageFolder = storage;
    if (exists(storage))
        return;
    std::error_code problem;
    std::filesystem::create_directories(storage, problem);
    if (problem)
        report("the storage folder " + storage + " cannot be made: " + problem.message());
    else
        ::chmod(storage.c_str(), 0700);
}

std::string application(std::string_view name)
{
    return inside(applicationFolder, name);
}

std::string storage(std::string_view name)
{
    return inside(storageFolder, name);
}

bool exists(const std::string& path)
{
    return ::access(path.c_str(), F_OK) == 0;
}

std::optional<std::string> read(const std::string& path)
{
    const int file = ::open(path.c_str(), O_RDONLY | O_CLOEXEC);
    std::string content;
    bool good = file >= 0;
    char piece[65536];
    for (ssize_t got = 1; good && got > 0;) {
        got = ::read(file, piece, sizeof piece);
        good = got >= 0;
        if (got > 0)
            content.append(piece, static_cast<std::size_t>(got));
    }
    const int problem = errno;
    if (file >= 0)
        ::close(file);
    if (good)
        return content;
    report(path + " cannot be read: " + std::strerror(problem));
    return std::nullopt;
}

bool write(const std::string& path, std::string_view content)
{
    const std::string aside = path + ".new";
    const int file = ::open(aside.c_str(), O_WRONLY | O_CREAT | O_TRUNC | O_CLOEXEC, 0600);
    bool good = file >= 0;
    while (good && !content.empty()) {
        const ssize_t wrote = ::write(file, content.data(), content.size());
        good = wrote > 0;
        if (good)
            content.remove_prefix(static_cast<std::size_t>(wrote));
    }
    good = good && ::fsync(file) == 0;
    int problem = errno;
    if (file >= 0)
        ::close(file);
    if (good && ::rename(aside.c_str(), path.c_str()) != 0) {
        good = false;
        problem = errno;
    }
    if (!good) {
        report(path + " cannot be written: " + std::strerror(problem));
        ::unlink(aside.c_str());
    }
    return good;
}

bool makeFolder(const std::string& path)
{
    return ::mkdir(path.c_str(), 0700) == 0 || errno == EEXIST;
}

bool remove(const std::string& path)
{
    return ::unlink(path.c_str()) == 0;
}

std::vector<std::string> list(const std::string& folder)
{
    std::vector<std::string> names;
    std::error_code problem;
    for (const auto& entry : std::filesystem::directory_iterator(folder, problem))
        names.push_back(entry.path().filename().string());
    std::sort(names.begin(), names.end());
    return names;
}

bool plainName(std::string_view name)
{
    return !name.empty() && name.size() < 200 && name[0] != '.' && std::all_of(name.begin(), name.end(), [](char c) {
        return (c >= 'a' && c <= 'z') || (c >= 'A' && c <= 'Z') || (c >= '0' && c <= '9') || c == '.' || c == '-' || c == '_';
    });
}

}
