#pragma once
#include "engine/Scene/SceneObject.h"
#include "game/Features/RealTimeOperations/Game/OperationBase.h"

namespace vantor::cutscene {

// One step of a cutscene. All steps start together, and each runs on its own clock: it waits for its delay, then plays.
class CutsceneElement : public Behaviour {
 public:
  float startDelay = 0, duration = 0;  // seconds of game time

  void Init(const Ptr<realtimeoperations::OperationBase>& runningOperation);
  void StartCutscene();
  virtual void OnCutscneFinished() {}  // the last step is over

  FIELDS(CutsceneElement, BASE(Behaviour), startDelay, duration)

 protected:
  virtual void Load() {}  // finds what it needs in the assembled map
  virtual void BeforeStart() {}
  virtual void OnStepStarted() {}
  virtual void OnStepUpdate(float progress) {}  // each frame, eased from 0 to 1
  virtual void OnStepFinished() {}

  void FinishCutscneElement();                                  // may come early; only the first call counts
  static Ptr<SceneObject> FindTarget(const std::string& name);  // an active object if there is one; logs if there is none at all

  Ref<realtimeoperations::OperationBase> operation;

 private:
  Routine Play();

  bool isRunning = false;
};

// The cutscene that opens one operation.
struct CutsceneData : Behaviour {
  std::string missionId;                               // the operation's server id
  std::vector<Ref<CutsceneElement>> cutsceneElements;  // by default all on and below its object
  FIELDS(CutsceneData, BASE(Behaviour), missionId, cutsceneElements)
};

// A step that only waits.
struct WaitingData : CutsceneElement {
  FIELDS(WaitingData, BASE(CutsceneElement))
};

}  // namespace vantor::cutscene
