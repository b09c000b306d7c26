#pragma once
#include "game/Core/GameEvent.h"

namespace vantor::currency {

// The player can't earn credits beyond a limit that the HQ's level sets.
struct CreditLimit {
  static int GetRoom();                        // for further credits
  static std::string GetWarning(int credits);  // in the player's language; empty if there is room for all of them
  // Queues the event that collects a reward. If part of its credits would be lost, the player decides whether it waits instead.
  static void Collect(int credits, const Ptr<GameEvent>& collect);
};

}  // namespace vantor::currency
