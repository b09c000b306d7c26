#pragma once

#include "game/Backend/BackendSystem.h"
#include "game/Backend/Visiting/IBackendVisiting.h"
#include "game/Features/Visiting/Events/VisitingEventData.h"
#include "game/Input/Block.h"
#include "game/Shell/Loading/LoadingScreenManager.h"

namespace vantor::visiting {

// Takes the player to another HQ and back. No scene changes: behind the loading screen the data passes from system to system.
class VisitPlayerSystem : public BackendSystem {
 public:
  Ref<shell::LoadingScreenManager> LoadingScreenManager;

  void Init(const Ptr<core::IAttributeTable>& configuration) override;
  FIELDS(VisitPlayerSystem, BASE(BackendSystem), KEY(LoadingScreenManager, "Vantor.LoadingScreenManager"))

 private:
  using VisitAnswer = backend::visiting::HqVisitResponseData;

  void OnVisitPlayer(const Ptr<VisitPlayerData>& data);
  void OnPlayerToVisitDataLoaded();
  void StayHome();
  void OnBackendVisitPlayer(const Ptr<VisitAnswer>& answer);
  Ptr<PlayerVisitedData> MakeVisitedData(const VisitAnswer& answer) const;
  void TrackVisit(const PlayerVisitedData& visited);

  void OnLeavePlayer();
  void OnLocalPlayerDataLoaded();
  void LeavePlayer();
  void RequestOwnData();
  void CheckLeavePlayer();

  void BeginTransition(const EnumValue& firstStage);
  void EndTransition();
  void OnLoadingProgress();
  void OnComplete();

  int visitedFriendsId = -1;
  float loadingProgress = 0;
  Ptr<PlayerLeftData> playerLeftData;
  int awaitedAnswers = 0;        // on the way home
  Ptr<input::Block> transition;  // while the player is on a way; a second tap begins no other
};

}  // namespace vantor::visiting
