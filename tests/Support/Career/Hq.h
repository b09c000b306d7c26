#pragma once
#include "game/Features/Constructions/Contexts/ConstructionContext.h"
#include "game/Features/RescueBase/Contexts/RescueBaseContext.h"
#include "tests/Support/GameDriver.h"

namespace vantor::test {

// The player's headquarters: what stands there, and how it is looked at and tapped.
struct Hq {
  using Construction = Ptr<constructions::ConstructionContext>;

  static const rescuebase::RescueBaseContext& GetScreen();
  static std::vector<Construction> FindAll(std::string_view typePrefix);
  static Construction Find(std::string_view typePrefix);  // the first, or null
  static int GetLevel();
  static bool IsFinished(const Construction& building);  // a timer ends a moment before the new level is there
  static int CountUnits(const std::string& unitType);
  static int CountUnitsAtHome(const std::string& unitType);

  static Vector2I GetMiddle(const Construction& construction);
  static glm::vec2 ToScreen(Vector2I tile);
  static void LookAt(Vector2I tile);                  // drags it near the middle of the screen
  static void Tap(const Construction& construction);  // which collects its credits, celebrates its new level, or selects it
  static void TapNear(Vector2I tile, const std::function<bool(glm::vec2)>& hits);  // on a free point of the screen that passes the test
  static bool IsCrateAt(glm::vec2 point);                                          // a tap finds it even behind a building
  static void Select(const Construction& construction, const std::string& windowId = "ringmenu");
  static void ChooseInRingMenu(std::string_view label, Caller caller = Caller::current());
};

}  // namespace vantor::test
