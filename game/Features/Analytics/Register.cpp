#include "game/Features/Analytics/Register.h"

#include "game/Core/Systems.h"
#include "game/Features/Analytics/Behaviours/FocusTracker.h"
#include "game/Features/Analytics/Systems/AnalyticsSystem.h"

namespace vantor::analytics {

void Register() {
  Systems::Register<AnalyticsSystem>();
  Types::Register<FocusTracker>();
}

}  // namespace vantor::analytics
