#include "display/SvgDefinitions.h"

void SvgDefinitions::add(const SvgElement& root)
{
    const auto take = [this](const SvgElement& element) {
        if (element.name.empty())
            return;
        const std::string& id = element["id"];
        all_.push_back({id.empty() ? "" : "#" + id, {}});
        element.write(all_.back().markup);
    };
    for (const SvgElement& element : root.children) {
        if (element.name == "style")
            take(element);
        else if (element.name == "defs")
            for (const SvgElement& definition : element.children)
                take(definition);
    }
}

bool SvgDefinitions::has(const std::string& id) const
{
    return std::ranges::find(all_, "#" + id, &Definition::reference) != all_.end();
}

std::string SvgDefinitions::neededBy(const std::string& svg) const
{
    std::string needed;
    std::vector<bool> taken(all_.size());
    for (bool more = true; more;) {
        more = false;
        for (std::size_t i = 0; i < all_.size(); ++i) {
            const auto& [reference, markup] = all_[i];
            if (taken[i] || (svg.find(reference) == std::string::npos && needed.find(reference) == std::string::npos))
                continue;
            needed += markup;
            taken[i] = more = true;
        }
    }
    return "<defs>" + needed + "</defs>";
}
