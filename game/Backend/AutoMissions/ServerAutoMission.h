#pragma once
#include "game/Backend/AutoMissions/AutoEventRegistryData.h"

namespace vantor::backend::automissions {

// An errand on which units are sent from the HQ.
struct ServerAutoMission : Object {
  int Id = 0;  // the running game's id, or 0
  std::vector<ServerUnitRequirement> RequiredUnits;
  std::vector<ServerMaxUnits> MaxUnits;
  int RewardCredits = 0;
  int RewardEmeralds = 0;
  int RewardExperience = 0;
  bool Running = false;
  float RunningDuration = 0;  // seconds
  float BoosterFactor = 0;
  int TotalDuration = 0;  // seconds
  std::string TypeId;
  bool IsActive = false;         // offered to the player
  bool IsLocked = false;         // waiting to be deleted, so it is not running
  int LockDuration = 0;          // seconds; the running duration then counts from the lock's start
  bool IsNewer = false;          // sent out by a newer client, and never offered by this one
  int64_t BlockedTimeStamp = 0;  // when it may return after being deleted, in Unix milliseconds

  float GetRemainingDuration() const {
    return std::max(0.f, static_cast<float>(IsLocked ? LockDuration : TotalDuration) - RunningDuration);
  }
  // Whole seconds, by the server's clock in Unix milliseconds.
  float GetRemainingBlockSeconds(int64_t now) const { return static_cast<float>(std::max<int64_t>(0, BlockedTimeStamp - now) / 1000); }
  FIELDS(ServerAutoMission, Id, RequiredUnits, MaxUnits, RewardCredits, RewardEmeralds, RewardExperience, Running, RunningDuration,
         BoosterFactor, TotalDuration, TypeId, IsActive, IsLocked, LockDuration, BlockedTimeStamp)
};

struct AutoMissionPlayerRegistry : Object {
  std::string TypeId;
  bool IsActive = false;
  bool IsLocked = false;
  FIELDS(AutoMissionPlayerRegistry, TypeId, IsActive, IsLocked)
};

struct DeletedAutoMissionPlayerRegistry : Object {
  std::string TypeId;
  int64_t TimeStamp = 0;  // Unix milliseconds at which the block ends
  FIELDS(DeletedAutoMissionPlayerRegistry, TypeId, KEY(TimeStamp, "LockTime"))
};

// The player registry's "active_missions": the offered and the recently deleted missions.
struct ActiveMissionsArrayPlayerRegistry : Object {
  int Lenght = 0;  // length of Data, set when it is stored
  std::vector<AutoMissionPlayerRegistry> Data;
  int DeletedLenght = 0;
  std::vector<DeletedAutoMissionPlayerRegistry> Deleted;
  FIELDS(ActiveMissionsArrayPlayerRegistry, KEY(Lenght, "ArrayLenght"), KEY(Data, "ArrayData"), DeletedLenght, Deleted)
};

}  // namespace vantor::backend::automissions
