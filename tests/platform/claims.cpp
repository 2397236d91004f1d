// What bytes from outside may claim.
#include "platform/Json.h"
#include "platform/Pixels.h"

#include <gdk-pixbuf/gdk-pixbuf.h>

namespace {

std::string file(const char* type, int width, int height)
{
    GdkPixbuf* const picture = gdk_pixbuf_new(GDK_COLORSPACE_RGB, false, 8, width, height);
    gchar* bytes = nullptr;
    gsize size = 0;
    gdk_pixbuf_save_to_buffer(picture, &bytes, &size, type, nullptr, nullptr);
    const std::string file(bytes, size);
    g_free(bytes);
    g_object_unref(picture);
    return file;
}

}

TEST(Claims, APictureIsWholeAndOfABearableSize)
{
    for (const char* const type : {"png", "jpeg"}) {
        const std::string small = file(type, 40, 20);
        ASSERT_TRUE(Pixels::decode(small));
        EXPECT_EQ(Pixels::decode(small)->width(), 40);
        EXPECT_FALSE(Pixels::decode(small.substr(0, small.size() - 10)));
        EXPECT_FALSE(Pixels::decode(file(type, 8000, 600)));
        EXPECT_FALSE(Pixels::decode(file(type, 40'000, 10))) << "longer than any canvas";
    }
}

TEST(Claims, APictureCannotHideItsSize)
{
    using namespace std::string_literals;
    std::string png = file("png", 8000, 600);
    png.insert(8, "\0\0\0\x08zzZz\0\0\0\x0a\0\0\0\x0a\xc8\xfb\x0b\xf8"s); // 10 x 10, where the size usually stands
    EXPECT_FALSE(Pixels::decode(png));

    const std::string thumbnail = file("jpeg", 10, 10);
    std::string withThumbnail = file("jpeg", 40, 20);
    withThumbnail.insert(2, "\xff\xe1"s + char((thumbnail.size() + 2) / 256) + char((thumbnail.size() + 2) % 256) + thumbnail);
    EXPECT_TRUE(Pixels::decode(withThumbnail));
    EXPECT_FALSE(Pixels::decode(withThumbnail.substr(0, withThumbnail.size() - 10)));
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
