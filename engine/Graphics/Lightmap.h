#pragma once
#include <memory>
#include <string>

#include "engine/Graphics/MeshData.h"

namespace vantor::engine {

// Baked shade, seen from above: a plain PGM picture (P2) in the content. It darkens the corners of the models that use it.
class Lightmap {
 public:
  // All users of a file share one slot, which is freed with the last reference. Null if there is no such file.
  static std::shared_ptr<const Lightmap> Load(const std::string& path);
  static std::shared_ptr<const Lightmap> At(int index);  // null for a free slot

  int GetIndex() const { return index; }
  // Returns a darkened copy. The mesh's ground plan, from 0 to 1, is mapped into the lightmap with the scale in xy and the offset in zw.
  std::shared_ptr<const MeshData> Apply(const MeshData& mesh, glm::vec4 scaleOffset) const;

 private:
  std::string path;
  int index = 0;
  glm::ivec2 size{0};
  std::vector<float> brightness;
};

}  // namespace vantor::engine
