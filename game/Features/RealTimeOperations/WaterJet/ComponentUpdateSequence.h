#pragma once
#include "game/Features/RealTimeOperations/WaterJet/ComponentUpdateElement.h"

namespace vantor::realtimeoperations {

// Updates its elements from the last to the first, and drops those that have finished.
class ComponentUpdateSequence : public ComponentUpdateElement {
 public:
  bool activateOnEnable = true;  // enables the first element
  std::vector<Ref<ComponentUpdateElement>> elements;

  void UpdateElement(float seconds) override;
  void OnEnable() override;
  FIELDS(ComponentUpdateSequence, BASE(ComponentUpdateElement), activateOnEnable, elements)
};

}  // namespace vantor::realtimeoperations
