#pragma once
#include "game/Features/RealTimeOperations/Actions/Medical/ActionHeal.h"

namespace vantor::realtimeoperations {

// Takes over an interrupted treatment, so that the doctor gets up before doing anything else: New<ActionCancelHeal>(heal, AIM_NEWLIST).
class ActionCancelHeal : public ActionHeal {
 public:
  ActionCancelHeal(const Ptr<ActionHeal>& actionHeal, ActionInsertMode mode);

 protected:
  void StartAction() override;
};

}  // namespace vantor::realtimeoperations
