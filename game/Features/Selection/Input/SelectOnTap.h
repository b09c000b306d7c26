#pragma once
#include "engine/Input/Gesture.h"
#include "engine/Physics/Physics.h"
#include "game/Shell/EventManagerOperator.h"

namespace vantor::constructions {
class ConstructionContext;
}

namespace vantor::selection {

// A sign on the HQ map: a tap on it asks for a screen.
class MapSign : public Behaviour {
 public:
  FIELDS(MapSign, BASE(Behaviour))
};
class AutoMissionSign : public Behaviour {
 public:
  FIELDS(AutoMissionSign, BASE(Behaviour))
};

// A tap on the HQ map opens what a sign stands for, collects a depot's credits, or selects a construction. Its object has the
// recognisers for taps and long presses.
class SelectOnTap : public shell::EventManagerOperator {
 public:
  using ConstructionContext = constructions::ConstructionContext;

  // What the main camera shows at a point of the screen.
  static std::optional<ColliderHit> CastRay(glm::vec2 point, std::initializer_list<std::string_view> layers);
  static std::optional<ColliderHit> FindTapped(glm::vec2 point);                            // what the player sees there
  static Ptr<ConstructionContext> FindConstruction(const std::optional<ColliderHit>& hit);  // null if not found
  // Null if there is no street. Building boxes overhang adjacent streets, so the street need not be the nearest hit.
  static Ptr<ConstructionContext> FindStreet(glm::vec2 point);

  void OnTap(const Ptr<Gesture>& gesture);
  void OnLongPress(const Ptr<Gesture>& gesture);
  FIELDS(SelectOnTap, BASE(EventManagerOperator), OnTap, OnLongPress)

 protected:
  void Init() override;

 private:
  bool OpenSign(const SceneObject& object);
  bool UseConstruction(ConstructionContext& construction);            // taps its bubble or icon; false if it shows none
  static std::optional<ColliderHit> FindFreeGround(glm::vec2 point);  // where a street can begin
  void StartStreetFrom(const Gesture& gesture);
  bool MarkStreet(glm::vec2 point);  // false if there is none
  void TapStreet(glm::vec2 point);

  void OnEnableSelection(bool isSelectionEnabled) { isEnabled = isSelectionEnabled; }
  void OnBlockAllGestures(bool areBlocked) { isBlocked = areBlocked; }
  void OnStreetDrawn() { isStreetDrawn = true; }
  void OnStreetMenuHidden() { isStreetDrawn = false; }
  void OnMadeChangesToMarkedObjects(bool canClose) { canCloseDestroyMenu = canClose; }
  void OnSetHQUIInteractable(bool isInteractable) { isHqUiInteractable = isInteractable; }

  bool isEnabled = true, isBlocked = false, isHqUiInteractable = true, canCloseDestroyMenu = true;
  bool isStreetDrawn = false;  // and its menu asks whether to build it
};

}  // namespace vantor::selection
