#pragma once
#include "engine/Graphics/Frame.h"
#include "engine/Scene/SceneObject.h"

namespace vantor::engine {

// Shows a model at its object's position. An animator on the object or an ancestor moves the model's joints.
class Model : public Behaviour {
 public:
  glm::vec3 Tint{1};
  glm::vec4 Highlight{0};  // mixed in by its alpha
  float Soot = 0;          // how much of it is stained black, from 0 to 1
  float Opacity = 1;
  bool CastsShadow = true;
  bool Ground = false;  // lies flat under everything else

  const std::string& GetModelName() const { return name; }
  void SetModelName(std::string newName);  // by its name in the library, with slots: "depot main=fire"
  const std::shared_ptr<const MeshData>& GetMesh() const;
  void SetMesh(std::shared_ptr<const MeshData> newMesh);  // for meshes built at run time
  Bounds GetBounds() const;                               // in world space
  std::optional<float> Intersect(const Ray& ray) const;   // the distance along the ray to its surface; nullopt if the ray passes it by

  void SetLightmap(int index, glm::vec4 scaleOffset);  // a lightmap slot, or -1 for none

  void OnDraw(Frame& frame) const override;

 private:
  std::string name;
  mutable std::shared_ptr<const MeshData> mesh;
  std::shared_ptr<const MeshData> litMesh;  // shown instead of the mesh if there is a lightmap

  FIELDS(Model, BASE(Behaviour), KEY(name, "Name"), Tint, Highlight, Soot, Opacity, CastsShadow, Ground)
};

}  // namespace vantor::engine
