#pragma once
#include "engine/Graphics/Picture.h"

namespace vantor::toolbox {

// An opaque box blur: each iteration is a horizontal and a vertical pass.
PixelPicture FastBlur(PixelPicture image, int radius, int iterations);

}  // namespace vantor::toolbox
