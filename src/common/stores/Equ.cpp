#include "common/stores/Equ.h"

#include "platform/Text.h"

ById<Ref<EquConfig>> Equ::list;
List<Ref<EquiData>> Equ::myEquList;

const ById<EquiGradeConfig> Equ::gList = [] {
    ById<EquiGradeConfig> table;
    for (const EquiGradeConfig& step : equiGrades)
        table.set(step.grade, step);
    return table;
}();

List<Ref<EquiData>> Equ::getMyEqu(int type, int playerId, const List<Ref<EquiData>>& from)
{
    List<Ref<EquiData>> worn;
    for (const Ref<EquiData>& article : from) {
        const Ref<EquConfig> config = list[article->equiId];
        if (config) {
            article->type = config->type;
            article->quality = config->quality;
        }
        if (article->playerId == playerId && (type == allTypes || (config && config->type == type)))
            worn.push(article);
    }
    return worn;
}

Ref<EquiData> Equ::getEquById(int id)
{
    return myEquList.find([id](const Ref<EquiData>& article) { return article->id == id; });
}

Ref<EquConfig> Equ::configOf(const EquiData& article)
{
    const Ref<EquConfig> known = list[article.equiId];
    return known ? known : make<EquConfig>(article.equiId, 0, "", 0, 0, "", "", "", "", 0, 0, 0, 0);
}

void Equ::upMyEqu(int id, int playerId)
{
    Ref<EquConfig> config;
    for (const Ref<EquiData>& article : myEquList)
        if (article->id == id) {
            article->playerId = playerId;
            config = list[article->equiId];
        }
    if (!config)
        return;
    for (const Ref<EquiData>& article : getMyEqu(config->type, playerId))
        if (article->id != id)
            article->playerId = bag;
}

void Equ::takeOffEqu(int playerId)
{
    for (const Ref<EquiData>& article : myEquList)
        if (article->playerId == playerId)
            article->playerId = bag;
}

void Equ::delMyEqu(int id)
{
    if (const Ref<EquiData> article = getEquById(id))
        myEquList.remove(article);
}

void Equ::upEquGrade(int id, int grade)
{
    for (const Ref<EquiData>& article : myEquList)
        if (article->id == id)
            article->grade = grade;
}

std::vector<std::string> Equ::getEffect(int equiId)
{
    const Ref<EquConfig> config = list[equiId];
    return config ? text::split(config->config, ";") : std::vector<std::string>();
}

std::string Equ::getColor(int level, int byQuality)
{
    if (byQuality != 0)
        switch (level) {
        case 2:
            return "#1eff00";
        case 3:
            return "#0070dd";
        case 4:
            return "#a335ee";
        case 5:
            return "#ff8000";
        }
    if (level <= 0)
        return "";
    return level <= 3 ? "#1eff00" : level <= 6 ? "#0070dd" : level <= 10 ? "#a335ee" : "#ff8000";
}

List<Ref<EquiData>> Equ::getSellEqu(int money)
{
    List<Ref<EquiData>> sold;
    for (const auto& [id, config] : list) {
        const int price = money == 6 ? config->moneyFP : money == 7 ? config->moneyJF : money == 9 ? config->xz : 0;
        if (price <= 0)
            continue;
        const Ref<EquiData> article = make<EquiData>();
        article->id = -1;
        article->equiId = config->id;
        sold.push(article);
    }
    return sold;
}
