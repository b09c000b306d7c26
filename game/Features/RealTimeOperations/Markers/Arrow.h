#pragma once
#include <functional>

#include "engine/Scene/SceneObject.h"

namespace vantor::realtimeoperations {

// A clickable arrow in the scene that offers one way at a fork. Its first child carries its model.
class Arrow : public Behaviour {
 public:
  std::function<void(int subWay)> CallBack;
  int subWay = 0;
  glm::vec3 mainColor{1, .92f, .016f}, hoverColor{0, 1, 0};

  void OnUpdate() override;
  FIELDS(Arrow, BASE(Behaviour), subWay, mainColor, hoverColor)

 private:
  bool IsAt(glm::vec2 screenPoint) const;
};

}  // namespace vantor::realtimeoperations
