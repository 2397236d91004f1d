#pragma once

#include "common/stores/Talent.h"

// What it takes to learn a talent, as the last Talent::checkTalent has marked it.
namespace talent {

struct Tree {
    const char* name; // keys of the words
    const char* shortName;
    const char* layout;
};
const Tree& treeOf(int number);

int levelOf(const TalentConfig& talent);
bool fundsSuffice(const TalentConfig& talent);
bool tierIsOpen(const TalentConfig& talent);
// The error code of the first thing that stands against its next level; empty when nothing does.
std::string obstacleTo(const TalentConfig& talent);

}
