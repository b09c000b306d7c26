#include "game/Core/GameEvent.h"

#include "engine/Core/TextFormat.h"
#include "game/Core/FrameworkEvent.h"
#include "game/Core/RecordText.h"

namespace vantor::core {

std::string RecordText(std::initializer_list<std::pair<const char*, Value>> values) {
  std::string text;
  for (const auto& [name, value] : values) text += (text.empty() ? "" : ", ") + std::string(name) + ": " + value.ToText();
  return text;
}

std::string GameEvent::ToText() const { return "Event: " + EventType.ToText() + " - Event data: " + EventData.ToText(); }

std::string ComponentStatusChangedEventData::ToText() const {
  return Format("Component: {0}, Duration: {1}, EntityId: {2}, IsEnabled: {3}", Component->ToText(),
                Duration ? Value(*Duration).ToText() : "", EntityId, IsEnabled);
}

}  // namespace vantor::core
