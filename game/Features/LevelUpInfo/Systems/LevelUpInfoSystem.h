#pragma once
#include "game/Backend/BackendSystem.h"

namespace vantor::achievements {
struct AchievementPopUpData;
}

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

  std::vector<std::string> stored;  // notes on news that the player has not read
};

}  // namespace vantor::levelupinfo
