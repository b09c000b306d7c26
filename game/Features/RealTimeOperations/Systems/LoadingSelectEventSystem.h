#pragma once
#include "game/Backend/BackendSystem.h"

namespace vantor::realtimeoperations {

// Carries out what the player chooses in an operation's briefing: start, back, or false alarm.
class LoadingSelectEventSystem : public BackendSystem {
 public:
  void Init(const Ptr<core::IAttributeTable>& configuration) override;
  FIELDS(LoadingSelectEventSystem, BASE(BackendSystem))

 private:
  void OnStart(int entityId);
  void OnBack();
  void OnFalseAlarm(int entityId);
  void OnConfirmFalseAlarm(int entityId);
};

}  // namespace vantor::realtimeoperations
