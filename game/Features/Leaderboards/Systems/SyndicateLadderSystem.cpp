#include "game/Features/Leaderboards/Systems/SyndicateLadderSystem.h"

#include "game/Backend/HqLevel/IBackendHqLevel.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Features/Hourglass/Events/HourglassEvents.h"
#include "game/Features/Leaderboards/Events/LeaderboardEventData.h"
#include "game/Features/Leaderboards/Events/LeaderboardEvents.h"

namespace vantor::leaderboards {

void SyndicateLadderSystem::Init(const Ptr<core::IAttributeTable>& configuration) {
  BackendSystem::Init(configuration);
  Listen(SyndicateLadderEvent::Init, &SyndicateLadderSystem::OnInit);
  Listen(SyndicateLadderEvent::Request, &SyndicateLadderSystem::OnRequest);
}

void SyndicateLadderSystem::OnInit() {
  if (std::exchange(isRequesting, true)) return;
  Backend->Leagues->GetSyndicatesLadder(Then(&SyndicateLadderSystem::OnLadder), Then(&SyndicateLadderSystem::OnGetLadderError));
}

void SyndicateLadderSystem::OnLadder(const Ptr<backend::leagues::LeagueSyndicatesResponseData>& ladder) {
  isRequesting = false;
  leagueSyndicatesResponseData = ladder;
  OnRequest();
  EventManager->QueueEvent(hourglass::HourglassEvents::CloseWindow);
}

void SyndicateLadderSystem::OnGetLadderError(const Ptr<backend::ErrorResponseData>& error) {
  Logger(this).LogError("[SyndicateLadderSystem.OnGetPlayerLadderError]");
  isRequesting = false;
  Backend->OnServerErrorDefault(error, backend::MessageErrorCodes::BACKEND_LEAGUE_OPS);
}

void SyndicateLadderSystem::OnRequest() {
  if (!leagueSyndicatesResponseData) return;
  auto data = New<SyndicateLadderInitializedData>();
  data->SyndicateId = -1;
  data->CurrentHQLevel = Backend->HqLevel->GetCurrentHQLevel();
  data->LeagueSyndicatesResponseData = leagueSyndicatesResponseData;
  EventManager->QueueEvent(SyndicateLadderEvent::Initialized, data);
}

}  // namespace vantor::leaderboards
