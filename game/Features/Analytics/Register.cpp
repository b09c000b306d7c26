#include "game/Features/Analytics/Register.h"

#include "game/Features/Analytics/Behaviours/FocusTracker.h"
#include "game/Features/Analytics/Systems/AnalyticsSystem.h"
#include "game/Shell/Systems.h"

namespace vantor::analytics {

void Register() {
  Systems::Register<AnalyticsSystem>();
  Types::Register<FocusTracker>();
}

}  // namespace vantor::analytics
