#pragma once
#include "game/Core/EventListener.h"
#include "game/Features/Tutorial/Data/TutorialHints.h"

namespace vantor::tutorial {

// A one-time hint that waits for its turn. By itself it shows its text and is finished at once.
class OneTimeHintBase : public core::EventListener {
 public:
  OneTimeHintBase(OneTimeHintId id, Ptr<core::EventManager> events) : EventListener(std::move(events), nullptr), HintId(id) {}

  virtual int GetPriority() const { return 0; }  // the lowest plays first
  virtual bool IsFulfilled() { return true; }    // asked when its turn comes; false drops it unseen
  virtual bool PlayHint();                       // called once per poll; false when finished

  static constexpr float PollSeconds = .5f;

  const OneTimeHintId HintId;
  bool IsActive = false;
  bool IsPlaying = false;
};

}  // namespace vantor::tutorial
