#pragma once
#include "engine/Input/Gesture.h"
#include "engine/Scene/SceneObject.h"

namespace vantor::realtimeoperations {

class VantorGameObject;
class VantorMobileObject;

// Turns taps on the scene into selections and orders. The operation adds it to its camera, beside the TapRecognizer.
class SelectionManagement : public Behaviour {
 public:
  void OnTap(const Ptr<Gesture>& tap);

  static void OpenRingMenu(const Ptr<VantorMobileObject>& unit);            // also selects the unit
  static void TapBesideMenu(glm::vec2 screenPoint, bool hasAskedForOrder);  // may open another unit's, or the same one again
  static void TapBadge(const Ptr<VantorMobileObject>& unit);                // opens its menu, unless the badge hides a lit target
  static void ShowCommands(const Ptr<VantorMobileObject>& unit, std::string_view advice = "");  // opens the menu without selecting

  FIELDS(SelectionManagement, BASE(Behaviour), OnTap)

 private:
  static void TapScene(glm::vec2 screenPoint);
  static bool AskForOrder(const Ptr<VantorGameObject>& target);
};

}  // namespace vantor::realtimeoperations
