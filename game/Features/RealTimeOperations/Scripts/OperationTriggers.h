#pragma once
#include "game/Features/RealTimeOperations/Scripts/OperationTriggerScriptSystem.h"

namespace vantor::realtimeoperations {

// The trigger scripts of an operation, and the reactions that follow a little after one of them has fired.
class OperationTriggers : public Object {
 public:
  static constexpr float delayTriggerExecution = .49f, delayTriggerHint = 2;  // seconds

  Event<const std::string&> EventsTriggered, HintDue;  // with the script's id
  Event<> ReactionDone;

  void Add(const trigger::TriggerExpressionComponent& script, const SceneObject& eventGroup);
  int GetCount() const { return static_cast<int>(scripts.size()); }
  void Clear();

  void UpdateTriggers();  // fires the scripts whose expression holds now
  bool HasDelayedTrigger() const { return !delayedReactions.empty(); }
  void UpdateDelayTriggerAction(float timeElapsed);

 private:
  struct TriggerEventActionData {
    Ptr<OperationTriggerScriptSystem> Script;
    float SecondsLeft;
    void (OperationTriggers::*Action)(OperationTriggerScriptSystem&);
  };

  void RunEvents(OperationTriggerScriptSystem& script);
  void ShowHint(OperationTriggerScriptSystem& script) { HintDue(script.TypeId); }

  std::vector<Ptr<OperationTriggerScriptSystem>> scripts;
  std::vector<TriggerEventActionData> delayedReactions;
};

}  // namespace vantor::realtimeoperations
