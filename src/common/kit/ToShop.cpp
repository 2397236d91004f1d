#include "common/kit/ToShop.h"

#include "common/base/EngineInter.h"
#include "common/base/Words.h"
#include "common/kit/CommonUIGet.h"
#include "common/stores/Prop.h"
#include "platform/Text.h"

namespace {

void findInShop(const Value& item, const std::string& category)
{
    if (EngineInter::openPanel("Shop"))
        tell("Shop", "findProp", item, category);
}

}

void ToShop::offer(int item, const std::string& html, const std::string& okText)
{
    const Words w("Shop");
    const Ref<PropsData> wanted = Prop::getProp(item);
    CommonUIGet::confirmBox(html.empty() ? w("lackItem", wanted ? text::escaped(wanted->name) : w("anItem")) : html, nullptr,
        [item] { open(item); }, {.okText = okText.empty() ? w("toShop") : okText});
}

bool ToShop::lacks(int item, const std::string& html, int count)
{
    const Ref<MyPropsData> stack = Prop::getMyProp(item);
    if (stack && stack->num >= count)
        return false;
    offer(item, html);
    return true;
}

void ToShop::open(int item)
{
    findInShop(item, "");
}

void ToShop::category(int category)
{
    findInShop({}, std::to_string(category));
}

void ToShop::recharge()
{
    tell("Main", "showModule", {}, "BuyTicket");
}
