#pragma once
#include "game/Shell/GameContext.h"

namespace vantor::educationcenter {

// Videos that pay emeralds.
class EducationCenterContext : public GameContext {
 public:
  Property<int64_t> RemainingTime;  // seconds to the next video
  Property<int> Reward{2};          // emeralds
  Property<bool> VideoAvailable, RewardAvailable, PendingVideo;
  FIELDS(EducationCenterContext, BASE(GameContext), RemainingTime, Reward, VideoAvailable, RewardAvailable, PendingVideo)
};

}  // namespace vantor::educationcenter
