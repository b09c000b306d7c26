#include "game/Features/RealTimeOperations/WaterJet/ComponentUpdateSequence.h"

namespace vantor::realtimeoperations {

void ComponentUpdateSequence::OnEnable() {
  if (activateOnEnable && !elements.empty() && elements.front()) elements.front()->SetEnabled(true);
}

void ComponentUpdateSequence::UpdateElement(float seconds) {
  for (size_t i = elements.size(); i-- > 0;) {
    const auto element = elements[i].Lock();
    if (!element) continue;
    if (element->IsEnabled()) element->UpdateElement(seconds);
    if (element->IsFinished()) elements.erase(elements.begin() + i);
  }
}

}  // namespace vantor::realtimeoperations
