#pragma once
#include "engine/Scene/SceneObject.h"

namespace vantor::realtimeoperations {

// The stretcher at the end of a helicopter's rope, empty or occupied.
class HelicopterStrechterBehaviour : public Behaviour {
 public:
  Ref<SceneObject> FullState, AnchorPoint;

  void Load() { FullState->SetActive(true); }
  void Unload() { FullState->SetActive(false); }

  void OnStart() override { Unload(); }
  void OnLateUpdate() override {
    if (AnchorPoint) GetObject().SetPosition(AnchorPoint->GetPosition());
  }
  FIELDS(HelicopterStrechterBehaviour, BASE(Behaviour), FullState, AnchorPoint)
};

}  // namespace vantor::realtimeoperations
