/*
 * Loads shade pictures and multiplies them into the vertex colours of mesh copies. Loaded maps are
 * shared through a table of weak references, so a map lives only as long as its users hold it, and
 * its index can be reused afterwards.
 */
#include "engine/Graphics/Lightmap.h"

#include <sstream>

#include "engine/Core/Errors.h"
#include "engine/Storage/Resources.h"

namespace vantor::engine {

static std::vector<std::weak_ptr<const Lightmap>> lightmapSlots;

std::shared_ptr<const Lightmap> Lightmap::Load(const std::string& path) {
  for (const auto& slot : lightmapSlots)
    if (const auto known = slot.lock(); known && known->path == path) return known;
  const auto text = Resources::Read(path + ".pgm");
  if (!text) return nullptr;

  const auto map = std::make_shared<Lightmap>();
  std::istringstream words(*text);
  std::string form;
  float white = 0;
  words >> form >> map->size.x >> map->size.y >> white;
  // Brightness is stored as a fraction of white: 128 of 255 becomes about .5.
  for (float value; words >> value;) map->brightness.push_back(value / white);
  if (form != "P2" || white <= 0 || map->size.x < 1 || map->brightness.empty() ||
      std::ssize(map->brightness) != int64_t{map->size.x} * map->size.y)
    throw FormatError(path + " is no plain PGM picture");

  map->path = path;
  // Takes the first expired slot, or the one past the end. Slots never move, so an index stays
  // valid while its map is held.
  map->index =
      static_cast<int>(std::ranges::find_if(lightmapSlots, [](const auto& slot) { return slot.expired(); }) - lightmapSlots.begin());
  lightmapSlots.resize(std::max<size_t>(lightmapSlots.size(), map->index + 1));
  lightmapSlots[map->index] = map;
  return map;
}

std::shared_ptr<const Lightmap> Lightmap::At(int index) {
  return index >= 0 && index < std::ssize(lightmapSlots) ? lightmapSlots[index].lock() : nullptr;
}

std::shared_ptr<const MeshData> Lightmap::Apply(const MeshData& mesh, glm::vec4 scaleOffset) const {
  const auto lit = std::make_shared<MeshData>(mesh);
  for (auto& vertex : lit->Vertices) {
    // The lower limit avoids a division by zero for a mesh without extent along an axis.
    const auto plan = (vertex.Position - mesh.Bounds.Min) / glm::max(mesh.Bounds.Size(), 1e-3f);
    const auto place = glm::vec2(plan.x, plan.z) * glm::vec2(scaleOffset) + glm::vec2(scaleOffset.z, scaleOffset.w);
    // The far edge would fall just outside: at a width of 64, a place of 1 gives 64 and is clamped
    // to 63.
    const auto pixel = glm::clamp(glm::ivec2(place * glm::vec2(size)), glm::ivec2(0), size - 1);
    vertex.Colour *= brightness[pixel.y * size.x + pixel.x];
  }
  // The far mesh is mapped by its own bounds, and without this step the copy would keep the unlit
  // one.
  if (mesh.Far) lit->Far = Apply(*mesh.Far, scaleOffset);
  return lit;
}

}  // namespace vantor::engine
