#include "game/Backend/Mock/MockAutoMissions.h"

#include <cmath>

#include "game/Backend/Mock/MockPlayerStatus.h"
#include "game/Backend/Mock/MockUnits.h"
#include "game/Backend/Shop/CurrencyUtils.h"

namespace vantor::backend::mock {

using automissions::AutoEventRegistryData;
using automissions::LocksResponseData;
using automissions::MissionClaimResponseData;
using automissions::MissionGamesResponseData;
using backend::shop::CurrencyUtils;

void MockAutoMissions::AddEndpoints() {
  server->Serve("mission/games", this, &MockAutoMissions::GetRunning);
  server->Serve("mission/claim", this, &MockAutoMissions::Claim);
  server->Serve("mission/ae_lock", this, &MockAutoMissions::Discard);
  server->Serve("mission/ae_unlock", this, &MockAutoMissions::FinishDiscard);
  server->Serve("user/locks", this, &MockAutoMissions::GetLocks);
}

automissions::MissionAcceptResponseData MockAutoMissions::Start(const std::string& typeId) {
  const auto* type = server->GameData.FindErrand(typeId);
  if (!type) throw MockRefusal("1", "No mission for mission type ", typeId, " found.");
  for (const auto& [id, errand] : GetData().Errands)
    if (errand.TypeId == typeId) throw MockRefusal("2", "Mission for mission type ", typeId, " already running.");

  automissions::MissionAcceptResponseData answer;
  answer.MissionId = GetData().NextGameId++;
  answer.Duration = type->Duration * 60;
  auto& errand = GetData().Errands[answer.MissionId];
  errand.TypeId = typeId;
  errand.StartedAt = server->GetSeconds();
  errand.BoosterFactor = server->PlayerStatus->GetBoosterFactor();
  return answer;
}

bool MockAutoMissions::Cancel(int gameId) { return GetData().Errands.erase(gameId) > 0; }

const AutoEventRegistryData& MockAutoMissions::GetMissionType(const MockErrand& errand) const {
  static const AutoEventRegistryData none;  // for an errand from an older catalogue
  const auto* type = server->GameData.FindErrand(errand.TypeId);
  return type ? *type : none;
}

int MockAutoMissions::GetRemainingSeconds(const MockErrand& errand) const {
  return server->GetSecondsUntil((errand.StartedAt + GetMissionType(errand).Duration * 60) * 1000);
}

int MockAutoMissions::GetBusyUnits(const std::string& typeId) const {
  int units = 0;
  for (const auto& [id, errand] : GetData().Errands)
    for (const auto& requirement : GetMissionType(errand).RequiredUnits)
      if (requirement.TypeId == typeId && GetRemainingSeconds(errand) > 0) units += requirement.Count;
  return units;
}

std::vector<MissionGamesResponseData::ItemData> MockAutoMissions::GetRunning(const MockRequest&) {
  std::vector<MissionGamesResponseData::ItemData> answer;
  for (const auto& [id, errand] : GetData().Errands) {
    auto& running = answer.emplace_back();
    running.Id = id;
    running.GameType = automissions::IBackendAutoMissions::MissionAutoType;
    running.TypeId = errand.TypeId;
    running.RunningDuration = static_cast<int>(server->GetSeconds() - errand.StartedAt);
    running.AutoEvent.RemainingDuration = GetRemainingSeconds(errand);
    running.AutoEvent.Status =
        running.AutoEvent.RemainingDuration > 0 ? MissionClaimResponseData::StatusProgress : MissionClaimResponseData::StatusGranted;
    running.BoosterFactor = Value(errand.BoosterFactor).ToText();
  }
  return answer;
}

// Each unit type adds its own share, which grows with research.
int MockAutoMissions::GetCredits(const MockErrand& errand) const {
  float credits = 0;
  for (const auto& requirement : GetMissionType(errand).RequiredUnits)
    credits += static_cast<float>(requirement.Coins) * server->Units->GetLevelData(requirement.TypeId).AERewardCrFactor;
  return static_cast<int>(std::round(credits));
}

MissionClaimResponseData MockAutoMissions::Claim(const MockRequest& request) {
  const int id = request.GetInt("game_id");
  const auto found = GetData().Errands.find(id);
  if (found == GetData().Errands.end())
    throw MockRefusal(request.GetFlag("do_pay") ? "autoMissionsCompleteError" : "autoMissionsClaimError", "Auto mission not found: ", id);
  const auto errand = found->second;
  int experience = 0, emeralds = 0;
  for (const auto& reward : GetMissionType(errand).Rewards) {
    if (reward.Type == AutoEventRegistryData::RewardTypeExperience) experience += reward.Amount;
    if (reward.Type == AutoEventRegistryData::RewardTypeEmeralds) emeralds += reward.Amount;
  }

  MissionClaimResponseData answer;
  if (const int remaining = GetRemainingSeconds(errand); remaining > 0) {
    answer.Status = MissionClaimResponseData::StatusProgress;
    if (!request.GetFlag("do_pay")) return answer;
    const auto factor = server->GameData.GetSetting("AE_EMXP_Factor").ToText();
    answer.Paid.EmeraldsPaid = CurrencyUtils::GetEmeraldCosts(static_cast<float>(remaining), experience, factor);
    server->PlayerStatus->Pay({.EMeralds = answer.Paid.EmeraldsPaid});
  }
  GetData().Errands.erase(found);
  const auto boost = [&](int reward) {
    return reward + static_cast<int>(std::round(static_cast<float>(reward) * (errand.BoosterFactor - 1)));
  };
  answer.Status = MissionClaimResponseData::StatusGranted;
  answer.Rewards.RewardCredits = boost(GetCredits(errand));
  answer.Rewards.RewardEmeralds = emeralds;
  answer.Rewards.RewardExperience = boost(experience);
  server->PlayerStatus->Earn({.Credits = *answer.Rewards.RewardCredits, .EMeralds = emeralds});
  server->PlayerStatus->AddExperience(*answer.Rewards.RewardExperience);
  return answer;
}

// --- A discarded errand keeps its place for a while

automissions::MissionDeletedResponseData MockAutoMissions::Discard(const MockRequest& request) {
  auto& data = GetData();
  const auto typeId = request.GetText("identifier");
  if (!server->GameData.FindErrand(typeId)) throw MockRefusal("1", "No mission for mission type ", typeId, " found.");
  if (data.LockedUntil > server->GetSeconds()) throw MockRefusal("2", "Another mission is being discarded.");
  data.LockedAt = server->GetSeconds();
  data.LockedUntil = data.LockedAt + static_cast<int>(server->GameData.Settings.Locks.AELockTimeSec);
  automissions::MissionDeletedResponseData answer;
  answer.Duration = server->GameData.Settings.Locks.AELockTimeSec;
  answer.Status = automissions::MissionDeletedResponseData::StatusWait;
  return answer;
}

automissions::MissionDeletedFinishedResponseData MockAutoMissions::FinishDiscard(const MockRequest&) {
  automissions::MissionDeletedFinishedResponseData answer;
  answer.Duration = static_cast<float>(std::max<int64_t>(0, GetData().LockedUntil - server->GetSeconds()));
  answer.PaidEM = CurrencyUtils::GetEmeraldCosts(answer.Duration);
  server->PlayerStatus->Pay({.EMeralds = answer.PaidEM});
  GetData().LockedUntil = 0;
  return answer;
}

std::vector<LocksResponseData> MockAutoMissions::GetLocks(const MockRequest&) {
  const auto now = server->GetSeconds();
  std::vector<LocksResponseData> answer;
  if (GetData().LockedUntil <= now) return answer;
  auto& lock = answer.emplace_back();
  lock.Cat = LocksResponseData::AutoMissions;
  lock.Age = static_cast<int>(now - GetData().LockedAt);
  lock.Eta = static_cast<int>(GetData().LockedUntil - now);
  return answer;
}

}  // namespace vantor::backend::mock
