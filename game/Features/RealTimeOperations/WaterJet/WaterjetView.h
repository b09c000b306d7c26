#pragma once
#include "game/Features/RealTimeOperations/WaterJet/GeometryProvider.h"

namespace vantor::realtimeoperations {

// Draws one aspect of a water jet. A jet may have any combination of views.
class WaterjetView : public ComponentUpdateElement {
 public:
  Ref<GeometryProvider> geometryProvider;
  FIELDS(WaterjetView, BASE(ComponentUpdateElement), geometryProvider)
};

}  // namespace vantor::realtimeoperations
