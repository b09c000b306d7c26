#pragma once
#include "game/Features/RealTimeOperations/Actions/Police/ActionFromCover.h"

namespace vantor::realtimeoperations {

// The special forces aim at a gangster and fire one shot.
class ActionShootPerson : public ActionFromCover {
 public:
  ActionShootPerson(const Ptr<VantorGameObject>& owner, ActionInsertMode mode) : ActionFromCover(owner, mode, "Shoot") {}

  void Init(const Ptr<Human>& gangster);

 private:
  void Strike(Human& officer, Human& gangster) override;
};

}  // namespace vantor::realtimeoperations
