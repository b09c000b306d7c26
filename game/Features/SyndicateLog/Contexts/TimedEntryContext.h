#pragma once
#include "game/Shell/GameContext.h"

namespace vantor::syndicatelog {

// A row of the chat panel, which shows how old it is.
class TimedEntryContext : public GameContext {
 public:
  Property<std::string> Message, Nick;
  Property<int64_t> Timestamp;  // server time in seconds
  Property<float> ElapsedTime;
  Property<std::string> Age;  // "5 min ago"

  virtual void Refresh();
  FIELDS(TimedEntryContext, BASE(GameContext), Message, Nick, Timestamp, ElapsedTime, Age)
};

}  // namespace vantor::syndicatelog
