#pragma once
#include "game/Features/RealTimeOperations/Actions/ActionTypes.h"
#include "game/Features/RealTimeOperations/Commands/CommandType.h"

namespace vantor::realtimeoperations {

class VantorGameObject;
enum class OperationHook;

// One step of an object's work. It joins its owner's queue on construction and runs while it is at the front. Subclasses inherit the
// constructor and take their parameters in an Init method.
class Action : public Object {
 public:
  using enum ActionResult;
  using enum ActionInsertMode;

  Action(const Ptr<VantorGameObject>& owner, ActionInsertMode mode);

  const Ref<VantorGameObject> Owner;
  Ref<VantorGameObject> Target;
  bool TimeConsuming = false;  // a vehicle shows a bar for it

  // The owner or the target as a derived class, or null.
  template <class T>
  Ptr<T> GetOwner() const {
    return As<T>(Owner);
  }
  template <class T>
  Ptr<T> GetTarget() const {
    return As<T>(Target);
  }
  std::string GetActionName() const;
  // The progress for a vehicle's bar, from 0 to 1; nullopt hides the bar.
  virtual std::optional<float> GetProgress() const { return std::nullopt; }

  ActionResult OnUpdateAction(float timeElapsed);
  virtual void CancelAction() {}  // called if it is interrupted while running
  virtual void DeleteAction() {}  // called if it is discarded unfinished, running or not

 protected:
  virtual void StartAction() {}
  virtual ActionResult UpdateAction(float timeElapsed) { return AR_DEFAULT; }
  virtual void FinishAction() {}  // after AR_DONE

  bool IsFirstUpdate() const { return updateCounter == 0; }
  bool IsTargetInvalid(CommandType commandType) const;  // according to that command's check
  void Report(OperationHook hook) const;                // notifies the operation, with the owner and the target

  int updateCounter = 0;    // the number of completed steps
  float timeActive = 0;     // the seconds spent in completed steps
  bool ReturnDONE = false;  // ends it at its next step, without FinishAction

 private:
  bool firstCall = true;
};

}  // namespace vantor::realtimeoperations
