#pragma once
#include "game/Features/Player/Contexts/PlayerProfileWindowContext.h"
#include "game/UI/WindowModels.h"

namespace vantor::player {

struct PlayerProfileUtils {
  // Fetches a player's profile and shows it; the hourglass stands until then. The window may be given with what the profile leaves open:
  // whether it is somebody else's, its buttons, the flags to choose from.
  static void CreateVisitedPlayerProfileWindow(int playerId, const Ptr<core::EventManager>& events,
                                               Ptr<PlayerProfileWindowContext> window = New<PlayerProfileWindowContext>());
  // The HUD's profile window: the player's own, or that of the given id. It opens itself when the server has answered, so this returns
  // null.
  static Ptr<GameWindowContext> FetchProfile(const Ptr<shell::GameRootContext>& root, const Value& visitedId);
};

}  // namespace vantor::player
