/*
 * Builds the one-line texts of events and their data, with records joined from name and value
 * pairs.
 */
#include "game/Core/GameEvent.h"

#include "game/Core/FrameworkEvent.h"
#include "game/Core/RecordText.h"

namespace vantor::core {

std::string RecordText(std::initializer_list<std::pair<const char*, Value>> values) {
  std::string text;
  // The separator depends on the text so far: A with 1 and B with 2 become "A: 1, B: 2".
  for (const auto& [name, value] : values) text += (text.empty() ? "" : ", ") + std::string(name) + ": " + value.ToText();
  return text;
}

std::string GameEvent::ToText() const { return "Event: " + EventType.ToText() + " - Event data: " + EventData.ToText(); }

std::string ComponentStatusChangedEventData::ToText() const {
  return RecordText(
      {{"Component", Component}, {"Duration", Duration ? Value(*Duration) : Value()}, {"EntityId", EntityId}, {"IsEnabled", IsEnabled}});
}

}  // namespace vantor::core
