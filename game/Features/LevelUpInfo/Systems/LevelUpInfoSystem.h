#pragma once
#include "game/Backend/BackendSystem.h"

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
class LevelUpInfoSystem : public BackendSystem {
 public:
  void Init(const Ptr<core::IAttributeTable>& configuration) override;
  void StoreNotes();
  FIELDS(LevelUpInfoSystem, BASE(BackendSystem))

 private:
  void OnGameLoaded();
  void OnNotesRead(const std::vector<std::string>& notes);
  void OnPlayerLevelChanged(int playerEntityId);
  void OnAchievementFullfiled(const Ptr<achievements::AchievementPopUpData>& data);
  void AnnounceLevel(int level);
  void AnnounceAchievement(const std::string& typeId, int target);
  void OnAddQueuedWindow(const Ptr<QueuedWindowContext>& window);
  void OnPlayerVisited(const Ptr<visiting::PlayerVisitedData>& data);
  void OnPlayerLeft(const Ptr<visiting::PlayerLeftData>& data);

  std::vector<std::string> stored;  // notes on news that the player has not read
  bool isLoaded = false;
  bool isVisiting = false;  // the levels and achievements are the host's
};

}  // namespace vantor::levelupinfo
