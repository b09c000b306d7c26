#pragma once
#include "game/Core/GameSystem.h"

namespace vantor::achievements {
struct AchievementPopUpData;
}
namespace vantor::visiting {
struct PlayerLeftData;
struct PlayerVisitedData;
}  // namespace vantor::visiting

namespace vantor::levelupinfo {

class QueuedWindowContext;

// Announces news in windows: level-ups, achievements, leagues, the daily score, information screens.
class LevelUpInfoSystem : public core::GameSystem {
 public:
  void Init(const Ptr<core::IAttributeTable>& configuration) override;
  FIELDS(LevelUpInfoSystem, BASE(GameSystem))

 private:
  void OnPlayerLevelChanged(int playerEntityId);
  void OnAchievementFullfiled(const Ptr<achievements::AchievementPopUpData>& data);
  void OnAddQueuedWindow(const Ptr<QueuedWindowContext>& window);
  void OnPlayerVisited(const Ptr<visiting::PlayerVisitedData>& data);
  void OnPlayerLeft(const Ptr<visiting::PlayerLeftData>& data);

  bool isVisiting = false;  // the levels and achievements are the host's
};

}  // namespace vantor::levelupinfo
