#include "game/Core/GameEvent.h"

namespace vantor::core {

std::string GameEvent::ToText() const { return "Event: " + EventType.ToText() + " - Event data: " + EventData.ToText(); }

}  // namespace vantor::core
