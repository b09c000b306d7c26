/*
 * Collects unit counts by type and packs them as JSON into form fields for requesting or lending.
 */
#include "game/Features/Syndicate/Data/SyndicateUnitsData.h"

#include <nlohmann/json.hpp>

#include "engine/Core/Json.h"

namespace vantor::syndicate {

void AbstractSyndicateUnitsData::AddUnit(const std::string& typeId, int count) {
  auto entry = std::ranges::find(units, typeId, &Details::UnitId);
  if (entry == units.end()) {
    // insert returns the new element's position, which replaces the end iterator that the
    // insertion made invalid.
    entry = units.insert(units.end(), Details());
    entry->UnitId = typeId;
  }
  // A type has one entry: adding 2 and then 3 of it gives 5.
  entry->Count += count;
}

int AbstractSyndicateUnitsData::GetUnitCount(const std::string& typeId) const {
  const auto entry = std::ranges::find(units, typeId, &Details::UnitId);
  return entry == units.end() ? 0 : entry->Count;
}

std::string AbstractSyndicateUnitsData::ToText() const {
  std::string text = "Units: ";
  for (const auto& unit : units) text += unit.UnitId + "=" + std::to_string(unit.Count) + " ";
  return text;
}

backend::FormFields RequestSyndicateUnitsData::ToJsonDictionary() const { return {{"json", WriteJson(*this).dump()}}; }

// The request's id travels beside the JSON, as a form field of its own.
backend::FormFields SentSyndicateUnitsData::ToJsonDictionary() const { return {{"json", WriteJson(*this).dump()}, {"id", requestId}}; }

}  // namespace vantor::syndicate
