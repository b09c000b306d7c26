#pragma once
#include "game/Features/RealTimeOperations/Actions/Medical/ActionLoadPerson.h"

namespace vantor::realtimeoperations {

// Takes over an interrupted loading, so that the paramedics get up first: New<ActionCancelLoadPerson>(load, AIM_NEWLIST).
class ActionCancelLoadPerson : public ActionLoadPerson {
 public:
  ActionCancelLoadPerson(const Ptr<ActionLoadPerson>& actionLoadPerson, ActionInsertMode mode);

 protected:
  void StartAction() override;
};

}  // namespace vantor::realtimeoperations
