#pragma once
#include "game/Backend/BackendSystem.h"
#include "game/Backend/PlayerStatus/PlayerRegistryData.h"
#include "game/Features/Tutorial/Systems/OneTimeHintBase.h"

namespace vantor::tutorial {

// Explains a feature when the player first meets it: one hint at a time, and each only once per player.
class OneTimeHintSystem : public BackendSystem {
 public:
  void Init(const Ptr<core::IAttributeTable>& configuration) override;
  void DeInit() override;
  FIELDS(OneTimeHintSystem, BASE(BackendSystem))

 private:
  void OnLoadOneTimeHintsStatus();
  void OnStatusLoaded(const backend::playerstatus::OneTimeHintResponseData& status);
  void SaveProgress();

  void OnFirstEncounter(const core::GameEvent& event);
  bool IsItPossibleToCreateOneTimeHint(OneTimeHintId id) const;
  bool IsWaiting(OneTimeHintId id) const;
  Ptr<OneTimeHintBase> CreateHint(OneTimeHintId id) const;
  void OnUpdateOneTimeHints();
  void PlayFirstHint();
  void TriggerOneTimeHint(OneTimeHintId id);
  void OnShowHint(OneTimeHintId id);
  void OnSupervisorEndHint();

  void OnSystemsInitialized() { isSystemLoaded = true; }
  void OnVisitingPlayer() { visitingPlayer = true; }
  void OnLeavingPlayer() { visitingPlayer = false; }

  std::map<OneTimeHintId, bool> oneTimeHints;  // true once shown
  std::vector<Ptr<OneTimeHintBase>> waiting;   // the first is being played
  bool isSystemLoaded = false, visitingPlayer = false;
};

}  // namespace vantor::tutorial
