#include "common/stores/MissionConfig.h"

#include "common/Global.h"
#include "platform/Text.h"
#include "records/club.h"
#include "records/missions.h"

#include <cmath>
#include <regex>

namespace {

std::map<std::string, std::string, std::less<>> configAward(const std::string& award)
{
    std::map<std::string, std::string, std::less<>> config;
    for (const std::string& part : text::split(award, ","))
        if (const std::vector<std::string> pair = text::split(part, "="); pair.size() > 1)
            config[pair[0]] = pair[1];
    return config;
}

std::string replacedEach(const std::string& text, const std::regex& pattern, std::string (*by)(const std::smatch&))
{
    std::string result;
    auto rest = text.begin();
    for (std::sregex_iterator match(text.begin(), text.end(), pattern), end; match != end; ++match) {
        result.append(rest, (*match)[0].first).append(by(*match));
        rest = (*match)[0].second;
    }
    return result.append(rest, text.end());
}

std::string calculated(const std::smatch& operation)
{
    const double a = text::toNumber(operation.str(1)), b = text::toNumber(operation.str(3));
    switch (operation.str(2)[0]) {
    case '*':
        return text::ofNumber(a * b);
    case '/':
        return text::ofNumber(a / b);
    case '+':
        return text::ofNumber(a + b);
    default:
        return text::ofNumber(a - b);
    }
}

// What stands between two parentheses.
std::string valueOf(const std::smatch& group)
{
    static const std::regex products("([0-9.]+)([*/])([0-9.]+)"), sums("([0-9.]+)([+-])([0-9.]+)");
    std::string text = group.str(1);
    for (const std::regex* operations : {&products, &sums})
        while (std::regex_search(text, *operations))
            text = replacedEach(text, *operations, calculated);
    return text;
}

}

MissionConfig::MissionConfig(int type, int missionId, std::string missionName, std::string require, std::string award,
    std::string target, std::string info, std::string moreAward, int moduleId)
    : type(type)
    , missionId(missionId)
    , missionName(std::move(missionName))
    , require(std::move(require))
    , award(std::move(award))
    , target(std::move(target))
    , info(std::move(info))
    , moreAward(std::move(moreAward))
    , moduleId(moduleId)
    , config(configAward(this->award))
{
}

int MissionConfig::minGrade() const
{
    const std::string grade = text::replacedOnce(text::split(require, ",")[0], "grade>=", "");
    return text::toInt(text::toNumber(grade));
}

bool MissionConfig::forBeginners() const
{
    return require.find('|') != std::string::npos;
}

std::optional<std::string> MissionConfig::getValue(std::string_view kind) const
{
    const auto found = config.find(kind);
    if (found == config.end())
        return {};
    if (kind != "moneyRP")
        return found->second;
    const int grade = Global::myTeamInfo ? Global::myTeamInfo->grade : 0;
    return eval(text::replacedOnce(found->second, "grade", std::to_string(grade)));
}

int MissionConfig::amount(std::string_view kind, double rate) const
{
    return text::toInt(std::floor(text::toInt(getValue(kind).value_or("")) * rate + 0.5));
}

std::vector<int> MissionConfig::items() const
{
    std::vector<int> ids;
    if (const std::optional<std::string> joined = getValue("propsid"))
        for (const std::string& id : text::split(*joined, "|"))
            ids.push_back(text::toInt(id));
    return ids;
}

std::string MissionConfig::getTarget(const MissionData& record) const
{
    return text::replacedOnce(target, "#temp", *record.temp);
}

std::string MissionConfig::eval(const std::string& expression)
{
    static const std::regex innermost("\\(([^()]*)\\)");
    std::string text = "(";
    for (const char character : expression)
        if (std::string_view("0123456789.+-*/()").find(character) != std::string_view::npos)
            text += character;
    text += ")";
    while (std::regex_search(text, innermost))
        text = replacedEach(text, innermost, valueOf);
    return text;
}
