#pragma once
#include <optional>

#include "engine/Scene/Pause.h"
#include "engine/Scene/Time.h"
#include "game/Shell/EventManagerOperator.h"

namespace vantor::shell {

// Measures how long the application is in the background, or the whole device asleep. After a long pause the game restarts, unless
// something such as a running operation blocks that; after a short one it continues.
class ApplicationPauseBehavior : public EventManagerOperator {
 public:
  static constexpr int64_t RestartAppTime = 300;  // seconds
  static inline Ref<ApplicationPauseBehavior> Instance;

  // Until UnblockRestart, or until the blocker is destroyed.
  void BlockRestart(const Ref<Object>& blocker) { restartBlockers.push_back(blocker); }
  void UnblockRestart(const Ref<Object>& blocker) { std::erase(restartBlockers, blocker); }

  void OnWake() override;
  void OnPause(bool paused) override;
  void OnUpdate() override;
  FIELDS(ApplicationPauseBehavior, BASE(EventManagerOperator))

 private:
  void ComeBack(int64_t seconds);

  int64_t pauseStartTimeStamp = 0;  // Unix milliseconds
  int64_t lastFrame = Time::UtcMilliseconds();
  std::optional<Pause> pause;  // a running operation waits for its player
  std::vector<Ref<Object>> restartBlockers;
};

}  // namespace vantor::shell
