/*
 * Searches the id and value pairs of a target, either for one number or for all texts under an id.
 */
#include "game/Features/RealTimeOperations/Objectives/TargetValues.h"

#include "engine/Core/TextValue.h"
#include "game/Core/Logging/LogFactory.h"

namespace vantor::realtimeoperations {

std::optional<float> TargetValues::GetNumber(std::string_view id, std::string_view otherId) const {
  std::optional<float> found;
  for (const auto& entry : target.TargetValues) {
    if (entry.ValueId != id && (otherId.empty() || entry.ValueId != otherId)) continue;
    // An unreadable entry does not erase an earlier one: "40" followed by "abc" gives 40. Infinity
    // and NaN are refused, too.
    if (const auto number = ParseNumber<float>(entry.Value); number && std::isfinite(*number))
      found = number;
    else
      Logger<Objective>().LogWarning("Editor | {0} of '{1}' is not a number: {2}", entry.ValueId, target.TargetName, entry.Value);
  }
  return found;
}

std::vector<std::string> TargetValues::GetTexts(std::string_view id) const {
  std::vector<std::string> texts;
  for (const auto& entry : target.TargetValues)
    if (entry.ValueId == id) texts.push_back(entry.Value);
  // Repeated ids are all kept here, in the server's order.
  return texts;
}

}  // namespace vantor::realtimeoperations
