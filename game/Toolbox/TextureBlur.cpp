/*
 * Blurs a picture with repeated box averages, first along the rows and then along the columns.
 */
#include "game/Toolbox/TextureBlur.h"

namespace vantor::toolbox {

static PixelPicture BlurImage(const PixelPicture& image, int radius, bool horizontal) {
  // Results go to a copy, so that later averages still read unblurred neighbours.
  auto blurred = image;
  const int length = horizontal ? image.Size.x : image.Size.y, lines = horizontal ? image.Size.y : image.Size.x;
  for (int line = 0; line < lines; ++line) {
    const auto offsetOf = [&](int p) { return 4 * static_cast<size_t>(horizontal ? line * image.Size.x + p : p * image.Size.x + line); };
    for (int p = 0; p < length; ++p) {
      glm::ivec4 sum(0);  // red, green, blue and the count
      const auto add = [&](int at) {
        sum += glm::ivec4(image.Bytes[offsetOf(at)], image.Bytes[offsetOf(at) + 1], image.Bytes[offsetOf(at) + 2], 1);
      };
      // At p = 5 with radius 3 the loops add 5, 6, 7 and 5, 4, 3, so the centre counts twice and
      // the sum is divided by 6.
      for (int at = p; at < std::min(p + radius, length); ++at) add(at);
      for (int at = p; at >= std::max(p - radius + 1, 1); --at) add(at);
      for (int channel = 0; channel < 3; ++channel) blurred.Bytes[offsetOf(p) + channel] = static_cast<uint8_t>(sum[channel] / sum.w);
      blurred.Bytes[offsetOf(p) + 3] = 255;
    }
  }
  return blurred;
}

PixelPicture FastBlur(PixelPicture image, int radius, int iterations) {
  // A radius of 0 would add no pixels and divide by zero.
  for (int i = 0; i < iterations && radius > 0; ++i) image = BlurImage(BlurImage(image, radius, true), radius, false);
  return image;
}

}  // namespace vantor::toolbox
