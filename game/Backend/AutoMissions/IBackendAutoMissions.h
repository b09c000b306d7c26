/*
 * Describes how the game starts, ends, rewards and deletes automatic missions, and the data that
 * goes with it. Types with a FIELDS list name the keys of the server's answers, while those
 * without one are plain results for the callbacks. A started mission is addressed by its server
 * id, whereas starting and deleting use the mission identifier. Some callbacks take both a result
 * that names the mission and the server's answer with the amounts.
 */
#pragma once
#include "game/Backend/AutoMissions/ServerAutoMission.h"
#include "game/Backend/Callbacks.h"

namespace vantor::backend::automissions {

// Shares the keys "cr" and "em" with PaidHeadquarterItems. In a claim's answer only the enclosing
// key, "paid" or "rewarded", tells costs from rewards.
struct PaidResponseData : Object {
  int CreditsPaid = 0;
  int EmeraldsPaid = 0;
  FIELDS(PaidResponseData, KEY(CreditsPaid, "cr"), KEY(EmeraldsPaid, "em"))
};

// Serves only as a scope for ItemData and has no fields of its own.
struct MissionGamesResponseData {
  // A running game.
  struct ItemData : Object {
    struct AutoEventData : Object {
      int RemainingDuration = 0;  // seconds
      std::string Status;
      FIELDS(AutoEventData, KEY(RemainingDuration, "eta"), KEY(Status, "status"))
    };

    AutoEventData AutoEvent;
    std::string GameType;
    int Id = 0;
    int RunningDuration = 0;  // seconds
    std::string TypeId;
    std::string BoosterIdentifier;
    // Kept as text, so code that calculates with it has to convert it first.
    std::string BoosterFactor;
    FIELDS(ItemData, KEY(AutoEvent, "autoevent"), KEY(GameType, "game_type"), Id, KEY(RunningDuration, "running_sec"),
           KEY(TypeId, "mission_identifier"), KEY(BoosterIdentifier, "booster_identifier"), KEY(BoosterFactor, "booster_factor"))
  };
};

// Blocks a kind of game for a while.
struct LocksResponseData : Object {
  static constexpr const char* AutoMissions = "ae";

  std::string Cat;
  int Age = 0;  // seconds since it began
  // Together with Age this gives the whole length of the lock: an age of 30 and an eta of 90 make
  // 120 seconds, of which a quarter is over.
  int Eta = 0;  // seconds until it ends
  FIELDS(LocksResponseData, KEY(Cat, "cat"), KEY(Age, "age"), KEY(Eta, "eta"))
};

// An answer of "mission/accept", for errands and operations.
struct MissionAcceptResponseData : Object {
  int Duration = 0;
  // Read from "game_id": the number of this one game, not the identifier of its mission type.
  int MissionId = 0;
  int TYP = 0;
  FIELDS(MissionAcceptResponseData, KEY(Duration, "eta"), KEY(MissionId, "game_id"), KEY(TYP, "typ"))
};

// The amounts are optional, so a reward that is absent can be told from one of zero. Check each
// before reading it.
struct PaidHeadquarterItems : Object {
  std::optional<int> RewardCredits;
  std::optional<int> RewardEmeralds;
  std::optional<int> RewardExperience;
  FIELDS(PaidHeadquarterItems, KEY(RewardCredits, "cr"), KEY(RewardEmeralds, "em"), KEY(RewardExperience, "exp"))
};

struct MissionClaimResponseData : Object {
  // An answer to a claim need not mean that it was granted, so compare the status before counting
  // the rewards.
  static constexpr const char* StatusGranted = "granted";
  static constexpr const char* StatusProgress = "progress";

  std::string Status;
  PaidResponseData Paid;
  PaidHeadquarterItems Rewards;
  FIELDS(MissionClaimResponseData, KEY(Status, "status"), KEY(Paid, "paid"), KEY(Rewards, "rewarded"))
};

// Differs from MissionClaimResponseData in two ways: the amounts are fields of the answer itself
// instead of lying under "rewarded", and the status is read from "success".
struct MissionDepotClaimResponseData : PaidHeadquarterItems {
  std::string Status;
  FIELDS(MissionDepotClaimResponseData, BASE(PaidHeadquarterItems), KEY(Status, "success"))
};

struct MissionDeletedResponseData : Object {
  static constexpr const char* StatusWait = "wait";
  static constexpr const char* StatusOk = "ok";

