#pragma once

#include "records/league.h"

#include <string>

namespace league {

// What is wrong with what the manager typed, in his words; empty: nothing.
std::string foundingProblem(const std::string& name, const std::string& declaration);
std::string renamingProblem(const std::string& name, const std::string& present);
std::string donationProblem(const std::string& amount, int salaries);

std::string postName(int post); // empty for one that there is not

enum SortType { byPost, gradeUp, gradeDown, pointsUp, pointsDown, givenUp, givenDown };
void sortMembers(const List<Ref<LeagerTeamData>>& members, SortType sortType);
}
