/*
 * Hands a model's mesh, look and pose to the frame, and answers how far it reaches and where a ray
 * hits it. The mesh is fetched from the library by name on first need, so the other methods call
 * GetMesh before they touch the cached pointer. A lightmap yields a second, lit mesh that replaces
 * the first one in drawing. A new name or mesh drops it, so the lightmap has to be set last.
 */
#include "engine/Graphics/Model.h"

#include <glm/gtx/intersect.hpp>

#include "engine/Animation/Animator.h"
#include "engine/Graphics/Lightmap.h"
#include "engine/Graphics/ModelLibrary.h"

namespace vantor::engine {

void Model::SetModelName(std::string newName) {
  // An unchanged name returns early, so a mesh set by hand and a lightmap survive.
  if (name == newName) return;
  name = std::move(newName);
  SetMesh(nullptr);
}

void Model::SetMesh(std::shared_ptr<const MeshData> newMesh) {
  mesh = std::move(newMesh);
  litMesh = nullptr;
}

void Model::SetLightmap(int index, glm::vec4 scaleOffset) {
  const auto lightmap = Lightmap::At(index);
  litMesh = lightmap && GetMesh() ? lightmap->Apply(*mesh, scaleOffset) : nullptr;
}

const std::shared_ptr<const MeshData>& Model::GetMesh() const {
  if (!mesh && !name.empty()) mesh = ModelLibrary::Shared().Get(name);
  return mesh;
}

Bounds Model::GetBounds() const {
  Bounds bounds;
  // All eight corners are needed because the object may be rotated. The bits of the number choose
  // them: 5 is binary 101, so it takes the largest x, the smallest y and the largest z.
  if (const auto& shown = GetMesh(); shown && !shown->Bounds.IsEmpty())
    for (int corner = 0; corner < 8; ++corner)
      bounds.Add(GetObject().ToWorld({(corner & 1 ? shown->Bounds.Max : shown->Bounds.Min).x,
                                      (corner & 2 ? shown->Bounds.Max : shown->Bounds.Min).y,
                                      (corner & 4 ? shown->Bounds.Max : shown->Bounds.Min).z}));
  return bounds;
}

std::optional<float> Model::Intersect(const Ray& ray) const {
  if (!GetMesh()) return std::nullopt;
  const auto& place = GetObject().GetMatrix();
  std::vector<glm::vec3> corners;
  for (const auto& vertex : mesh->Vertices) corners.emplace_back(place * glm::vec4(vertex.Position, 1));
  std::optional<float> nearest;
  for (size_t i = 0; i + 2 < mesh->Indices.size(); i += 3) {
    const auto corner = [&](size_t index) -> const glm::vec3& { return corners[mesh->Indices[i + index]]; };
    glm::vec2 weights;
    float distance;
    // The triangle test can also report hits behind the origin, so distances of zero or less are
    // dropped.
    if (glm::intersectRayTriangle(ray.Origin, ray.Direction, corner(0), corner(1), corner(2), weights, distance) && distance > 0)
      nearest = std::min(nearest.value_or(distance), distance);
  }
  return nearest;
}

void Model::OnDraw(Frame& frame) const {
  if (!GetMesh() || Opacity <= 0) return;
  auto& instance = frame.Models.emplace_back();
  instance.Mesh = litMesh ? litMesh : mesh;
  instance.Transform = GetObject().GetMatrix();
  if (!mesh->Joints.empty())
    if (auto animator = GetObject().GetInParents<Animator>()) instance.Joints = animator->GetPose().Apply(*mesh);
  instance.Tint = Tint;
  instance.Highlight = Highlight;
  instance.Soot = Soot;
  instance.Opacity = Opacity;
  // A mask with one bit per layer: layer 3 becomes 8.
  instance.Layers = 1u << GetObject().GetLayer();
  instance.CastsShadow = CastsShadow;
  instance.Ground = Ground;
}

}  // namespace vantor::engine
