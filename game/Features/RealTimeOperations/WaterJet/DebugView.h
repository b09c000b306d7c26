#pragma once
#include "engine/Graphics/Frame.h"
#include "game/Features/RealTimeOperations/WaterJet/WaterjetView.h"

namespace vantor::realtimeoperations {

// Draws the jet's rings and centre line in red, for tuning a jet. No shipped template has one.
class DebugView : public WaterjetView {
 public:
  void UpdateElement(float) override {}
  void OnDraw(Frame& frame) const override;
  FIELDS(DebugView, BASE(WaterjetView))
};

}  // namespace vantor::realtimeoperations
