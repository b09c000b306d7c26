/*
 * Asks for a player's profile through the event queue and opens its window only once the answer
 * arrives. FetchProfile presets what the answer does not cover, then passes the window to
 * CreateVisitedPlayerProfileWindow, whose callback fills and opens it.
 */
#include "game/Features/Player/Utils/PlayerProfileUtils.h"

#include "game/Backend/IBackend.h"
#include "game/Features/Flags/Contexts/SelectFlagContext.h"
#include "game/Features/Player/Contexts/PlayerProfileWindowContext.h"
#include "game/Features/Player/Contexts/PlayerStatusContext.h"
#include "game/Shell/GameContextBehaviour.h"
#include "game/Shell/WindowManager.h"
#include "game/UI/Contexts/WindowUIContext.h"
#include "game/UI/Events/MenuBarUIEvent.h"

namespace vantor::player {

void PlayerProfileUtils::CreateVisitedPlayerProfileWindow(int playerId, const Ptr<core::EventManager>& events,
                                                          Ptr<PlayerProfileWindowContext> window) {
  window->PlayerId = playerId;
  auto request = New<GetProfileData>();
  request->PlayerId = playerId;
  // The callback holds its own reference to the window, which keeps it alive after both functions
  // have returned.
  request->Callback = [=](const Ptr<ProfileData>& profile) {
    window->Fill(*profile);
    window->CloseOn(ui::MenuBarUIEvent::ClosePlayerProfile);
    shell::WindowManager::Instance->OpenWindow(PlayerProfileWindowContext::WindowId, window);
  };
  events->QueueEvent(PlayerAction::GetProfile, request);
}

Ptr<GameWindowContext> PlayerProfileUtils::FetchProfile(const Value& visitedId) {
  auto window = New<PlayerProfileWindowContext>();
  // Only a missing id means the own profile. The player's own id, passed explicitly, still counts
  // as visiting, and no flags are preset.
  window->IsVisiting = !visitedId.IsNone();
  const auto hud = shell::FindModel<ui::WindowUIContext>();
  window->ShowVisitSyndicateButton = hud->EnableSyndicateButton;
  if (!window->IsVisiting) window->Flags = shell::FindModel<PlayerStatusContext>()->Flags;
  const int ownId = GetBackend()->PlayerId;
  CreateVisitedPlayerProfileWindow(visitedId.AsOr(ownId), hud->EventManager, window);
  return nullptr;
}

}  // namespace vantor::player
