#pragma once

#include "display/TextField.h"

#include <string>
#include <string_view>
#include <vector>

// A stretch of text with one look.
struct TextRun {
    std::u32string text;
    TextFormat format;
    std::string link; // what a tap on it names; empty: none
};

// Reads the markup that text fields show (see TextField). It takes any text: tags that it does not know, that are not
// closed or that close nothing are text or nothing, never an error.
std::vector<TextRun> readMarkup(std::string_view markup, const TextFormat& base);
// The other way round, with tags only where a run differs from the base.
std::string writeMarkup(const std::vector<TextRun>& runs, const TextFormat& base);

// "#rrggbb", "0xrrggbb" or a decimal number.
unsigned colorOf(std::string_view text);
std::string colorText(unsigned color); // "#rrggbb"
