#pragma once

#include "display/DisplayObject.h"

// Holds display objects; the last is on top. It has no drawing of its own, so a touch between its children goes through.
class Container : public DisplayObject {
public:
    Container() = default;
    ~Container() override;

    // On top. A child that is there already moves to the top; one held elsewhere comes from there.
    template <class T>
    Ref<T> add(Ref<T> child)
    {
        insert(child, count());
        return child;
    }
    // To this index; what stands there and above moves up.
    void insert(Ref<DisplayObject> child, int index);
    void remove(const DisplayObject* child); // nothing when it is not here
    Ref<DisplayObject> removeAt(int index);
    void clear();

    int count() const { return static_cast<int>(children_.size()); }
    const Ref<DisplayObject>& at(int index) const;
    int indexOf(const DisplayObject* child) const; // -1: not here
    // A copy: a loop over it may change the children.
    std::vector<Ref<DisplayObject>> children() const { return children_; }

    // The first direct child of a name, or none.
    Ref<DisplayObject> find(std::string_view name) const;
    // A part that must be there and of that type: a missing one throws, and names the symbol and the part.
    template <class T>
    Ref<T> child(std::string_view name) const
    {
        Ref<T> found = (standsIn ? madeUp(name, typeid(T)) : find(name)).template as<T>();
        if (!found)
            missing(name, typeid(T).name());
        return found;
    }

    bool childrenDeaf = false; // it takes their place as the target of the pointer

    std::string symbol; // the art symbol it was made from, for messages
    bool standsIn = false; // for a symbol whose art is lost: it makes up every part that is asked for

protected:
    Rect measure() const override;
    void paint(Canvas& canvas) override;
    bool covers(Point own) const override;
    DisplayObject* touched(Point stage) override;
    bool takesPointer() const override { return true; }
    Container* asContainer() final { return this; }

private:
    friend class DisplayObject;
    friend class Stage;
    Ref<DisplayObject> madeUp(std::string_view name, const std::type_info& type) const;
    [[noreturn]] void missing(std::string_view name, const char* type) const;

    std::vector<Ref<DisplayObject>> children_;
};
