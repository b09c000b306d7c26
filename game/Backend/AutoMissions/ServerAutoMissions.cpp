#include "game/Backend/AutoMissions/ServerAutoMissions.h"

#include "engine/Core/TextValue.h"
#include "game/Backend/KnownContent.h"

namespace vantor::backend::automissions {

namespace {

template <class Answer>
Ptr<Answer> WithServerId(int serverId) {
  auto answer = New<Answer>();
  answer->ServerId = serverId;
  return answer;
}

Ptr<ServerAutoMission> CreateMission(const AutoEventRegistryData& data) {
  auto mission = New<ServerAutoMission>();
  mission->TotalDuration = data.Duration * 60;
  mission->TypeId = data.Identifier;
  mission->RequiredUnits = data.RequiredUnits;
  mission->MaxUnits = data.MaxUnits;
  for (const auto& reward : data.Rewards)
    if (reward.Type == AutoEventRegistryData::RewardTypeCredits)
      mission->RewardCredits += reward.Amount;
    else if (reward.Type == AutoEventRegistryData::RewardTypeEmeralds)
      mission->RewardEmeralds += reward.Amount;
    else if (reward.Type == AutoEventRegistryData::RewardTypeExperience)
      mission->RewardExperience += reward.Amount;
    else
      Console::Warn("Unknwon reward type: " + reward.Type);
  return mission;
}

Ptr<ServerAutoMission> Find(const FindAllAutoMissionsResponseData& response, const std::string& typeId) {
  const auto found = std::ranges::find(response.Missions, typeId, [](const auto& mission) { return mission->TypeId; });
  return found == response.Missions.end() ? nullptr : *found;
}

// What a newer client has sent out can be watched and collected here, and keeps those of its units busy that this client knows.
void LeaveOutNewer(std::vector<Ptr<ServerAutoMission>>& missions) {
  for (const auto& mission : missions) {
    mission->IsNewer = !KnownContent::Includes(*mission);
    if (mission->IsNewer)
      std::erase_if(mission->RequiredUnits, [](const auto& units) { return !KnownContent::IncludesUnit(units.TypeId); });
  }
  std::erase_if(missions, [](const auto& mission) { return mission->IsNewer && !mission->Running; });
}

// The stored list may be longer than its valid part.
template <class T>
std::span<const T> GetFirst(const std::vector<T>& list, int count) {
  return std::span(list).first(std::clamp(count, 0, static_cast<int>(list.size())));
}

}  // namespace

// Loads the catalogue, then the running and the offered missions, then the lock times.
void ServerAutoMissions::FindAll(OnFound onSuccess, OnError onError) {
  backend->GameRegistry->GetOrDefault<std::vector<AutoEventRegistryData>>(
      "autoevents",
      [=, this](const std::vector<AutoEventRegistryData>& events) {
        auto response = New<FindAllAutoMissionsResponseData>();
        for (const auto& event : events) response->Missions.push_back(CreateMission(event));
        AddRunningMissions(response, onSuccess);
      },
      onError);
}

void ServerAutoMissions::AddRunningMissions(const Ptr<FindAllAutoMissionsResponseData>& response, OnFound onSuccess) {
  backend->Read<std::vector<MissionGamesResponseData::ItemData>>(
      "mission/games", {},
      [=, this](const std::vector<MissionGamesResponseData::ItemData>& games) {
        for (const auto& game : games) {
          const auto mission = Find(*response, game.TypeId);
          if (!mission) continue;
          mission->Id = game.Id;
          mission->Running = true;
          mission->RunningDuration = static_cast<float>(game.RunningDuration);
          mission->BoosterFactor = std::max(ParseNumber<float>(game.BoosterFactor).value_or(1), 1.f);
        }
        LeaveOutNewer(response->Missions);
        AddActiveMissions(response, onSuccess);
      },
      backend->DefaultError(MessageErrorCodes::BACKEND_MISSION_GAMES));
}

void ServerAutoMissions::AddActiveMissions(const Ptr<FindAllAutoMissionsResponseData>& response, OnFound onSuccess) {
  LoadActiveMissions(
      [=, this](const Ptr<ActiveMissionsArrayPlayerRegistry>& stored) {
        unknownMissions = {};
        if (!stored) return onSuccess(response);
        for (const auto& deleted : GetFirst(stored->Deleted, stored->DeletedLenght))
          if (const auto mission = Find(*response, deleted.TypeId))
            mission->BlockedTimeStamp = deleted.TimeStamp;
          else
            unknownMissions.Deleted.push_back(deleted);
        for (const auto& active : GetFirst(stored->Data, stored->Lenght))
          if (const auto mission = Find(*response, active.TypeId)) {
            mission->IsActive = true;
            mission->IsLocked = active.IsLocked && !mission->Running;
          } else {
            unknownMissions.Data.push_back(active);
          }
        if (std::ranges::any_of(response->Missions, [](const auto& mission) { return mission->IsLocked; }))
          AddLocks(response, onSuccess);
        else
          onSuccess(response);
      },
      backend->DefaultError(MessageErrorCodes::BACKEND_GET_INDEX));
}

// All errands share one lock.
void ServerAutoMissions::AddLocks(const Ptr<FindAllAutoMissionsResponseData>& response, OnFound onSuccess) {
  backend->Read<std::vector<LocksResponseData>>(
      "user/locks", {},
      [=](const std::vector<LocksResponseData>& locks) {
        const auto found = std::ranges::find(locks, LocksResponseData::AutoMissions, &LocksResponseData::Cat);
        const auto lock = found == locks.end() ? LocksResponseData() : *found;
        for (const auto& mission : response->Missions) {
          if (!mission->IsLocked) continue;
          mission->RunningDuration = static_cast<float>(lock.Age);
          mission->LockDuration = lock.Age + lock.Eta;
        }
        onSuccess(response);
      },
      backend->DefaultError(MessageErrorCodes::BACKEND_USER_LOCKS));
}

void ServerAutoMissions::CancelMission(int serverId, OnSuccess<Ptr<CancelAutoMissionResponseData>> onSuccess, OnError onError) {
  backend->Ensure(
      "mission/abort", {{"game_id", serverId}}, [=] { onSuccess(WithServerId<CancelAutoMissionResponseData>(serverId)); }, onError,
      RequestKind::Repeatable);
}

void ServerAutoMissions::ClaimMissionReward(int serverId,
                                            OnSuccess<Ptr<ClaimMissionRewardResponseData>, Ptr<MissionClaimResponseData>> onSuccess,
                                            OnError onError) {
  backend->Ensure<Ptr<MissionClaimResponseData>>(
      "mission/claim", {{"game_id", serverId}},
      [=](const Ptr<MissionClaimResponseData>& claim) {
        if (claim->Status == MissionClaimResponseData::StatusGranted)
          onSuccess(WithServerId<ClaimMissionRewardResponseData>(serverId), claim);
        else
          onError(New<ErrorResponseData>(claim->Status, "Auto Event was still running"));
      },
      onError);
}

void ServerAutoMissions::ClaimFromDepot(int serverId, int64_t timestamp,
                                        OnSuccess<Ptr<MissionDepotClaimResponseData>, Ptr<ClaimMissionRewardResponseData>> onSuccess,
                                        OnError onError) {
  backend->Ensure<Ptr<MissionDepotClaimResponseData>>(
      "hq/collect", {{"item_id", serverId}, {"timestamp", timestamp}},
      [=](const Ptr<MissionDepotClaimResponseData>& claim) { onSuccess(claim, WithServerId<ClaimMissionRewardResponseData>(serverId)); },
      onError, RequestKind::Repeatable);
}

void ServerAutoMissions::CompleteMissionImmediately(
    int serverId, OnSuccess<Ptr<CompleteMissionImmediatelyResponseData>, Ptr<MissionClaimResponseData>> onSuccess, OnError onError) {
  backend->Ensure<Ptr<MissionClaimResponseData>>(
      "mission/claim", {{"game_id", serverId}, {"do_pay", true}},
      [=](const Ptr<MissionClaimResponseData>& claim) { onSuccess(WithServerId<CompleteMissionImmediatelyResponseData>(serverId), claim); },
      onError);
}

void ServerAutoMissions::StartMission(const std::string& missionIdentifier, OnSuccess<Ptr<StartAutoMissionResponseData>> onSuccess,
                                      OnError onError) {
  backend->Ensure<Ptr<MissionAcceptResponseData>>(
      "mission/accept", {{"identifier", missionIdentifier}, {"type", MissionAutoType}, {"difficulty", 1}},
      [=](const Ptr<MissionAcceptResponseData>& accepted) { onSuccess(WithServerId<StartAutoMissionResponseData>(accepted->MissionId)); },
      onError);
}

void ServerAutoMissions::StartDeleteMission(const std::string& missionIdentifier, OnSuccess<Ptr<DeleteAutoMissionResponseData>> onSuccess,
                                            OnError onError) {
  backend->Ensure<Ptr<MissionDeletedResponseData>>(
      "mission/ae_lock", {{"identifier", missionIdentifier}, {"type", MissionAutoType}},
      [=](const Ptr<MissionDeletedResponseData>& deleted) {
        auto response = New<DeleteAutoMissionResponseData>();
        response->Duration = deleted->Duration;
        response->Status = deleted->Status;
        onSuccess(response);
      },
      onError);
}

void ServerAutoMissions::DeleteMissionImmediately(
    const std::string& missionIdentifier,
    OnSuccess<Ptr<DeleteMissionImmediatelyResponseData>, Ptr<MissionDeletedFinishedResponseData>> onSuccess, OnError onError) {
  backend->Change<Ptr<MissionDeletedFinishedResponseData>>(
      "mission/ae_unlock", {},
      [=](const Ptr<MissionDeletedFinishedResponseData>& finished) {
        auto response = New<DeleteMissionImmediatelyResponseData>();
        response->MissionIdentifier = missionIdentifier;
        onSuccess(response, finished);
      },
      onError);
}

void ServerAutoMissions::SaveActiveMissions(const Ptr<ActiveMissionsArrayPlayerRegistry>& missionData, OnSuccess<bool> onSuccess,
                                            OnError onError) {
  const auto stored = New<ActiveMissionsArrayPlayerRegistry>(*missionData);
  stored->Data.insert(stored->Data.end(), unknownMissions.Data.begin(), unknownMissions.Data.end());
  stored->Deleted.insert(stored->Deleted.end(), unknownMissions.Deleted.begin(), unknownMissions.Deleted.end());
  stored->Lenght = static_cast<int>(stored->Data.size());
  stored->DeletedLenght = static_cast<int>(stored->Deleted.size());
  backend->UserRegistry->Put("active_missions", stored, onSuccess, onError);
}

void ServerAutoMissions::LoadActiveMissions(OnSuccess<Ptr<ActiveMissionsArrayPlayerRegistry>> onSuccess, OnError onError) {
  backend->UserRegistry->GetOrDefault("active_missions", onSuccess, onError);
}

}  // namespace vantor::backend::automissions
