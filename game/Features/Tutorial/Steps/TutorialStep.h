#pragma once
#include "game/Features/Tutorial/Steps/TutorialListener.h"

namespace vantor::core {
class EntityManager;
}

namespace vantor::shell {
class Window;
}

namespace vantor::tutorial {

class TutorialHintController;

// One line of a step's script.
struct TutorialSubStep {
  TutorialStepEvent StartEvent;       // its id; queued when it starts
  EnumValue EndEvent;                 // its next arrival ends the sub-step
  std::function<void()> OnStartStep;  // may be empty
};

// A main step of the tutorial: a script of sub-steps, each of which waits for one event.
// The tutorial system creates a new object whenever a step starts, so a repeated mission begins with a clean slate.
class TutorialStep : public TutorialListener {
 public:
  static constexpr float ShowHintTime = 20;  // seconds until a big hint ends by itself, with AllowAutoSkip
  static constexpr bool AllowAutoSkip = false;

  TutorialStep();
  ~TutorialStep() override;

  void Init(int id, Ptr<core::EventManager> events, Ptr<core::EntityManager> entities);
  void Start(int index);  // a position outside the script starts it from the top
  virtual void Update();  // each frame while it runs
  void Abort();

  bool IsRunning() const { return isRunning; }
  bool IsBigHintShown() const { return isBigHintShown; }
  TutorialStepEvent GetSubStep() const { return tutorialSubSteps[progress].StartEvent; }
  int GetProgress() const { return progress; }
  int GetProgressById(TutorialStepEvent id) const;  // or -1
  bool IsInStep(TutorialStepEvent id) const;
  bool IsInStep(std::initializer_list<TutorialStepEvent> ids) const;
  void GoToStep(TutorialStepEvent id);

  static void MoveCameraToPosition(glm::vec3 position, float delay = 0);
  // Moves the camera only if the player doesn't see the place: he may be about to tap it.
  static void ShowPlace(glm::vec3 place, glm::vec3 cameraPosition);

 protected:
  virtual void CreateSubSteps() = 0;  // by AddSubStep, in playing order
  virtual void SetEventListeners();   // overrides call this first
  virtual Ptr<TutorialHintController> CreateHintController();
  virtual TutorialStepEvent GetResumePoint(TutorialStepEvent stored) const { return stored; }  // a sub-step that can be played
  virtual void OnEnded() {}                                                                    // finished or aborted

  void AddSubStep(TutorialStepEvent id, EnumValue endEvent, std::function<void()> onStart = {});
  template <class T>
  void AddSubStep(TutorialStepEvent id, EnumValue endEvent, void (T::*onStart)()) {
    AddSubStep(id, endEvent, [this, onStart] { (static_cast<T*>(this)->*onStart)(); });
  }
  void GoToStepAfter(TutorialStepEvent id) { GoToStep(tutorialSubSteps.at(GetProgressById(id) + 1).StartEvent); }
  void FinishCurrentSubStep();  // stops waiting for its end event
  void Finished();
  void SaveProgress();
  void SaveSpecialUnitsReceived();
  void ShowHint(HintId id);
  void HideHint();

  Ptr<core::EntityManager> EntityManager;

 private:
  void StartSubStep(int index);
  void OnFinishedSubStep();
  void UnregisterListeners();
  void OnWindowOpened(const Ptr<shell::Window>& window);
  void OnSupervisorEndHint();
  void OnHintTimedOut(int subStep);
  void OnBigHintChanged(bool isShown) { isBigHintShown = isShown; }
  void OnCloseRingMenu();
  void OnFinishBuildWindowClose();

  int stepId = 0;
  std::vector<TutorialSubStep> tutorialSubSteps;
  int progress = 0;  // position of the running sub-step
  bool isRunning = false, isBigHintShown = false;
  std::optional<HintId> bigHint;  // the one shown by the running sub-step
  Ptr<TutorialHintController> hintController;
};

}  // namespace vantor::tutorial
