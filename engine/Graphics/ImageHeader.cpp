/*
 * Recognises PNG and JPEG data by its first bytes, then lets stb_image read the dimensions without
 * decoding the pixels.
 */
#include "engine/Graphics/ImageHeader.h"

#include <stb/stb_image.h>

namespace vantor::engine {

std::optional<ImageHeader> ImageHeader::Read(std::string_view bytes) {
  constexpr int LongestSide = 2048;
  ImageHeader header;
  if (bytes.starts_with("\x89PNG"))
    header.Kind = "png";
  else if (bytes.starts_with("\xff\xd8\xff"))
    header.Kind = "jpg";
  else
    return std::nullopt;
  int channels = 0;
  const auto* data = reinterpret_cast<const stbi_uc*>(bytes.data());
  if (!stbi_info_from_memory(data, static_cast<int>(bytes.size()), &header.Size.x, &header.Size.y, &channels)) return std::nullopt;
  // The limit applies to the longer side and is inclusive: 2048 by 100 passes, 2049 by 100 does
  // not.
  if (std::max(header.Size.x, header.Size.y) > LongestSide) return std::nullopt;
  return header;
}

}  // namespace vantor::engine
