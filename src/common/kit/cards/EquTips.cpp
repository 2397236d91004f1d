#include "common/kit/cards/EquTips.h"

#include "common/Global.h"
#include "common/kit/CommonUIGet.h"
#include "common/stores/Equ.h"
#include "common/stores/Player.h"
#include "common/stores/RookieConst.h"
#include "common/util/ObjUtil.h"
#include "display/Art.h"
#include "display/Stage.h"
#include "platform/Text.h"
#include "records/club.h"

namespace {

std::string coloured(const std::string& text, const std::string& colour)
{
    return colour.empty() ? text::escaped(text) : ObjUtil::swapColor(text::escaped(text), colour);
}

// "pts=+5": what it raises, and by how many percent.
struct Effect {
    explicit Effect(const std::string& text)
        : name(Global::word(text.substr(0, text.find('='))))
        , value(text.find('=') == std::string::npos ? "" : text.substr(text.find('=') + 1))
    {
        std::erase(value, '%');
    }
    std::string name, value;
};

std::vector<Effect> effectsOf(int equiId)
{
    std::vector<Effect> effects;
    for (const std::string& entry : Equ::getEffect(equiId))
        if (!entry.empty())
            effects.emplace_back(entry);
    return effects;
}

std::string percentOf(const Effect& effect, int addVal)
{
    const double value = text::toNumber(effect.value);
    return text::fixed(std::isnan(value) ? 0 : value * addVal / 100, 1);
}

}

Ref<EquTips> EquTips::getInstance(const Ref<EquiData>& equipment, const Ref<DisplayObject>& row)
{
    static const Ref<EquTips> card = make<EquTips>();
    card->init(equipment, row);
    ObjUtil::closeMC(card, "OkBtn", false);
    ObjUtil::closeMC(card, "quickChangeBtn", false);
    return card;
}

EquTips::EquTips()
    : ui(add(art::make("Source_EquTips")))
{
    name = "tips"; // as the guide finds it
    okBtn->name = "OkBtn";
}

void EquTips::init(const Ref<EquiData>& equipment, const Ref<DisplayObject>& row)
{
    if (!equipment)
        return;
    data = equipment;
    equRow = row;
    config = Equ::configOf(*data);
    for (const Ref<DisplayObject>& part : ui->children())
        if (const Ref<TextField> text = part.as<TextField>())
            text->text("");

    const std::string colour = getNameColor(config->quality);
    const std::string quality = std::to_string(config->quality);
    sy = ui->find("nameTxt")->y();
    write("nameTxt", coloured(config->name, colour), 10);
    write("typeTxt", Global::word("EquWord", "equType") + " " + Global::word("equType" + std::to_string(config->type)));
    write("gradeType", Global::word("EquWord", "gradeType") + " " + coloured(Global::word("color" + quality), colour), 11);
    writeEffects(colour);
    writeNeeds();
    const Ref<TextField> info = ui->child<TextField>("infoTxt");
    info->y(sy);
    info->text(config->info);
    info->height(std::ceil(info->textHeight()) + 2);
    sy += info->height();

    ObjUtil::closeMC(Ref<EquTips>(this), "OkBtn", false);
    const Ref<DisplayObject> place = ui->find("comfireBtnTxt");
    if (row) {
        okBtn->init(
            Global::word("Ok"), [this] { rowclick(); }, place->x(), sy + 4);
        add(okBtn);
        sy += okBtn->height();
    }
    sy += place->height() + 4;
    bg->init(ui->width() + gap, sy);
    presses_.remove();
    if (!RookieConst::cardIsGuided()) {
        CommonUIGet::setTipsPos(Ref<EquTips>(this));
        presses_ = Global::stage->on(events::press, this, [this](Event& event) {
            if (!event.target->isInside(this))
                leave();
        });
    }
    Global::main->add(Ref<EquTips>(this));
}

// A line at the running height, which grows by it.
void EquTips::write(const char* name, const std::string& html, double below)
{
    const Ref<TextField> line = ui->child<TextField>(name);
    line->y(sy);
    line->fitHtml(html);
    sy += line->height() + below;
}

void EquTips::writeEffects(const std::string& colour)
{
    const std::vector<Effect> effects = effectsOf(data->equiId);
    constexpr std::pair<const char*, const char*> lines[] {{"shuxing1Txt", "strong1Txt"}, {"shuxing2Txt", "strong2Txt"}};
    const std::size_t count = std::min(effects.size(), std::size(lines));
    write("shuxingTxt", Global::word("EquWord", "shuxing"));
    for (std::size_t i = 0; i < count; ++i)
        write(lines[i].first, coloured(effects[i].name + effects[i].value + "%", colour));
    sy += 10;
    if (data->grade <= 0)
        return;
    const std::string levelColour = Equ::getColor(data->grade);
    write("strongTxt", Global::word("EquWord", "strong"));
    for (std::size_t i = 0; i < count; ++i)
        write(lines[i].second,
            coloured(effects[i].name + "+" + percentOf(effects[i], Equ::gList[data->grade].addVal) + "%", levelColour));
    sy += 10;
    ui->child<TextField>("gradeTxt")->html(coloured("+" + std::to_string(data->grade), levelColour));
}

void EquTips::writeNeeds()
{
    std::string player;
    if (!config->playerId.empty()) {
        const Ref<PlayerData> only = Player::getSingleKXLPlayer(text::toInt(config->playerId));
        player = coloured(only ? only->name : "", "#ff8000");
    } else {
        player = coloured(config->playerGrade.empty() ? Global::word("EquWord", "null") : config->playerGrade,
            Player::getColorByGrade(config->playerGrade));
    }
    write("playerNeedTxt", Global::word("EquWord", "playerNeed") + " " + player);
    const bool tooLow = Global::myTeamInfo && Global::myTeamInfo->grade < config->grade;
    const std::string level = std::to_string(config->grade) + Global::word("lvCount");
    write("teamNeedTxt", Global::word("EquWord", "teamNeed") + " " + coloured(level, tooLow ? "#ff0000" : "#cccccc"), 10);
}

void EquTips::rowclick()
{
    if (const Ref<DisplayObject> row = equRow.lock())
        row->dispatch(Event("zidingshi"));
    leave();
}

std::string EquTips::getNameColor(int quality)
{
    static constexpr const char* colours[] {"", "#ffffff", "#1eff00", "#0070dd", "#a335ee", "#ff8000"};
    return quality >= 1 && quality <= 5 ? colours[quality] : "";
}
