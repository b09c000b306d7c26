#include "game/UI/Contexts/InformationWindowContext.h"

namespace vantor::ui {

void InformationWindowContext::Answer(const Ptr<core::GameEvent>& action, const std::function<void()>& callback, bool staysOpen) {
  if (auto events = GetEventManager(); events && action) events->QueueEvent(*action);
  if (callback) callback();
  if (!staysOpen) Close(false);
}

}  // namespace vantor::ui
