#pragma once

#include "game/Backend/BackendSystem.h"
#include "game/Backend/Visiting/IBackendVisiting.h"
#include "game/Features/Visiting/Events/VisitingEventData.h"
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
  void OnBackendVisitPlayer(const Ptr<VisitAnswer>& answer);
  Ptr<PlayerVisitedData> MakeVisitedData(const VisitAnswer& answer) const;
  void TrackVisit(const PlayerVisitedData& visited);

  void OnLeavePlayer();
  void OnLocalPlayerDataLoaded();
  void RequestOwnData(const backend::OnSuccess<Ptr<PlayerLeftData>>& onRead, const backend::OnError& onError);
  void OnOwnData(const Ptr<PlayerLeftData>& own);
  void LeavePlayer(const Ptr<PlayerLeftData>& own);

  void BeginTransition(const EnumValue& firstStage);
  void EndTransition();
  void OnLoadingProgress();
  void OnComplete();

  int visitedFriendsId = -1;
  float loadingProgress = 0;
};

}  // namespace vantor::visiting
