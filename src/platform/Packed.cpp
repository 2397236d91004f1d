/*
 * Turns a tree of values into one flat string of bytes and back. Packer walks the tree from the
 * top and appends a mark for each value, then its contents; Unpacker reads the same sequence from
 * the front of a view that shrinks as it goes, and calls itself for what lies inside lists and
 * tables. The two mirror each other, so a change to what one writes needs the same change in what
 * the other reads. Input that ends early, has an unknown mark or has bytes left over ends in an
 * exception.
 */
#include "platform/Packed.h"

#include "platform/Loop.h"

#include <bit>
#include <cmath>
#include <cstdint>
#include <stdexcept>

namespace {

// The position of a mark is the byte that gets written. Reordering these, or adding one in the
// middle, would change the meaning of bytes already kept.
enum class Mark : char { none, no, yes, whole, real, text, bytes, list, table };

// What nests deeper is no data of ours, or a table that holds itself.
constexpr int deepest = 100;

class Packer {
public:
    void add(const Value& value, int depth)
    {
        switch (depth > deepest ? Value::Kind::object : value.kind()) {
        case Value::Kind::none:
            return mark(Mark::none);
        case Value::Kind::flag:
            return mark(value.truth() ? Mark::yes : Mark::no);
        case Value::Kind::number:
            return addNumber(value.number());
        case Value::Kind::text:
            mark(Mark::text);
            return addText(value.text());
        case Value::Kind::bytes:
            mark(Mark::bytes);
            return addText(value.bytes());
        case Value::Kind::list:
            mark(Mark::list);
            addCount(value.list().size());
            for (const Value& item : value.list())
                add(item, depth + 1);
            return;
        case Value::Kind::table:
            mark(Mark::table);
            addCount(value.table()->size());
            for (const auto& [key, field] : *value.table()) {
                // A key has no mark before it, because it can only be text.
                addText(key);
                add(field, depth + 1);
            }
            return;
        default:
            report("what is no plain value can't be kept on the device");
            mark(Mark::none);
        }
    }

    std::string bytes;

private:
    void mark(Mark kind) { bytes += static_cast<char>(kind); }
    void addNumber(double number)
    {
        // Casting a double that an int64 can't hold is undefined, hence the bound. NaN fails the
        // comparison too and gives 0.
        const auto whole = std::abs(number) < 1e15 ? static_cast<std::int64_t>(number) : 0;
        // Compares bits, not values, because -0.0 equals 0.0 and would lose its sign as a whole
        // number. So -0.0, 1.5 and NaN all go on to be written as real.
        if (std::bit_cast<std::uint64_t>(static_cast<double>(whole)) == std::bit_cast<std::uint64_t>(number)) {
            mark(Mark::whole);
            // Folds the sign into the lowest bit, so that small negative numbers stay short as
            // well: 3 becomes 6 and -3 becomes 5.
            return addCount(static_cast<std::uint64_t>(whole) << 1 ^ static_cast<std::uint64_t>(whole >> 63));
        }
        mark(Mark::real);
        for (auto bits = std::bit_cast<std::uint64_t>(number), i = std::uint64_t(0); i < 8; ++i, bits >>= 8)
            bytes += static_cast<char>(bits);
    }
    void addText(std::string_view text)
    {
        addCount(text.size());
        bytes += text;
    }
    // Seven bits a byte, the lowest first; the eighth says that more follow.
    void addCount(std::uint64_t count)
    {
        // 300 becomes the bytes 172 and 2: its low seven bits are 44, plus 128 for "more follows",
        // and 300 >> 7 is 2. The cast drops the higher bits.
        for (; count > 127; count >>= 7)
            bytes += static_cast<char>(count | 128);
        bytes += static_cast<char>(count);
    }
};

// Holds only a view, so the bytes must outlive it.
class Unpacker {
public:
    explicit Unpacker(std::string_view bytes)
        : rest_(bytes)
    {
    }

    Value value(int depth)
    {
        if (depth > deepest)
            garbage();
        switch (static_cast<Mark>(take(1)[0])) {
        case Mark::none:
            return {};
        case Mark::no:
            return false;
        case Mark::yes:
            return true;
        case Mark::whole: {
            const std::uint64_t folded = count();
            // Undoes the folding: 5 gives 2 with all bits flipped, which is -3.
            return static_cast<double>(static_cast<std::int64_t>(folded >> 1 ^ (0 - (folded & 1))));
        }
        case Mark::real: {
            std::uint64_t bits = 0;
            const std::string_view eight = take(8);
            // The lowest byte was written first, so reading starts at the last one. The unsigned
            // cast keeps a byte above 127 from spreading its sign over the other bits.
            for (int i = 7; i >= 0; --i)
                bits = bits << 8 | static_cast<unsigned char>(eight[static_cast<std::size_t>(i)]);
            return std::bit_cast<double>(bits);
        }
        case Mark::text:
            return take(count());
        case Mark::bytes:
            return Bytes(std::string(take(count())));
        case Mark::list: {
            const List<Value> list;
            // Nothing is reserved for the count, which may be any number in damaged input. Each
            // item takes at least one byte, so a count that is too high ends at the end of the
            // input.
            for (std::uint64_t left = count(); left > 0; --left)
                list.push(value(depth + 1));
            return list;
        }
        case Mark::table: {
            const Ref<Table> table = make<Table>();
            for (std::uint64_t left = count(); left > 0; --left) {
                const std::string_view key = take(count());
                // A key that comes twice is refused; otherwise the later field would replace the
                // earlier one unnoticed.
                if (table->has(key))
                    garbage();
                table->set(key, value(depth + 1));
            }
            return table;
        }
        }
        garbage();
    }
    bool over() const { return rest_.empty(); }
    [[noreturn]] static void garbage() { throw std::runtime_error("no packed value"); }

private:
    std::string_view take(std::uint64_t size)
    {
        // Must come before the cut, since remove_prefix() beyond the end is undefined.
        if (size > rest_.size())
            garbage();
        const std::string_view taken = rest_.substr(0, size);
        rest_.remove_prefix(size);
        return taken;
    }
    std::uint64_t count()
    {
        std::uint64_t count = 0;
        // Nine bytes at most, which is 63 bits. Folded whole numbers stay below 2^51 and need no
        // more than eight.
        for (int shift = 0; shift < 63; shift += 7) {
            const auto next = static_cast<unsigned char>(take(1)[0]);
            count |= static_cast<std::uint64_t>(next & 127) << shift;
            if (next < 128)
                return count;
        }
        garbage();
    }

    std::string_view rest_;
};

}

std::string packed(const Value& value)
{
    Packer packer;
    packer.add(value, 0);
    // A member is not moved out by a plain return; without std::move the string would be copied.
    return std::move(packer.bytes);
}

Value unpacked(std::string_view bytes)
{
    Unpacker unpacker(bytes);
    Value value = unpacker.value(0);
    if (!unpacker.over())
        Unpacker::garbage();
    return value;
}
