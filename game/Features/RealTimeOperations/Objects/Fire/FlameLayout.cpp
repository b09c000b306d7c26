/*
 * Finds places for flames and smoke on the models below the parent of this object. The models'
 * triangles are gathered in the parent's space and met by rays from above and from four sides.
 * Each chosen hit becomes a placeholder below this object, named after its effect. Flame sizes
 * follow from the model's footprint, so a very large model gets bigger flames instead of more.
 */
#include "game/Features/RealTimeOperations/Objects/Fire/FlameLayout.h"

#define GLM_ENABLE_EXPERIMENTAL
#include <glm/gtx/intersect.hpp>
#include <numeric>

#include "engine/Graphics/Model.h"
#include "game/Core/Random.h"

namespace vantor::realtimeoperations {

namespace {

constexpr int MostFlamesInARow = 3;
constexpr float StoreyHeight = 3.2f, DistanceFromWall = 0.5f;
constexpr float SmallestFlame = 0.7f, LargestFlame = 2;
constexpr float WidthOfPlainSmoke = 4;  // the model width at which smoke needs no scaling
constexpr float ThinnestSmoke = 0.7f, ThickestSmoke = 1.5f;

// The triangles of an object's visible models, in its own space.
class Skin {
 public:
  // Three corners in a row make a triangle, an order that Intersect relies on. Box grows with the
  // same corners, so it stays empty if no model qualifies.
  explicit Skin(const SceneObject& owner) {
    const glm::mat4 toOwner = glm::inverse(owner.GetMatrix());
    for (const auto& model : owner.GetAllBelow<Model>()) {
      const auto& mesh = model->GetMesh();
      if (!mesh || !model->IsEnabled() || model->Ground) continue;
      const glm::mat4 place = toOwner * model->GetObject().GetMatrix();
      for (uint32_t index : mesh->Indices) Box.Add(corners.emplace_back(place * glm::vec4(mesh->Vertices[index].Position, 1)));
    }
  }

  // Where a ray towards the point, coming from far outside, first meets it.
  std::optional<glm::vec3> Intersect(glm::vec3 point, glm::vec3 direction) const {
    // Stepping back by the box's diagonal puts the start at or beyond the box's edge for a point
    // inside it, whatever the direction.
    const Ray ray{point - direction * glm::length(Box.Size()), direction};
    std::optional<float> nearest;
    for (size_t i = 0; i + 2 < corners.size(); i += 3) {
      glm::vec2 weights;
      float distance;
      if (glm::intersectRayTriangle(ray.Origin, direction, corners[i], corners[i + 1], corners[i + 2], weights, distance))
        nearest = std::min(nearest.value_or(distance), distance);
    }
    return nearest ? std::optional(ray.At(*nearest)) : std::nullopt;
  }

  Bounds Box;

 private:
  std::vector<glm::vec3> corners;
};

float Jitter(float most) { return core::Random::Between(-most, most); }

// One place on the roof in each cell of a grid.
std::vector<glm::vec3> FindRoofPlaces(const Skin& skin, glm::ivec3 cells) {
  const glm::vec3 cell = skin.Box.Size() / glm::vec3(cells);
  std::vector<glm::vec3> places;
  for (int x = 0; x < cells.x; ++x) {
    for (int z = 0; z < cells.z; ++z) {
      // The jitter keeps a place between 0.35 and 0.65 of its cell, so flames of neighbouring
      // cells stay at least 0.7 of a cell apart.
      const glm::vec3 place = skin.Box.Min + cell * glm::vec3(float(x) + 0.5f + Jitter(0.15f), 0, float(z) + 0.5f + Jitter(0.15f));
      if (const auto roof = skin.Intersect(place, {0, -1, 0})) places.push_back(*roof);
    }
  }
  // AddPlaceholders divides by the number of places, so a roof that every ray missed must still
  // yield one.
  return places.empty() ? std::vector{skin.Box.Centre()} : places;
}

// One place in front of each wall of the ground floor.
std::vector<glm::vec3> FindWallPlaces(const Skin& skin) {
  std::vector<glm::vec3> places;
  for (glm::vec3 inwards : {glm::vec3(1, 0, 0), {-1, 0, 0}, {0, 0, 1}, {0, 0, -1}}) {
    // This lies 0.28 of the height below the centre, thus 0.22 above the foot: 1.1 m up on a model
    // 5 m high.
    const glm::vec3 place = skin.Box.Centre() + skin.Box.Size() * glm::vec3(Jitter(0.25f), -0.28f, Jitter(0.25f));
    if (const auto wall = skin.Intersect(place, inwards)) places.push_back(*wall - inwards * DistanceFromWall);
  }
  return places;
}

}  // namespace

void FlameLayout::AddPlaceholders() {
  // The flag is set before the work, so a first call that finds no model counts too.
  if (std::exchange(isLaidOut, true)) return;
  const Skin skin(*GetObject().GetParent());
  if (skin.Box.IsEmpty()) return AddPlaceholder(Effect, glm::vec3(0), Size, "");

  const glm::vec3 size = skin.Box.Size();
  // A model of 10 by 6 m at a spacing of 3 gets 3 by 2 cells; their mean width of 3.16 m then
  // gives flames of 1.05 times Size. At 30 m the count stops at 3 and the flames grow instead.
  const glm::ivec3 cells = glm::clamp(glm::ivec3(glm::round(size / Spacing)), 1, MostFlamesInARow);
  const float width = std::sqrt(size.x * size.z), cellWidth = width / std::sqrt(float(cells.x * cells.z));
  const float scale = Size * std::clamp(cellWidth / Spacing, SmallestFlame, LargestFlame);

  // Low graphics quality leaves out every second flame on the roof.
  const auto roof = FindRoofPlaces(skin, cells);
  for (size_t i = 0; i < roof.size(); ++i) AddPlaceholder(Effect, roof[i], scale, i % 2 ? "Vantor_1024" : "");
  if (OnWalls && size.y > StoreyHeight)
    for (const auto& place : FindWallPlaces(skin)) AddPlaceholder(Effect, place, scale * SmallestFlame, "Vantor_512");

  const glm::vec3 middleOfRoof = std::reduce(roof.begin(), roof.end(), glm::vec3(0)) / float(roof.size());
  if (!Smoke.empty()) AddPlaceholder(Smoke, middleOfRoof, std::clamp(width / WidthOfPlainSmoke, ThinnestSmoke, ThickestSmoke), "");
}

void FlameLayout::AddPlaceholder(const std::string& effect, glm::vec3 position, float scale, const char* tag) {
  const auto placeholder = SceneObject::Create(effect, &GetObject());
  placeholder->Tag = tag;
  // The position is in the parent's space, as Skin measured it, but the placeholder hangs below
  // this object, hence the way through world space.
  placeholder->SetPosition(GetObject().GetParent()->ToWorld(position));
  placeholder->SetLocalScale(glm::vec3(scale));
}

}  // namespace vantor::realtimeoperations
