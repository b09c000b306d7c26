#pragma once
#include "game/Backend/BackendSystem.h"
#include "game/Backend/PlayerStatus/PlayerRegistryData.h"
#include "game/Core/GameEvent.h"
#include "game/Features/Tutorial/Data/TutorialHints.h"

namespace vantor::tutorial {

class Advice;
struct OneTimeHint;

// Notices when the player first meets a feature, and lets the chief explain it: once per player.
class OneTimeHintSystem : public BackendSystem {
 public:
  void Init(const Ptr<core::IAttributeTable>& configuration) override;
  bool IsWaiting(OneTimeHintId id) const { return waiting.contains(id) && waiting.at(id); }
  void MarkAsShown(const OneTimeHint& hint);
  FIELDS(OneTimeHintSystem, BASE(BackendSystem))

 private:
  void OnLoadOneTimeHintsStatus();
  void OnStatusLoaded(const backend::playerstatus::OneTimeHintResponseData& status);
  void OnWaitingLoaded(const backend::playerstatus::OneTimeHintResponseData& status);
  void OnFirstEncounter(const core::GameEvent& event);
  bool IsNews(const OneTimeHint& hint) const;
  void Announce(const OneTimeHint& hint);
  void StoreWaiting();
  void OnOperationFinished();
  void OnSupervisorClicked();

  std::set<OneTimeHintId> shown;
  std::map<OneTimeHintId, Ref<Advice>> waiting;  // null once it was given or dropped
  std::map<std::string, bool> stored;            // which of them the server knows
};

}  // namespace vantor::tutorial
