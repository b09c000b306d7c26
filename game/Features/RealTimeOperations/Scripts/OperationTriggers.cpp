#include "game/Features/RealTimeOperations/Scripts/OperationTriggers.h"

#include "game/Core/Localization.h"

namespace vantor::realtimeoperations {

void OperationTriggers::Add(const trigger::TriggerExpressionComponent& script, const SceneObject& eventGroup) {
  scripts.push_back(New<OperationTriggerScriptSystem>());
  scripts.back()->Init(script, eventGroup);
}

void OperationTriggers::Clear() {
  scripts.clear();
  delayedReactions.clear();
}

void OperationTriggers::UpdateTriggers() {
  for (const auto& script : scripts) {
    if (!script->UpdateCondition()) continue;
    delayedReactions.push_back({script, delayTriggerExecution, &OperationTriggers::RunEvents});
    if (Localization::Get(script->TypeId).find("NOTEXT") == std::string::npos)
      delayedReactions.push_back({script, delayTriggerHint, &OperationTriggers::ShowHint});
  }
}

// A reaction stays in the list while it runs, so that the operation is not decided halfway through a script's events.
void OperationTriggers::UpdateDelayTriggerAction(float timeElapsed) {
  for (size_t i = delayedReactions.size(); i-- > 0;) {
    if ((delayedReactions[i].SecondsLeft -= timeElapsed) > 0) continue;
    const auto reaction = delayedReactions[i];
    Protect(*this, [&] { (this->*reaction.Action)(*reaction.Script); });
    delayedReactions.erase(delayedReactions.begin() + static_cast<std::ptrdiff_t>(i));
    ReactionDone();
  }
}

void OperationTriggers::RunEvents(OperationTriggerScriptSystem& script) {
  script.TriggerEvents();
  EventsTriggered(script.TypeId);
}

}  // namespace vantor::realtimeoperations
