#pragma once

#include <gtest/gtest.h>

#include <filesystem>
#include <fstream>
#include <string>

// A folder that belongs to one test and goes with it. Tests run side by side, so no two may use the same.
class Folder {
public:
    Folder()
    {
        std::string name = testing::TempDir() + "testXXXXXX";
        path = ::mkdtemp(name.data());
    }
    ~Folder() { std::filesystem::remove_all(path); }
    Folder(const Folder&) = delete;
    Folder& operator=(const Folder&) = delete;

    void write(const std::string& file, const std::string& content) const
    {
        const std::filesystem::path whole = path + "/" + file;
        std::filesystem::create_directories(whole.parent_path());
        std::ofstream(whole, std::ios::binary) << content;
    }

    std::string path;
};
