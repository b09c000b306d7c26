#include "game/Features/RealTimeOperations/Objects/Fire/FlameLayout.h"

#define GLM_ENABLE_EXPERIMENTAL
#include <glm/gtx/intersect.hpp>

#include "engine/Graphics/Model.h"
#include "game/Core/Random.h"

namespace vantor::realtimeoperations {

namespace {

constexpr int MostFlamesInARow = 3;
constexpr float StoreyHeight = 3.2f, DistanceFromWall = 0.5f;
constexpr float SmallestFlame = 0.7f, LargestFlame = 2;
constexpr float WidthOfPlainSmoke = 4;  // of a model whose smoke needs no scaling
constexpr float ThinnestSmoke = 0.7f, ThickestSmoke = 1.5f;

// The triangles of an object's visible models, in its own space.
class Skin {
 public:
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
  std::optional<glm::vec3> Meet(glm::vec3 point, glm::vec3 direction) const {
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

}  // namespace

void FlameLayout::AddPlaceholders() {
  if (std::exchange(isLaidOut, true)) return;
  const Skin skin(*GetObject().GetParent());
  if (skin.Box.IsEmpty()) return AddPlaceholder(Effect, glm::vec3(0), Size, "");

  const glm::vec3 size = skin.Box.Size();
  const glm::ivec3 count = glm::clamp(glm::ivec3(glm::round(size / Spacing)), 1, MostFlamesInARow);
  const glm::vec3 cell = size / glm::vec3(count);
  const float scale = Size * std::clamp(std::sqrt(cell.x * cell.z) / Spacing, SmallestFlame, LargestFlame);
  for (int x = 0; x < count.x; ++x) {
    for (int z = 0; z < count.z; ++z) {
      const glm::vec3 place = skin.Box.Min + cell * glm::vec3(float(x) + 0.5f + Jitter(0.15f), 0, float(z) + 0.5f + Jitter(0.15f));
      if (const auto roof = skin.Meet(place, {0, -1, 0})) AddPlaceholder(Effect, *roof, scale, (x + z) % 2 ? "Vantor_1024" : "");
    }
  }
  if (OnWalls && size.y > StoreyHeight) {
    for (glm::vec3 inwards : {glm::vec3(1, 0, 0), {-1, 0, 0}, {0, 0, 1}, {0, 0, -1}}) {
      const glm::vec3 place = skin.Box.Centre() + size * glm::vec3(Jitter(0.25f), -0.28f, Jitter(0.25f));
      if (const auto wall = skin.Meet(place, inwards))
        AddPlaceholder(Effect, *wall - inwards * DistanceFromWall, scale * SmallestFlame, "Vantor_512");
    }
  }
  if (GetObject().GetChildren().empty()) AddPlaceholder(Effect, skin.Box.Centre(), scale, "");

  const glm::vec3 top = skin.Box.Centre() + glm::vec3(0, size.y / 2, 0);
  if (!Smoke.empty())
    AddPlaceholder(Smoke, top, std::clamp(std::sqrt(size.x * size.z) / WidthOfPlainSmoke, ThinnestSmoke, ThickestSmoke), "");
}

void FlameLayout::AddPlaceholder(const std::string& effect, glm::vec3 position, float scale, const char* tag) {
  const auto placeholder = SceneObject::Create(effect, &GetObject());
  placeholder->Tag = tag;
  placeholder->SetPosition(GetObject().GetParent()->ToWorld(position));
  placeholder->SetLocalScale(glm::vec3(scale));
}

}  // namespace vantor::realtimeoperations
