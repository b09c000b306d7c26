#include "game/Features/Leaderboards/Systems/PlayerLadderSystem.h"

#include "engine/Core/TextValue.h"
#include "engine/Storage/Device.h"
#include "game/Backend/HqLevel/IBackendHqLevel.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Features/Friends/Events/FriendsEvents.h"
#include "game/Features/Leaderboards/Events/LeaderboardEvents.h"
#include "game/Shell/Loading/LoadingSystem.h"

namespace vantor::leaderboards {

static bool IsOfOwnRegion(const backend::leagues::ServerLeagueOpsPlayerData& row) {
  return ToUpper(row.Language) == ToLanguageCode(Device::Current().Language);
}

void PlayerLadderSystem::Init(const Ptr<core::IAttributeTable>& configuration) {
  BackendSystem::Init(configuration);
  Listen(PlayerLadderEvent::Init, &PlayerLadderSystem::OnInit);
  Listen(PlayerLadderEvent::Request, &PlayerLadderSystem::OnRequest);
  Listen(friends::FriendsEvent::FriendListUpdated, &PlayerLadderSystem::OnFriendListUpdated);
}

void PlayerLadderSystem::OnInit() {
  Logger(this).LogDebug("[PlayerLadderSystem.OnInit]");
  const bool isAskedFor = shell::LoadingSystem::IsHQLoaded;
  Do(
      {.Name = "show the ladder",
       .ErrorCode = backend::MessageErrorCodes::BACKEND_LEAGUE_OPS,
       .Explain = isAskedFor ? backend::Deed::ShowReason : nullptr,
       .Undo = Then(&PlayerLadderSystem::OnRefused),
       .Meanwhile = isAskedFor ? backend::Meanwhile::PlayerMayGiveUp : backend::Meanwhile::PlayGoesOn},
      [this](const auto& onDone, const auto& onError) { Backend->Leagues->GetPlayerLadder(onDone, onError); },
      &PlayerLadderSystem::OnLadder);
}

void PlayerLadderSystem::OnLadder(const Ptr<backend::leagues::LeagueOpsResponseData>& ladder) {
  leagueOpsResponseData = ladder;
  EventManager->QueueEvent(PlayerLadderEvent::Initialized, GetLadderInitializedData());
}

// Loading goes on without it.
void PlayerLadderSystem::OnRefused() { EventManager->QueueEvent(PlayerLadderEvent::Initialized); }

void PlayerLadderSystem::OnRequest(PlayerLadderMode mode) {
  if (!leagueOpsResponseData) return;
  const bool isFiltered = mode == PlayerLadderMode::Region || mode == PlayerLadderMode::Friends;
  EventManager->QueueEvent(PlayerLadderEvent::Initialized,
                           isFiltered ? GetFilteredLadderInitializedData(mode) : GetLadderInitializedData());
}

Ptr<PlayerLadderInitializedData> PlayerLadderSystem::GetLadderInitializedData() const {
  auto data = New<PlayerLadderInitializedData>();
  data->PlayerId = Backend->PlayerId;
  data->CurrentHQLevel = Backend->HqLevel->GetCurrentHQLevel();
  data->LeagueOpsResponseData = leagueOpsResponseData;
  return data;
}

Ptr<PlayerLadderInitializedData> PlayerLadderSystem::GetFilteredLadderInitializedData(PlayerLadderMode mode) const {
  auto ladder = New<backend::leagues::LeagueOpsResponseData>();
  ladder->League = leagueOpsResponseData->League;
  for (const auto& row : leagueOpsResponseData->Players)
    if (mode == PlayerLadderMode::Region ? IsOfOwnRegion(*row) : IsSelfOrFriend(*row)) ladder->Players.push_back(row);

  auto data = GetLadderInitializedData();
  data->LeagueOpsResponseData = ladder;
  return data;
}

bool PlayerLadderSystem::IsSelfOrFriend(const Row& row) const {
  if (!row.Id) return false;
  if (*row.Id == Backend->PlayerId) return true;
  const auto isRow = [id = std::to_string(*row.Id)](const auto& item) { return item->Id == id && !item->Pending; };
  return friendItems && std::ranges::any_of(*friendItems, isRow);
}

}  // namespace vantor::leaderboards
