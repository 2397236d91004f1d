#pragma once

#include <cstddef>

// The pictures of the sheets that are first read while it lasts, as the faces of a match's other side, are not kept
// beyond it, nor are their pixels. Those on the screen stay there.
class PassingPictures {
public:
    PassingPictures();
    PassingPictures(const PassingPictures&) = delete;
    ~PassingPictures();

private:
    const std::size_t readBefore_;
};
