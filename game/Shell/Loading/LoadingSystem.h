#pragma once
#include "game/Backend/BackendSystem.h"
#include "game/Core/PerGame.h"
#include "game/Shell/Loading/LoadingScreenManager.h"
#include "game/Shell/Loading/LoadingSequence.h"

namespace vantor::shell {

// Decides what is loaded when, from the start of the program to the HQ, into operations and back, and shows the progress.
class LoadingSystem : public BackendSystem {
 public:
  static inline PerGame<bool> IsGameLoaded{false};  // the account is loaded
  static inline PerGame<bool> IsHQLoaded{false};
  static inline PerGame<bool> IsRTELoaded{false};  // an operation is loaded and has not been left

  Ref<shell::LoadingScreenManager> LoadingScreenManager;

  void Init(const Ptr<core::IAttributeTable>& configuration) override;
  void UpdateSystem(float seconds) override;
  FIELDS(LoadingSystem, BASE(BackendSystem), KEY(LoadingScreenManager, "Vantor.LoadingScreenManager"))

 private:
  void OnSceneLoaded(const std::string& scene);
  void OnGameSceneLoaded();
  void OnFinishedLoadingGame();
  void OnFinishedLoadingHQ();
  void OnFinishedLoadingTutorial();
  void OnFinishedLoadingRTE();
  void OnFinishedBackToHQ();
  void OnTutorialInitialized(bool startsWithMission);
  void OnIncreaseProgress(const core::GameEvent& event);
  void OnWaitSomeFrames();
  void OnBenchmarkFinished();
  void OnLoadPlayerRegistry();
  void OnUnhandledEvent(const EnumValue& event);

  // Makes the progress bar count the steps of these sequences together.
  void ShareProgress(std::initializer_list<Ptr<LoadingSequence>> sequences);
  void SetProgress(float progress);
  EnumValue GetCurrentStep() const;  // the event that must be answered next; none if nothing is being loaded
  void WatchCurrentStep();

  Ptr<LoadingSequence> gameInit, rescueBase, tutorial, realTimeEvent, backToHQ;
  float totalLoadingSteps = 1, currentLoadingStep = 0;
  EnumValue watchedStep;
  float secondsInStep = 0;
};

}  // namespace vantor::shell
