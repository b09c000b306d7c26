#pragma once
#include "engine/Graphics/Frame.h"
#include "engine/Scene/SceneObject.h"

namespace vantor::realtimeoperations {

// Draws the hose from a firefighter's hydrant, in a loop over the ground, to the nozzle that it sits on.
class HoseLine : public Behaviour {
 public:
  glm::vec4 Colour{0.98f, 0.85f, 0.45f, 1};
  float Width = 0.16f;

  void OnEnable() override { hydrant = nullptr; }
  void OnUpdate() override;
  void OnDraw(Frame& frame) const override;
  FIELDS(HoseLine, BASE(Behaviour), Colour, Width)

 private:
  std::vector<glm::vec3> GetCourse() const;

  Ref<SceneObject> firefighter;
  Ref<SceneObject> hydrant;  // remembered while the hose is being unscrewed
};

}  // namespace vantor::realtimeoperations
