#pragma once
#include "game/Core/Vectors.h"

namespace vantor::realtimeoperations {

class VantorGameObject;

// Colours what orders are about: possible targets pulse, and the one that was chosen flashes for a second.
class TargetGlow : public Object {
 public:
  static TargetGlow& Current();  // the session's

  void Flash(const Ptr<VantorGameObject>& object);
  Ptr<VantorGameObject> GetFlashing() const;  // or null
  void Update();
  static void Paint(const VantorGameObject& object, glm::vec4 colour);

 private:
  Ref<VantorGameObject> flashing;
  float flashTime = 0;
};

}  // namespace vantor::realtimeoperations
