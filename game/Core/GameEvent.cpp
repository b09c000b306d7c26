#include "game/Core/GameEvent.h"

#include "engine/Core/TextFormat.h"
#include "game/Core/FrameworkEvent.h"

namespace vantor::core {

std::string GameEvent::ToText() const { return "Event: " + EventType.ToText() + " - Event data: " + EventData.ToText(); }

std::string ComponentStatusChangedEventData::ToText() const {
  return Format("Component: {0}, Duration: {1}, EntityId: {2}, IsEnabled: {3}", Component->ToText(),
                Duration ? Value(*Duration).ToText() : "", EntityId, IsEnabled);
}

}  // namespace vantor::core
