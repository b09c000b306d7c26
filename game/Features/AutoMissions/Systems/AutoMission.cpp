#include "game/Features/AutoMissions/Systems/AutoMission.h"

#include "game/Features/Currency/Components/CurrencyComponent.h"
#include "game/Features/Locking/Components/LockComponents.h"

namespace vantor::automissions {

static int64_t ToMilliseconds(float seconds) { return static_cast<int64_t>(seconds * 1000); }

static Ptr<locking::LockedByRescueTeamsComponent> CreateUnitLock(const backend::automissions::ServerAutoMission& record) {
  const auto lock = New<locking::LockedByRescueTeamsComponent>();
  for (const auto& units : record.RequiredUnits) {
    auto& team = *lock->RequiredRescueTeams.emplace_back(New<locking::RescueTeamRequirement>());
    team.TypeId = units.TypeId;
    team.Count = units.Count;
    team.Coins = units.Coins;
    team.EXP = units.EXP;
  }
  return lock;
}

Ptr<AutoMission> AutoMission::Create(core::EntityManager& entities, const Ptr<backend::automissions::ServerAutoMission>& record) {
  constexpr float blockSeconds = 24 * 3600;
  const auto mission = New<AutoMission>();
  mission->Record = record;

  mission->Identity = New<AutoMissionComponent>();
  mission->Identity->ServerId = record->Id;
  mission->Identity->TypeId = record->TypeId;
  mission->Identity->IsLocked = record->IsLocked;

  mission->Reward = New<AutoMissionRewardComponent>();
  mission->Reward->ExperienceReward = record->RewardExperience;
  mission->Reward->BoosterFactor = std::max(record->BoosterFactor, 1.f);

  mission->Timing = New<AutoMissionTimingComponent>();
  mission->Timing->TotalSeconds = static_cast<float>(record->IsLocked ? record->LockDuration : record->TotalDuration);
  mission->Timing->FinishedTimestamp = ServerTime::UnixMilliTimestamp() + ToMilliseconds(record->GetRemainingDuration());
  if (record->Running) mission->Run(record->GetRemainingDuration());

  mission->Blocked = New<AutoMissionBlockedComponent>();
  mission->Blocked->FinishedTimestamp = record->BlockedTimeStamp;
  mission->Blocked->TotalSeconds = blockSeconds;

  const auto lock = CreateUnitLock(*record);
  const auto pay = New<currency::CurrencyComponent>();
  pay->Credits = record->RewardCredits;
  pay->EMeralds = record->RewardEmeralds;

  mission->EntityId = entities.CreateEntity();
  entities.InitEntity(mission->EntityId,
                      std::vector<Ptr<EntityComponent>>{mission->Identity, lock, mission->Reward, mission->Timing, mission->Blocked, pay});
  return mission;
}

std::map<std::string, int> AutoMission::GetUnitQuantities() const {
  std::map<std::string, int> quantities;
  for (const auto& units : Record->RequiredUnits) quantities[units.TypeId] += units.Count;
  return quantities;
}

void AutoMission::Run(float seconds) {
  Timing->Starting = false;
  Timing->Running = true;
  Timing->FinishedTimestamp = ServerTime::UnixMilliTimestamp() + ToMilliseconds(seconds);
}

void AutoMission::Discard(int64_t startTimestamp, float seconds) {
  Timing->TotalSeconds = seconds;
  Timing->FinishedTimestamp = startTimestamp + ToMilliseconds(seconds);
  Record->BlockedTimeStamp = Blocked->FinishedTimestamp = startTimestamp + ToMilliseconds(Blocked->TotalSeconds);
}

}  // namespace vantor::automissions
