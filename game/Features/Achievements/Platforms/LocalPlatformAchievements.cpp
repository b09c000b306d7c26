#include "game/Features/Achievements/Platforms/LocalPlatformAchievements.h"

#include <nlohmann/json.hpp>

#include "engine/Storage/Preferences.h"
#include "game/Backend/Auth/GameServices.h"

namespace vantor::achievements {

static constexpr const char* storedStepsKey = "PlatformAchievements";
static constexpr int stepsToUnlock = 100;

// The steps of all revealed achievements, by id.
static nlohmann::json ReadStoredSteps() {
  const auto stored = nlohmann::json::parse(engine::Preferences::Get(storedStepsKey, ""), nullptr, false);
  return stored.is_object() ? stored : nlohmann::json::object();
}

bool LocalPlatformAchievements::IsConnected() const {
  const auto& account = backend::auth::IGooglePlayGames::Instance;
  return account && account->IsConnected();
}

int LocalPlatformAchievements::GetLoadedCount() const { return static_cast<int>(ReadStoredSteps().size()); }

std::optional<PlatformAchievement> LocalPlatformAchievements::Find(const std::string& id) const {
  using enum PlatformAchievementState;
  if (id.empty()) return std::nullopt;
  const auto stored = ReadStoredSteps();
  const int steps = stored.value(id, 0);
  const auto state = steps >= stepsToUnlock ? Unlocked : stored.contains(id) ? Revealed : Hidden;
  return PlatformAchievement{.State = state, .Steps = steps, .TotalSteps = stepsToUnlock};
}

void LocalPlatformAchievements::SetSteps(const std::string& id, int steps) {
  auto stored = ReadStoredSteps();
  stored[id] = std::max(stored.value(id, 0), std::min(steps, stepsToUnlock));
  engine::Preferences::Set(storedStepsKey, stored.dump());
}

void LocalPlatformAchievements::Unlock(const std::string& id) { SetSteps(id, stepsToUnlock); }

}  // namespace vantor::achievements
