#pragma once
#include "game/UI/GameEntityContext.h"

namespace vantor::constructions {

class ConstructionContext;
struct DepotClaimedData;

// Shows credits over a building: the bubble that offers those of a depot, and the sum that floats up when the player gets some.
class CreditsBubble : public ui::GameEntityContext {
 public:
  explicit CreditsBubble(Ref<ConstructionContext> construction);
  void Update(float seconds) override;

 protected:
  void SetEventListeners() override;

 private:
  bool IsDue(float seconds);
  void OnDepotClaimed(const Ptr<DepotClaimedData>& claimed);
  void OnAutoMissionRewardClaimed(int credits);
  void OnSuppressRewardIcon();
  void OnDepotCreditsReceived();
  void FloatUp(int credits, float seconds);

  Ref<ConstructionContext> construction;
  float delay = 0;         // seconds until the bubble may appear
  float floatingTime = 0;  // seconds left for the sum
};

}  // namespace vantor::constructions
