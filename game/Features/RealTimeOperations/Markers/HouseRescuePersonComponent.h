#pragma once
#include "engine/Core/FieldsInSource.h"
#include "engine/Scene/SceneObject.h"
#include "game/Shell/EventManagerOperator.h"

namespace vantor::realtimeoperations {

class AmbientPersonPlaceHolder;
class Human;

// A person trapped in a house: a figure waves at the window until the turntable ladder brings the real person down.
class HouseRescuePersonComponent : public shell::EventManagerOperator {
 public:
  HouseRescuePersonComponent();
  ~HouseRescuePersonComponent() override;

  Ref<AmbientPersonPlaceHolder> AmbientWindowPerson;
  Ref<Human> TrappedHuman;
  Ref<SceneObject> VehicleAlignment;  // the ladder vehicle takes its rotation
  float HouseRescueTimeMultiplicator = 0;

  bool IsRunningObjectiveDone = false;  // true while the person waits to be saved
  bool IsBlockedByDLF = false;          // a ladder is at work here
  Ref<SceneObject> InitializedAmbientPerson;

  void StartRescue();  // runs the three steps below
  void InitObjective();
  void ActivateDecorationObjects();
  void HideInjuredPersonAndSetHouse();

  void DisappearDecorationHuman();
  void FinishObjectiveAndAppearInjuredPerson();
  void ActivatePersonAndRemoveFromHouse();

  FIELDS_IN_SOURCE(HouseRescuePersonComponent)
};

}  // namespace vantor::realtimeoperations
