#include "game/Features/Player/Components/PlayerComponents.h"

namespace vantor::player {

int CountersComponent::GetObjectiveCount(std::string_view objective) const {
  static const std::map<std::string_view, Counter> counters{{"burns", Counter::ExtinguishedFires},
                                                            {"injuries", Counter::TreatedInjuries},
                                                            {"wrecks", Counter::RemovedWrecks},
                                                            {"criminals", Counter::ArrestedCriminals}};
  const auto found = counters.find(objective);
  return found == counters.end() ? 0 : GetCounter(found->second);
}

}  // namespace vantor::player
