#include "display/Symbol.h"

#include "display/Art.h"

namespace {

using PartKind = SymbolPart::Kind;

KeyFrames::Rest restOf(const SymbolPart& part, const DisplayObject& object)
{
    KeyFrames::Rest rest = part.rest;
    if (part.kind != PartKind::use || (part.box.width == 0 && part.box.height == 0))
        return rest;
    const Rect own = object.extent();
    if (part.box.width > 0 && !own.empty())
        rest.scaleX *= part.box.width / own.width;
    if (part.box.height > 0 && !own.empty())
        rest.scaleY *= part.box.height / own.height;
    return rest;
}

void dressText(TextField& field, const SymbolPart& part, const SymbolPart* before)
{
    const auto looks = [](const TextFormat& f) { return std::tie(f.size, f.color, f.bold, f.align, f.leading); };
    if (!before || looks(*before->format) != looks(*part.format))
        field.format(part.format->copy());
    if (!before || before->wraps != part.wraps)
        field.wraps(part.wraps);
    if (!before || before->box != part.box)
        field.size(part.box.width, part.box.height);
    if (!before || field.text() == before->text)
        field.text(part.text);
}

// Makes an object look as the part says. What the part says just as the one before stays as the code has left it.
void dress(DisplayObject& object, const SymbolPart& part, const SymbolPart* before)
{
    if (part.kind == PartKind::text)
        dressText(static_cast<TextField&>(object), part, before);
    else if (part.kind == PartKind::part)
        part.inner->fill(static_cast<Clip&>(object));
    else if (part.kind == PartKind::use && (!before || before->symbol != part.symbol))
        art::fill(static_cast<Clip&>(object), part.symbol);

    if (before && before->rest == part.rest && before->box == part.box && before->keys.lastFrame() == 0)
        return;
    const KeyFrames::Rest rest = restOf(part, object);
    object.place(rest.x, rest.y);
    object.scale(rest.scaleX, rest.scaleY);
    object.rotation(rest.rotation);
    object.alpha(rest.alpha);
}

Ref<DisplayObject> objectFor(const SymbolPart& part, const Edges& edges)
{
    Ref<DisplayObject> object;
    if (part.kind == PartKind::drawing)
        object = make<Drawing>(part.ink, edges);
    else if (part.kind == PartKind::text)
        object = make<TextField>();
    else
        object = make<Clip>();
    object->name = part.name;
    dress(*object, part, nullptr);
    return object;
}

bool canBeOneObject(const SymbolPart& a, const SymbolPart& b)
{
    return !a.name.empty() && a.name == b.name && (a.kind == PartKind::text) == (b.kind == PartKind::text);
}

bool neverTogether(const SymbolPart& a, const SymbolPart& b)
{
    return !a.shownIn(b.from) && !b.shownIn(a.from);
}

}

void Symbol::fill(Clip& clip) const
{
    std::vector<Clip::Piece> before = std::exchange(clip.pieces_, {});
    clip.pieces_.reserve(parts.size());
    for (const SymbolPart& part : parts) {
        const auto twin = std::ranges::find_if(clip.pieces_, [&](const Clip::Piece& piece) {
            return frames > 1 && canBeOneObject(*piece.worn, part)
                && std::ranges::all_of(piece.parts, [&](const SymbolPart* other) { return neverTogether(*other, part); });
        });
        if (twin != clip.pieces_.end()) {
            twin->parts.push_back(&part);
            continue;
        }
        const auto old
            = std::ranges::find_if(before, [&](const Clip::Piece& piece) { return canBeOneObject(*piece.worn, part); });
        if (old == before.end()) {
            clip.pieces_.push_back({objectFor(part, edges), {&part}, &part});
            continue;
        }
        clip.pieces_.push_back({old->object, {&part}, old->worn});
        before.erase(old);
    }
    for (const Clip::Piece& gone : before)
        clip.remove(gone.object.get());
    clip.symbol = name;
    clip.frames_ = frames;
    clip.stir();
    clip.frame_ = std::min(clip.frame_, frames);
    clip.end_ = end;
    clip.labels_ = labels;
    showFrame(clip, 0);
}

void Symbol::showFrame(Clip& clip, int frameBefore)
{
    std::vector<std::pair<const SymbolPart*, Clip::Piece*>> shown;
    for (Clip::Piece& piece : clip.pieces_) {
        const auto part = std::ranges::find_if(piece.parts, [&](const SymbolPart* one) { return one->shownIn(clip.frame_); });
        if (part != piece.parts.end())
            shown.emplace_back(*part, &piece);
        else
            clip.remove(piece.object.get());
    }
    std::ranges::sort(shown); // as the parts stand in their symbol: from the bottom to the top

    const DisplayObject* beneath = nullptr; // a newcomer goes right above it, wherever code has put things between them
    for (const auto& [part, piece] : shown) {
        const Ref<DisplayObject>& object = piece->object;
        if (piece->worn != part)
            dress(*object, *part, std::exchange(piece->worn, part));
        if (part->keys.lastFrame() > 0)
            part->keys.show(*object, restOf(*part, *object), clip.frame_);
        const bool wasDue = std::ranges::any_of(piece->parts, [&](const SymbolPart* one) { return one->shownIn(frameBefore); });
        if (!wasDue && object->parent() != &clip) {
            clip.insert(object, clip.indexOf(beneath) + 1);
            if (const Ref<Clip> inner = object.as<Clip>();
                inner && inner->frame_ > 1 && (inner->playing_ || inner->end_ != Clip::End::goesRound))
                inner->playFrom(1);
        }
        if (object->parent() == &clip)
            beneath = object.get();
    }
}
