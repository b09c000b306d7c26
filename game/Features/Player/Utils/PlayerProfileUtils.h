#pragma once
#include "game/Features/Player/Contexts/PlayerProfileWindowContext.h"

namespace vantor::player {

struct PlayerProfileUtils {
  // Fetches a player's profile and shows it; the hourglass stands until then. The window may be given with what the profile leaves open:
  // whether it is somebody else's, its buttons, the flags to choose from.
  static void CreateVisitedPlayerProfileWindow(int playerId, const Ptr<core::EventManager>& events,
                                               Ptr<PlayerProfileWindowContext> window = New<PlayerProfileWindowContext>());
};

}  // namespace vantor::player
