#pragma once
#include "game/Backend/Achievements/IBackendAchievements.h"
#include "game/Backend/BackendSystem.h"
#include "game/Features/Visiting/Events/VisitingEventData.h"

namespace vantor::achievements {

// Turns the server's achievements into conditions, announces the levels that are reached, and claims their rewards.
class AchievementSystem : public BackendSystem {
 public:
  void Init(const Ptr<core::IAttributeTable>& configuration) override;
  void DeInit() override;
  void UpdateSystem(float seconds) override;
  FIELDS(AchievementSystem, BASE(BackendSystem))

 private:
  void OnPlayerInitialized(int entityId);
  void OnHqLoaded() { isInitialized = true; }
  void OnInit();
  void StopWaitingForPlatform();
  void LoadFromServer();
  void OnMissing(const Ptr<backend::ErrorResponseData>& error);
  void OnLoaded(const Ptr<backend::achievements::FindAllResponseData>& all);
  bool HasKnownConditions(const backend::achievements::ServerAchievement& achievement) const;
  int CreateLevel(const backend::achievements::ServerAchievementLevel& level);
  void ReportInitialized();
  void StoreTotalPoints();

  void OnProgressChanged(int levelId);
  void OnFulfilled(int levelId);
  void OnClaimReward(int levelId);
  void OnClaimed(int levelId);
  void ShowCollected(int rewardId);
  void OnClaimRefused(int levelId, const std::string& reason);
  void RefreshPoints(bool useCachedData);
  void StorePoints(int points);

  void OnPlayerVisited(const Ptr<visiting::PlayerVisitedData>& data);
  void OnPlayerLeft(const Ptr<visiting::PlayerLeftData>& data);
  template <class Data>
  void ApplyState(Data& data, int playerLevel);

  std::vector<int> achievements;
  std::map<int, int> achievementsByLevel;
  std::set<int> fullfilledConditions;  // not announced again
  int playerEntityId = 0;
  std::optional<float> platformPatience;  // seconds left, while the game service loads its own list
  bool isInitialized = false;
  Ptr<visiting::PlayerVisitedData> visited;  // null at home
};

}  // namespace vantor::achievements
