#pragma once
#include "engine/Scene/Routine.h"
#include "game/UI/GameWindowContext.h"

namespace vantor::currency {

struct CollectedData;

// What the player has just collected. It rises over all windows for a moment, and adds up what is collected meanwhile.
class CollectedContext : public GameWindowContext {
 public:
  static constexpr const char* WindowId = "Collected";

  Property<int> Credits, Emeralds, TYP, REP, Experience;

  static void Show(const CollectedData& collected);
  bool PausesPlay() const override { return false; }
  FIELDS(CollectedContext, BASE(GameWindowContext), Credits, Emeralds, TYP, REP, Experience)

 private:
  void Add(const CollectedData& collected);
  static Routine CloseSoon(Ptr<CollectedContext> self);
};

}  // namespace vantor::currency
