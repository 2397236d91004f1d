#pragma once

#include "platform/Ref.h"

#include <algorithm>
#include <deque>
#include <initializer_list>
#include <stdexcept>
#include <string>
#include <vector>

// A handle to one list: a copy of the handle shows the same list, and what one adds the other sees. copy() makes a
// list of its own. An index outside the list ends the event that used it.
//
// A loop whose body may change the list runs over list.copy().
template <class T>
class List {
    using Items = std::conditional_t<std::is_same_v<T, bool>, std::deque<T>, std::vector<T>>;
    struct Body final : Counted {
        Items items;
    };

public:
    List()
        : body_(make<Body>())
    {
    }
    List(std::initializer_list<T> items)
        : List()
    {
        body_->items.assign(items);
    }
    explicit List(Items items)
        : List()
    {
        body_->items = std::move(items);
    }

    std::size_t size() const { return items().size(); }
    int count() const { return static_cast<int>(items().size()); }
    bool empty() const { return items().empty(); }

    T& operator[](std::size_t index) const
    {
        if (index >= items().size())
            throw std::out_of_range("no entry " + std::to_string(index) + " in a list of " + std::to_string(size()));
        return items()[index];
    }
    T& first() const { return (*this)[0]; }
    T& last() const { return (*this)[size() - 1]; }

    auto begin() const { return items().begin(); }
    auto end() const { return items().end(); }

    void push(T item) const { items().push_back(std::move(item)); }
    void insert(std::size_t index, T item) const
    {
        items().insert(items().begin() + static_cast<std::ptrdiff_t>(std::min(index, size())), std::move(item));
    }
    T removeAt(std::size_t index) const
    {
        T gone = std::move((*this)[index]);
        items().erase(items().begin() + static_cast<std::ptrdiff_t>(index));
        return gone;
    }
    // Takes out the first entry equal to the item; false when there is none.
    bool remove(const T& item) const
    {
        const int at = indexOf(item);
        if (at >= 0)
            removeAt(static_cast<std::size_t>(at));
        return at >= 0;
    }
    void clear() const { items().clear(); }

    int indexOf(const T& item) const
    {
        const auto found = std::find(begin(), end(), item);
        return found == end() ? -1 : static_cast<int>(found - begin());
    }
    bool contains(const T& item) const { return indexOf(item) >= 0; }

    // The first entry that the test accepts, or an empty one (for a Ref: none).
    template <class Test>
    T find(Test&& test) const
    {
        const auto found = std::find_if(begin(), end(), std::forward<Test>(test));
        return found == end() ? T() : *found;
    }
    // Equal entries keep their order.
    template <class Before>
    void sort(Before&& before) const
    {
        std::stable_sort(begin(), end(), std::forward<Before>(before));
    }

    List copy() const { return List(items()); }
    bool same(const List& other) const { return body_ == other.body_; }

private:
    Items& items() const { return const_cast<Body*>(body_.get())->items; }
    Ref<Body> body_;
};
