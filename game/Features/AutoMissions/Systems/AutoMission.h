#pragma once
#include "game/Backend/AutoMissions/ServerAutoMission.h"
#include "game/Core/EntityManager.h"
#include "game/Features/AutoMissions/Components/AutoMissionComponents.h"

namespace vantor::automissions {

// A mission in the player's list: its entity, and its record in the server's catalogue.
struct AutoMission : Object {
  int EntityId = 0;
  Ptr<backend::automissions::ServerAutoMission> Record;
  Ptr<AutoMissionComponent> Identity;
  Ptr<AutoMissionRewardComponent> Reward;
  Ptr<AutoMissionTimingComponent> Timing;
  Ptr<AutoMissionBlockedComponent> Blocked;

  static Ptr<AutoMission> Create(core::EntityManager& entities, const Ptr<backend::automissions::ServerAutoMission>& record);

  bool IsDiscarded() const { return Record->IsLocked; }
  bool IsOffered() const { return !Timing->Running && !Timing->Starting && !IsDiscarded(); }
  bool IsUnderWay() const { return Timing->Running && Timing->GetRemainingSeconds() > 0; }
  bool IsClaimable() const { return Timing->Running && Timing->GetRemainingSeconds() <= 0; }
  // Until its end is announced, which may be some time before the reward is claimed.
  bool HoldsUnits() const { return Timing->Starting || (Timing->Running && Timing->FinishedTimestamp > 0); }
  std::map<std::string, int> GetUnitQuantities() const;

  void Run(float seconds);
  void Discard(int64_t startTimestamp, float seconds);
};

}  // namespace vantor::automissions
