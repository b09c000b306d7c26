#pragma once
#include "game/Features/Achievements/Contexts/AchievementLevelContext.h"

namespace vantor::achievements {

struct AchievementStarContext : Context {
  Property<bool> Active;  // earned
  FIELDS(AchievementStarContext, BASE(Context), Active)
};

// An achievement: a star for each of its levels, and the level that is next.
class AchievementContext : public ui::GameEntityContext {
 public:
  Property<std::string> TypeId, Picture;
  Property<std::string> Name, Description;              // in the player's language
  Property<int> Level, MaxLevel;                        // Level counts the claimed rewards
  Property<Ptr<AchievementLevelContext>> CurrentLevel;  // null when all are claimed
  Collection<Ptr<AchievementStarContext>> Stars;
  Property<bool> IsCollectible;

  void UpdateLevel();
  void OnProgressChanged(int levelEntityId);
  void Present();  // derives the stars, the texts and IsCollectible from the rest
  void DeInit() override;
  FIELDS(AchievementContext, BASE(ui::GameEntityContext), TypeId, Picture, Name, Description, Level, MaxLevel, CurrentLevel, Stars,
         IsCollectible)

 private:
  void SetCurrentLevel(int levelEntityId);  // 0 for none
  void CheckCollectible();
};

}  // namespace vantor::achievements
