#pragma once
#include "engine/Graphics/DrawList.h"
#include "engine/Graphics/Frame.h"

namespace vantor::engine {

// One of everything that a frame can show and that widgets can paint.
void AddSamples(Frame& frame);
DrawList MakeSampleWidgets();
// All pictures of a folder with their names.
DrawList MakePictureSheet(const std::string& folder);

}  // namespace vantor::engine
