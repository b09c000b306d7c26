#pragma once
#include "engine/Scene/Routine.h"
#include "game/UI/GameWindowContext.h"

namespace vantor::supplycrate {

struct SupplyCrateData;

// A locked crate with its price, or an open one with its content.
class SupplyCrateWindowContext : public GameWindowContext {
 public:
  static constexpr const char* WindowId = "SupplyCrate";

  Property<bool> Locked, Collected, XmasCrate;
  Property<int> Cost, Amount;
  Property<std::string> Type;
  Property<std::string> ModelName, ContentPicture;

  static void Open(const SupplyCrateData& crate, bool isXmasCrate, const std::string& modelName);
  void Close(const Value& returnValue = {}) override;

  void OnUnlockButtonClick();
  void OnCollectButtonClick();
  FIELDS(SupplyCrateWindowContext, BASE(GameWindowContext), Locked, Collected, XmasCrate, Cost, Amount, Type, ModelName, ContentPicture,
         OnUnlockButtonClick, OnCollectButtonClick)

 private:
  void OnCollect();
  static Routine FadeOut(Ptr<SupplyCrateWindowContext> self);
};

}  // namespace vantor::supplycrate
