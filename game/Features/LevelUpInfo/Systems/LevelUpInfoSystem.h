#pragma once
#include <deque>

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

// Opens windows with news one at a time: level-ups, achievements, leagues, the daily score, information screens.
class LevelUpInfoSystem : public core::GameSystemSingleton<LevelUpInfoSystem> {
 public:
  void Init(const Ptr<core::IAttributeTable>& configuration) override;
  void UpdateSystem(float seconds) override;
  bool IsShowingNews() const { return openWindow || (timeToArrival > 0 && !queue.empty()); }  // or is about to
  FIELDS(LevelUpInfoSystem, BASE(GameSystem))

 private:
  void OnPlayerLevelChanged(int playerEntityId);
  void OnAchievementFullfiled(const Ptr<achievements::AchievementPopUpData>& data);
  void OnAddQueuedWindow(const Ptr<QueuedWindowContext>& window);
  void OnPlayerVisited(const Ptr<visiting::PlayerVisitedData>& data);
  void OnPlayerLeft(const Ptr<visiting::PlayerLeftData>& data);

  void OnSupervisorChanged(bool isSpeaking) { isSupervisorSpeaking = isSpeaking; }
  bool IsSomethingMoreImportantOpen() const;
  void OpenNext();
  bool HasBeenSeen();
  void CloseOpenWindow();
  void Clear();

  std::deque<Ptr<QueuedWindowContext>> queue;
  Ptr<QueuedWindowContext> openWindow;
  // In real seconds:
  float timer = 0;          // how long the window has been open
  float timeToArrival = 0;  // until the player has seen the HQ
  bool isVisiting = false, isSupervisorSpeaking = false;
  bool canPlayLevelupAudio = true;  // only once
};

}  // namespace vantor::levelupinfo
