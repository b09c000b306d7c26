#include "game/Features/Player/Utils/PlayerProfileUtils.h"

#include "game/Backend/RealTimeOperations/IBackendRealTimeOperations.h"
#include "game/Features/Hourglass/Events/HourglassEvents.h"
#include "game/Shell/WindowManager.h"
#include "game/UI/Events/MenuBarUIEvent.h"

namespace vantor::player {

using hourglass::HourglassEvents;

void PlayerProfileUtils::CreateVisitedPlayerProfileWindow(int playerId, const Ptr<core::EventManager>& events,
                                                          Ptr<PlayerProfileWindowContext> window) {
  events->QueueEvent(HourglassEvents::OpenWindow);
  window->PlayerId = playerId;
  auto request = New<GetProfileData>();
  request->PlayerId = playerId;
  request->Callback = [=](const Ptr<ProfileData>& profile) {
    window->Fill(*profile);
    events->QueueEvent(HourglassEvents::CloseWindow);
    events->RegisterListener(ui::MenuBarUIEvent::ClosePlayerProfile,
                             core::EventDelegate(window.Get(), &PlayerProfileWindowContext::TriggerClosing));
    shell::WindowManager::Instance->OpenWindow(PlayerProfileWindowContext::WindowId, window);
  };
  request->OnFailed = [=] { events->QueueEvent(HourglassEvents::CloseWindow); };
  events->QueueEvent(PlayerAction::GetProfile, request);
}

}  // namespace vantor::player
