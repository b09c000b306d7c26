#pragma once
#include "game/Features/Constructions/Contexts/ConstructionContext.h"
#include "game/Features/RescueBase/Contexts/RescueBaseContext.h"
#include "tests/Support/GameDriver.h"

namespace vantor::backend::mock {
class MockServer;
}

namespace vantor::test {

// The player's headquarters: what stands there, and how it is looked at and tapped.
struct Hq {
  using Construction = Ptr<constructions::ConstructionContext>;

  static const rescuebase::RescueBaseContext& GetScreen();
  static const backend::mock::MockServer& GetServer();
  static std::vector<Construction> FindAll(std::string_view typePrefix);
  static Construction Find(std::string_view typePrefix);  // the first, or null
  static int GetLevel();
  static int CountUnitsAtHome(const std::string& unitType);

  static glm::vec2 ToScreen(Vector2I tile);
  static void LookAt(Vector2I tile);                  // drags it near the middle of the screen
  static void Tap(const Construction& construction);  // which collects its credits, celebrates its new level, or selects it
  static void Select(const Construction& construction, const std::string& windowId = "ringmenu");
  static void ChooseInRingMenu(std::string_view label, Caller caller = Caller::current());
};

}  // namespace vantor::test
