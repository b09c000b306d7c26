#pragma once
#include "game/Features/RealTimeOperations/Actions/Action.h"

namespace vantor::realtimeoperations {

// Ends a trip off the map: hands over the patients, prisoners and wreck, and removes the unit unless it comes back.
class ActionArrivedAtBase : public Action {
 public:
  using Action::Action;

 protected:
  void StartAction() override;

 private:
  bool ComesBack() const;
};

}  // namespace vantor::realtimeoperations
