#pragma once
#include "game/UI/GameWindowContext.h"

namespace vantor::supplycrate {

// A locked crate with its price, or an open one with its content.
class SupplyCrateWindowContext : public GameWindowContext {
 public:
  static constexpr const char* WindowId = "SupplyCrate";

  Property<bool> Locked, Collected;
  Property<int> Cost, Amount;
  Property<std::string> Type;

  void OnUnlockButtonClick();
  void OnCollectButtonClick();
  FIELDS(SupplyCrateWindowContext, BASE(GameWindowContext), Locked, Collected, Cost, Amount, Type, OnUnlockButtonClick,
         OnCollectButtonClick)
};

}  // namespace vantor::supplycrate
