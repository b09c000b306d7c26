#pragma once
#include "engine/Core/Core.h"
#include "engine/Core/Delegate.h"

namespace vantor::achievements {

ENUM(PlatformAchievementState, Hidden, Revealed, Unlocked)

struct PlatformAchievement {
  PlatformAchievementState State = PlatformAchievementState::Hidden;
  int Steps = 0;
  int TotalSteps = 0;  // 0 if it can only be unlocked
};

// The list of the player's achievements that the device's game service keeps.
class IPlatformAchievements : public engine::Object {
 public:
  static inline engine::Ptr<IPlatformAchievements> Instance;  // null without a service; belongs to the device, so it outlives a restart

  engine::Event<> LoadEnded;  // on success or failure

  virtual bool IsConnected() const = 0;
  virtual int GetLoadedCount() const = 0;
  virtual void Load() = 0;

  virtual std::optional<PlatformAchievement> Find(const std::string& id) const = 0;
  virtual void Reveal(const std::string& id) = 0;
  virtual void SetSteps(const std::string& id, int steps) = 0;
  virtual void Unlock(const std::string& id) = 0;
};

}  // namespace vantor::achievements
