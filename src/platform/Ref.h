#pragma once

#include <cstddef>
#include <cstdint>
#include <functional>
#include <stdexcept>
#include <string>
#include <type_traits>
#include <typeinfo>
#include <utility>

// Shared objects. One thread owns them all, so a count is a plain number.
//
//     Ref<Clip> box = make<Clip>();     holds the object
//     Weak<Clip> seen = box;            watches it, and gives none once it is gone
//
// A parent holds its children; a child, a listener, a timer or an animation only watches. Two objects that hold each
// other never go.

namespace detail {
struct Life {
    std::uint32_t watchers;
    bool over;
};
}

class Counted {
public:
    Counted() = default;
    Counted(const Counted&) noexcept { }
    Counted& operator=(const Counted&) noexcept { return *this; }
    virtual ~Counted();

    void hold() const noexcept { ++uses_; }
    void drop() const noexcept
    {
        if (--uses_ == 0)
            const_cast<Counted*>(this)->unused();
    }
    bool inUse() const noexcept { return uses_ > 0 && uses_ < ending; }

    detail::Life* watch() const;

protected:
    // Nobody holds the object any more. What may still be at work when that happens (display objects, mediators)
    // waits for the end of the event instead: see Loop::bury.
    virtual void unused() { end(); }
    // Destroys it. What its destructors do may hold and release it once more without starting a second end.
    void end()
    {
        uses_ = ending;
        delete this;
    }
    friend class Loop;

private:
    static constexpr std::uint32_t ending = 0x40000000;
    mutable std::uint32_t uses_ = 1; // the first use belongs to make()
    mutable detail::Life* life_ = nullptr;
};

std::string plainTypeName(const char* mangled); // of typeid, as people write it
[[noreturn]] void nothingHere(const char* type);

template <class T>
class Ref {
public:
    using element = T;

    Ref() noexcept = default;
    Ref(std::nullptr_t) noexcept { }
    Ref(T* object) noexcept
        : object_(object)
    {
        if (object_)
            object_->hold();
    }
    Ref(const Ref& other) noexcept
        : Ref(other.object_)
    {
    }
    Ref(Ref&& other) noexcept
        : object_(std::exchange(other.object_, nullptr))
    {
    }
    template <class U>
    Ref(const Ref<U>& other) noexcept requires(std::is_convertible_v<U*, T*>)
        : Ref(other.get())
    {
    }
    ~Ref()
    {
        if (object_)
            object_->drop();
        object_ = nullptr; // a leak check would find the address in the spare room of a list
    }
    Ref& operator=(Ref other) noexcept
    {
        std::swap(object_, other.object_);
        return *this;
    }

    static Ref adopt(T* fresh) noexcept
    {
        Ref made;
        made.object_ = fresh;
        return made;
    }

    T* get() const noexcept { return object_; }
    explicit operator bool() const noexcept { return object_ != nullptr; }

    // Reaching into an empty reference ends the event that tried it, not the program.
    T* operator->() const
    {
        if (!object_)
            nothingHere(typeid(T).name());
        return object_;
    }
    T& operator*() const { return *operator->(); }

    // The same object as another type; none when it is not of that type.
    template <class U>
    Ref<U> as() const
    {
        return Ref<U>(dynamic_cast<U*>(object_));
    }

    friend bool operator==(const Ref& a, const Ref& b) noexcept { return a.object_ == b.object_; }
    friend bool operator==(const Ref& a, const T* b) noexcept { return a.object_ == b; }
    friend bool operator==(const Ref& a, std::nullptr_t) noexcept { return a.object_ == nullptr; }

private:
    T* object_ = nullptr;
};

template <class T, class... Args>
Ref<T> make(Args&&... args)
{
    return Ref<T>::adopt(new T(std::forward<Args>(args)...));
}

template <class T>
class Weak {
public:
    Weak() noexcept = default;
    Weak(T* object)
        : object_(~reinterpret_cast<std::uintptr_t>(object))
        , life_(object ? object->watch() : nullptr)
    {
        if (life_)
            ++life_->watchers;
    }
    template <class U>
    Weak(const Ref<U>& object) requires(std::is_convertible_v<U*, T*>)
        : Weak(static_cast<T*>(object.get()))
    {
    }
    Weak(const Weak& other) noexcept
        : object_(other.object_)
        , life_(other.life_)
    {
        if (life_)
            ++life_->watchers;
    }
    Weak(Weak&& other) noexcept
        : object_(other.object_)
        , life_(std::exchange(other.life_, nullptr))
    {
    }
    Weak& operator=(Weak other) noexcept
    {
        std::swap(object_, other.object_);
        std::swap(life_, other.life_);
        return *this;
    }
    ~Weak()
    {
        if (life_ && --life_->watchers == 0 && life_->over)
            delete life_;
    }

    Ref<T> lock() const { return Ref<T>(peek()); }
    // The object without holding it: for a look within one statement.
    T* peek() const
    {
        T* const object = life_ && !life_->over ? reinterpret_cast<T*>(~object_) : nullptr;
        return object && object->inUse() ? object : nullptr;
    }
    explicit operator bool() const { return peek() != nullptr; }

private:
    std::uintptr_t object_ = 0; // its address with every bit turned, so that a leak check does not take watching for holding
    detail::Life* life_ = nullptr;
};

template <class T>
struct std::hash<Ref<T>> {
    std::size_t operator()(const Ref<T>& ref) const noexcept { return std::hash<const void*>()(ref.get()); }
};
