/*
 * Declares the bindable data of the level-up window, which has to be filled from outside.
 */
#pragma once
#include "game/Features/Upgrading/Contexts/UnlockedFeatureContext.h"
#include "game/UI/GameWindowContext.h"

namespace vantor::upgrading {

// Shows what the HQ's new level brings.
class HqLevelUpWindowContext : public GameWindowContext {
 public:
  static constexpr const char* WindowId = "HQLevelUpInfo";

  // Set this before the window closes, as OnClose chooses the hint by it.
  Property<int> Level;
  Collection<Ptr<UnlockedFeatureContext>> UnlockedFeatures;

  void OnClose();
  FIELDS(HqLevelUpWindowContext, BASE(GameWindowContext), Level, UnlockedFeatures, OnClose)
};

}  // namespace vantor::upgrading
