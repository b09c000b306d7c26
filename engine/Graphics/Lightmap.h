#pragma once
#include <memory>
#include <string>

#include "engine/Graphics/MeshData.h"

namespace vantor::engine {

// Baked shade, seen from above: a plain PGM picture (P2) in the content. It darkens the corners of the models that use it.
class Lightmap {
 public:
  // The scene's list: all users of a file share one slot, which is free again when the last lets go. Null if there is no such file.
  static std::shared_ptr<const Lightmap> Load(const std::string& path);
  static std::shared_ptr<const Lightmap> At(int index);  // null for a free slot

  int GetIndex() const { return index; }
  // A darkened copy. The mesh's ground plan, from 0 to 1, is scaled by xy and offset by zw of scaleOffset to find its place in the map.
  std::shared_ptr<const MeshData> Apply(const MeshData& mesh, glm::vec4 scaleOffset) const;

 private:
  std::string path;
  int index = 0;
  glm::ivec2 size{0};
  std::vector<float> brightness;
};

}  // namespace vantor::engine
