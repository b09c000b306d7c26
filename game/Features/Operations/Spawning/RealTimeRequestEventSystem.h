#pragma once
#include "game/Features/Operations/Spawning/SpawnConditions.h"
#include "game/Features/Operations/Systems/RealTimeOperationSystem.h"

namespace vantor::operations {

// Answers every request for a new event: filters and scores the candidates, picks one and puts it on the map.
class RealTimeRequestEventSystem : public core::SubSystem<RealTimeOperationSystem> {
 public:
  using SubSystem::SubSystem;
  void Init() override;
  void OnRequestNewEvent();
  void PutBack(const std::string& identifier, int difficulty);
  bool IsAnyLeft() const;  // that could come to the map

 private:
  struct Request {
    bool AllowMissingDepot = false;  // the event may be one that the player cannot play yet
    int AreaEntityId = -1;
    std::string DepotTypeId;  // a unit type that the event must need
    bool NeglectMiniEvents = false;
    bool PaidEvent = false;
    SpawnTypes SpawnType = SpawnTypes::REGULAR;
  };

  void OnRequestPaidNewEvent(const core::GameEvent& event);
  void Pay(int emeralds);
  void OnRequestAreaEvents(int areaEntityId);
  void OnRequestDepotEvent(const std::string& unitTypeId);
  void OnBlockEventForNextRequest(const core::GameEvent& event);
  void OnRequestTutorialEvent(const std::string& identifier);
  void OnRequestExtraEventCheck();
  void OnGetExtraEventsSuccess(bool wereGranted);

  bool RequestNewEvent(const Request& request);  // false if none can come; the tutorial brings its own
  Candidates GetUnlockedRealTimeEvents() const;
  bool IsAllowed(const RTEData& candidate, const Request& request) const;
  void Score(Candidates& candidates, const Request& request) const;
  bool WasSeasonSpawnedLately(SpawnTypes season) const;
  const RTEData& PickNewEvent(const Candidates& candidates, const Request& request, const SpawnConditions& conditions) const;
  bool IsLockedEventOnMap(const SpawnConditions& conditions) const;
  SpawnConditions GetConditions() const;

  std::optional<RTEData> FindCandidate(const std::string& identifier) const;
  int GetDifficultyLevel(bool alwaysMaxDifficulty) const;
  void Place(const RTEData& candidate, int difficulty, int slot);
  void Announce(const RTEData& candidate, int slot);
  RTEData MakeCandidate(const Ptr<RealTimeAreaData>& area, const Ptr<ServerRealTimeOperation>& event) const;

  int blockedOperationIdForNextRequest = -1;  // an entity
};

}  // namespace vantor::operations
