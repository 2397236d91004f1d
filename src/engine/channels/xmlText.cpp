#include "engine/channels/xmlText.h"

#include "display/SvgTree.h"

namespace {

const SvgElement* found(const SvgElement& in, const std::string& name)
{
    if (in.name == name)
        return &in;
    for (const SvgElement& child : in.children)
        if (const SvgElement* const element = found(child, name))
            return element;
    return nullptr;
}

}

std::string xmlText(const std::string& xml, const std::string& element)
{
    const SvgElement document = readSvg("<svg>" + xml + "</svg>");
    const SvgElement* const wanted = found(document, element);
    std::string text;
    if (wanted)
        for (const SvgElement& piece : wanted->children)
            text += piece.text;
    return text;
}
