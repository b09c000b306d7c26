#pragma once
#include "game/Features/RealTimeOperations/Actions/Action.h"

namespace vantor::realtimeoperations {

class SimpleObject;

// A firefighter screws his hose to a hydrant. They are linked as soon as the action is queued.
class ActionAttachHose : public Action {
 public:
  using Action::Action;

  static constexpr const char* clipAttachHose = "TOVIK_FIREFIGHTER_HOSE_01";

  void Init(const Ptr<SimpleObject>& hydrant);
  void DeleteAction() override;

 protected:
  void StartAction() override;
  ActionResult UpdateAction(float timeElapsed) override;
  void FinishAction() override;

 private:
  Ref<SimpleObject> Hydrant;
};

}  // namespace vantor::realtimeoperations
