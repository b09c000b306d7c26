#pragma once
#include "engine/Graphics/Visible.h"
#include "engine/Scene/SceneObject.h"

namespace vantor::engine {

// Shows a model where its object stands. An animator on the object or above it moves the model's joints.
class Model : public Behaviour, public Visible {
 public:
  glm::vec3 Tint{1};
  glm::vec4 Highlight{0};  // this colour is mixed in, as much as its alpha says
  float Soot = 0;          // from 0 to 1: black stains spread over it
  float Opacity = 1;
  bool CastsShadow = true;
  bool Ground = false;  // lies flat under everything else

  const std::string& GetModelName() const { return name; }
  void SetModelName(std::string newName);  // by its name in the library, with slots: "depot main=fire"
  const std::shared_ptr<const MeshData>& GetMesh() const;
  void SetMesh(std::shared_ptr<const MeshData> newMesh);  // one made while the game runs
  Bounds GetBounds() const;                               // in the scene

  void SetLightmap(int index, glm::vec4 scaleOffset);  // a slot of the scene's light maps; -1 for none

  void Show(Frame& frame) const override;

 private:
  std::string name;
  mutable std::shared_ptr<const MeshData> mesh;
  std::shared_ptr<const MeshData> litMesh;  // shown in its place if there is a light map

  FIELDS(Model, BASE(Behaviour), KEY(name, "Name"), Tint, Highlight, Soot, Opacity, CastsShadow, Ground)
};

}  // namespace vantor::engine
