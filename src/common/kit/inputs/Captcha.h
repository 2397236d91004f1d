#pragma once

#include "display/Container.h"

// A check code to be typed off: digits, letters or a sum to work out. Another code needs another one. It is small and dark:
// its owner gives it a light ground and its size.
class Captcha final : public Container {
public:
    // The kinds are "number", "character" and "math"; any other gives digits.
    explicit Captcha(std::string_view kind = "number", unsigned length = 5, bool noise = true, unsigned size = 18);

    const std::string& captcha() const { return answer_; } // letters in lower case

private:
    void addCode(std::string_view alphabet, unsigned length, bool colorful);
    void addSum();
    void addText(const std::string& piece, double x, unsigned color);
    void addNoise();

    const Ref<Container> texts_;
    const unsigned size_;
    std::string answer_;
};
