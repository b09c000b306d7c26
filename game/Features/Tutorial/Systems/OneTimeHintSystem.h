#pragma once
#include "game/Backend/BackendSystem.h"
#include "game/Backend/PlayerStatus/PlayerRegistryData.h"
#include "game/Core/GameEvent.h"
#include "game/Features/Tutorial/Data/TutorialHints.h"

namespace vantor::tutorial {

// Explains a feature when the player first meets it: one hint at a time, and each only once per player.
class OneTimeHintSystem : public BackendSystem {
 public:
  void Init(const Ptr<core::IAttributeTable>& configuration) override;
  void UpdateSystem(float seconds) override;
  FIELDS(OneTimeHintSystem, BASE(BackendSystem))

 private:
  struct Hint;
  enum class State { Waiting, Spoken, Pointing };
  static const std::vector<Hint>& GetHints();

  void OnLoadOneTimeHintsStatus();
  void OnStatusLoaded(const backend::playerstatus::OneTimeHintResponseData& status);
  void MarkAsShown(OneTimeHintId id);

  void OnFirstEncounter(const core::GameEvent& event);
  bool IsNews(const Hint& hint) const;
  bool IsWaiting(OneTimeHintId id) const;
  bool IsOutdated(OneTimeHintId id) const;
  void OnOperationFinished();

  void Enter(State next);
  void ChooseNext();
  void ShowItsPlace() const;
  int FindClearableArea() const;
  void Speak();
  void OnSupervisorClicked();
  void OnSupervisorSilenced(const core::GameEvent& event);
  void OnSupervisorSpoke(const core::GameEvent& event);
  void OnInterrupted();
  void OnRead();
  void End();

  void OnSystemsInitialized() { isSystemLoaded = true; }

  std::set<OneTimeHintId> shown;
  std::vector<const Hint*> waiting;
  const Hint* current = nullptr;  // one of them, which the player is to read now
  State state = State::Waiting;
  float stateTime = 0, untilNextAdvice = 0, untouchedTime = 0;  // seconds
  bool isSystemLoaded = false;
};

}  // namespace vantor::tutorial