  float Duration = 0;  // seconds until it is removed
  std::string Status;
  FIELDS(MissionDeletedResponseData, KEY(Duration, "eta"), KEY(Status, "status"))
};

// The key "eta" has another meaning here than in MissionDeletedResponseData: 40 is the time that
// was saved, not the time that is left.
struct MissionDeletedFinishedResponseData : Object {
  int PaidEM = 0;
  float Duration = 0;  // seconds by which the wait was shortened
  FIELDS(MissionDeletedFinishedResponseData, KEY(PaidEM, "paid_em"), KEY(Duration, "eta"))
};

struct FindAllAutoMissionsResponseData : Object {
  std::vector<Ptr<ServerAutoMission>> Missions;
};

struct StartAutoMissionResponseData : Object {
  int ServerId = 0;
};

struct CancelAutoMissionResponseData : Object {
  int ServerId = 0;
};

struct ClaimMissionRewardResponseData : Object {
  int ServerId = 0;
};

struct CompleteMissionImmediatelyResponseData : Object {
  int ServerId = 0;
};

// Holds the same two values as MissionDeletedResponseData, but without keys.
struct DeleteAutoMissionResponseData : Object {
  float Duration = 0;  // seconds
  std::string Status;
};

struct DeleteMissionImmediatelyResponseData : Object {
  std::string MissionIdentifier;
};

// Errands of the HQ's units, and the credits of its depots.
class IBackendAutoMissions : public Object {
 public:
  static constexpr const char* MissionAutoType = "auto";

  virtual void Init() = 0;
  virtual void CancelMission(int serverId, OnSuccess<Ptr<CancelAutoMissionResponseData>> onSuccess, OnError onError) = 0;
  virtual void ClaimMissionReward(int serverId, OnSuccess<Ptr<ClaimMissionRewardResponseData>, Ptr<MissionClaimResponseData>> onSuccess,
                                  OnError onError) = 0;
  // The callback takes the server's answer first and the result with the id second, the reverse of
  // ClaimMissionReward and CompleteMissionImmediately.
  virtual void ClaimFromDepot(int serverId, int64_t timestamp,
                              OnSuccess<Ptr<MissionDepotClaimResponseData>, Ptr<ClaimMissionRewardResponseData>> onSuccess,
                              OnError onError) = 0;
  virtual void CompleteMissionImmediately(int serverId,
                                          OnSuccess<Ptr<CompleteMissionImmediatelyResponseData>, Ptr<MissionClaimResponseData>> onSuccess,
                                          OnError onError) = 0;
  virtual void FindAll(OnSuccess<Ptr<FindAllAutoMissionsResponseData>> onSuccess, OnError onError) = 0;
  virtual void StartMission(const std::string& missionIdentifier, OnSuccess<Ptr<StartAutoMissionResponseData>> onSuccess,
                            OnError onError) = 0;
  // Deleting takes time: the result brings a status and a wait in seconds.
  // DeleteMissionImmediately cuts that wait short, and its answer tells what was paid and how much
  // time was saved.
  virtual void StartDeleteMission(const std::string& missionIdentifier, OnSuccess<Ptr<DeleteAutoMissionResponseData>> onSuccess,
                                  OnError onError) = 0;
  virtual void DeleteMissionImmediately(
      const std::string& missionIdentifier,
      OnSuccess<Ptr<DeleteMissionImmediatelyResponseData>, Ptr<MissionDeletedFinishedResponseData>> onSuccess, OnError onError) = 0;
  // Both callbacks may be left out and are then empty, so an implementation has to check them
  // before calling.
  virtual void SaveActiveMissions(const Ptr<ActiveMissionsArrayPlayerRegistry>& missionData, OnSuccess<bool> onSuccess = {},
                                  OnError onError = {}) = 0;
  virtual void LoadActiveMissions(OnSuccess<Ptr<ActiveMissionsArrayPlayerRegistry>> onSuccess, OnError onError) = 0;  // may be empty
};

}  // namespace vantor::backend::automissions
