#pragma once
#include "game/Backend/BackendSystem.h"
#include "game/Features/Analytics/Data/AnalyticsSink.h"
#include "game/Features/Analytics/Events/AnalyticsEvents.h"

namespace vantor::shell {
class Window;
}

namespace vantor::analytics {

// Turns what happens in the game into analytics events, and records the player's first actions in the HQ.
class AnalyticsSystem : public BackendSystem {
 public:
  void Init(const Ptr<core::IAttributeTable>& configuration) override;
  void DeInit() override;
  FIELDS(AnalyticsSystem, BASE(BackendSystem))

 private:
  using Parameters = AnalyticsSink::Parameters;
  using Reaction = std::function<void(const Value& data)>;

  void On(EnumValue event, Reaction reaction);
  void OnEvent(const core::GameEvent& event);
  void FollowReports();
  void FollowPlayer();
  void FollowCommunity();
  void FollowOperations();
  void FollowTutorial();
  void WindowOpened(const Ptr<shell::Window>& window);

  void TrackFeatureUsage(const std::string& group, const std::string& subGroup, const std::string& subSubGroup = "", int count = 1);
  void TrackGameEvent(const std::string& group, const Parameters& info = {});
  void TrackFirstEvents(const std::string& action);
  void FirebaseLogEvent(FireBaseEvent event, const Parameters& parameters = {});
  void SetCustomUserProperties();
  void GetDataAboutPlayer(const Value& playerId, std::function<void(int playerLevel, int hqLevel)> callback);
  int GetLocalUserPlayerLevel() const;
  int GetHqLevel() const;

  AnalyticsSink sink;
  std::vector<std::pair<EnumValue, Reaction>> reactions;
  Parameters firstActions;
  bool isHQReady = false;
  std::string currentMissionName;
};

}  // namespace vantor::analytics
