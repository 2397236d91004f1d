#pragma once

#include "display/DisplayObject.h"

// Where two objects of the stage lie over each other, in its coordinates; an empty rectangle when they do not.
struct HitUtil {
    static Rect intersectionRectangle(const DisplayObject& a, const DisplayObject& b); // by their bounds
    // By what they really draw, looked at in so many points a unit.
    static Rect complexIntersectionRectangle(const DisplayObject& a, const DisplayObject& b, double accuracy = 1);
    static bool complexHitTestObject(const DisplayObject& a, const DisplayObject& b, double accuracy = 1);
};
