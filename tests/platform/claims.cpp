// What bytes from outside may claim.
#include "platform/Json.h"
#include "platform/Pixels.h"

#include <gdk-pixbuf/gdk-pixbuf.h>

namespace {

std::string jpeg(int width, int height)
{
    GdkPixbuf* const picture = gdk_pixbuf_new(GDK_COLORSPACE_RGB, false, 8, width, height);
    gchar* bytes = nullptr;
    gsize size = 0;
    gdk_pixbuf_save_to_buffer(picture, &bytes, &size, "jpeg", nullptr, nullptr);
    const std::string file(bytes, size);
    g_free(bytes);
    g_object_unref(picture);
    return file;
}

}

TEST(Claims, APictureIsWholeAndOfABearableSize)
{
    for (const auto& file : {+[](int width, int height) { return Pixels(width, height).png(); }, &jpeg}) {
        const std::string small = file(40, 20), large = file(8000, 600);
        ASSERT_TRUE(Pixels::decode(small));
        EXPECT_EQ(Pixels::decode(small)->width(), 40);
        EXPECT_FALSE(Pixels::decode(small.substr(0, small.size() - 10)));
        EXPECT_FALSE(Pixels::decode(large));
    }
}

TEST(Claims, JsonHoldsOnlySoManyValues)
{
    std::string zeros = "[0";
    while (zeros.size() < 499'998)
        zeros += ",0";
    EXPECT_EQ(json::read(zeros + "]").list().count(), 249'999);
    EXPECT_THROW(json::read(zeros + ",0]"), std::runtime_error);
    EXPECT_THROW(json::read(std::string(201, '[') + std::string(201, ']')), std::runtime_error);
}
