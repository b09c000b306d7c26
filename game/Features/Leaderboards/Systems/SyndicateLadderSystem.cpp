/*
 * Requests the ranking when the init event arrives, keeps the answer, and serves later requests
 * from that copy. A successful load runs through OnLadder into OnRequest, so the first delivery
 * and the repeated ones build the same event. A refused load still queues Initialized, but without
 * data, so listeners have to cope with null.
 */
#include "game/Features/Leaderboards/Systems/SyndicateLadderSystem.h"

#include "game/Backend/HqLevel/IBackendHqLevel.h"
#include "game/Features/Leaderboards/Events/LeaderboardEventData.h"
#include "game/Features/Leaderboards/Events/LeaderboardEvents.h"

namespace vantor::leaderboards {

void SyndicateLadderSystem::Init(const Ptr<core::IAttributeTable>& configuration) {
  BackendSystem::Init(configuration);
  Listen(SyndicateLadderEvent::Init, &SyndicateLadderSystem::OnInit);
  Listen(SyndicateLadderEvent::Request, &SyndicateLadderSystem::OnRequest);
}

void SyndicateLadderSystem::OnInit() {
  Do(
      {.Name = "show the alliances' ladder",
       .ErrorCode = backend::MessageErrorCodes::BACKEND_LEAGUE_OPS,
       .Undo = Then(&SyndicateLadderSystem::OnRefused),
       .Meanwhile = backend::Meanwhile::PlayerMayGiveUp},
      [this](const auto& onDone, const auto& onError) { Backend->Leagues->GetSyndicatesLadder(onDone, onError); },
      &SyndicateLadderSystem::OnLadder);
}

void SyndicateLadderSystem::OnLadder(const Ptr<backend::leagues::LeagueSyndicatesResponseData>& ladder) {
  leagueSyndicatesResponseData = ladder;
  OnRequest();
}

// A ladder stored earlier is left as it is, so later requests can still be answered with it.
void SyndicateLadderSystem::OnRefused() { EventManager->QueueEvent(SyndicateLadderEvent::Initialized); }

void SyndicateLadderSystem::OnRequest() {
  // A request that comes before the ladder gets no reply of its own; OnLadder calls this method
  // again once the ladder is stored.
  if (!leagueSyndicatesResponseData) return;
  auto data = New<SyndicateLadderInitializedData>();
  data->SyndicateId = -1;
  data->CurrentHQLevel = Backend->HqLevel->GetCurrentHQLevel();
  data->LeagueSyndicatesResponseData = leagueSyndicatesResponseData;
  EventManager->QueueEvent(SyndicateLadderEvent::Initialized, data);
}

}  // namespace vantor::leaderboards
