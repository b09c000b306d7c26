#pragma once
#include "engine/Graphics/Rect.h"

namespace vantor::toolbox {

// Shortens a line to the part inside a rectangle (Liang and Barsky). False if no part is inside.
bool SegmentRectIntersection(const engine::Rect& bounds, glm::vec2& from, glm::vec2& to);

}  // namespace vantor::toolbox
