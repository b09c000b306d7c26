#pragma once
#include "game/Backend/BackendSystem.h"
#include "game/Backend/PlayerStatus/PlayerRegistryData.h"
#include "game/Features/Tutorial/Data/TutorialHints.h"

namespace vantor::tutorial {

class TutorialHqWatcher;
class TutorialStep;

// Leads a new player through the ten main steps, stores how far they got, and unlocks the game at the end.
class TutorialSystem : public BackendSystemSingleton<TutorialSystem> {
 public:
  TutorialSystem();
  ~TutorialSystem() override;
  void Init(const Ptr<core::IAttributeTable>& configuration) override;
  void UpdateSystem(float seconds) override;

  const Ptr<TutorialStep>& GetRunningStep() const { return runningStep; }  // null between two steps
  FIELDS(TutorialSystem, BASE(BackendSystem))

 private:
  using StoredStatus = backend::playerstatus::TutorialResponseData;
  using StoredSpecialUnits = backend::playerstatus::TutorialSpecialUnitResponseData;

  void OnLoadTutorialStatus();
  void OnRealmStatusSuccess(const std::optional<std::string>& realm);
  void OnTutorialStatusSuccess(const StoredStatus& status);
  void OnTutorialSpecialUnitSuccess(const StoredSpecialUnits& units);
  void TutorialLoaded(bool isActive, int progress, int subStepProgress);

  void OnInitTutorial();
  void OnRequestTutorialEvent();
  void OnGameSceneLoaded();
  void OnHqOpened();
  void StartMission();
  void OnTutorialStepStarted();
  void OnTutorialMainStepFinished();
  Ptr<TutorialStep> CreateStep() const;
  void EndRunningStep();
  const char* GetMissionName() const;  // null for a step in the HQ

  void OnSaveProgress();
  void OnOperationWon();
  void SaveProgress();
  void StoreStatus(int progress, int subStepProgress);
  void SaveSpecialUnitReceived();
  template <class T>
  void Store(const char* key, const T& value);

  void ForceFinishTutorial();
  void TutorialFinished();
  void CleanUpTutorial();

  void SaveCurrentEventId(const core::GameEvent& event);

  int tutorialProgress = 0;         // the main step's number
  int tutorialSubStepProgress = 0;  // where that step starts
  bool isMissionWaiting = false;    // until the player has left the result of the last one
  Ptr<TutorialStep> runningStep;
  Ptr<TutorialHqWatcher> hqWatcher;
};

}  // namespace vantor::tutorial
