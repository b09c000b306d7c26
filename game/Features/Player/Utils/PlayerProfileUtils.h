#pragma once
#include "game/UI/WindowModels.h"

namespace vantor::player {

class PlayerProfileWindowContext;

struct PlayerProfileUtils {
  // Fetches a player's profile and shows it, for which the player waits. Pass a window to preset what the profile does not cover:
  // whether it is another player's, its buttons, and the selectable flags.
  static void CreateVisitedPlayerProfileWindow(int playerId, const Ptr<core::EventManager>& events, Ptr<PlayerProfileWindowContext> window);
  // The HUD's profile window: the player's own, or that of the given id. It opens itself when the server has answered, so this returns
  // null.
  static Ptr<GameWindowContext> FetchProfile(const Value& visitedId);
};

}  // namespace vantor::player
