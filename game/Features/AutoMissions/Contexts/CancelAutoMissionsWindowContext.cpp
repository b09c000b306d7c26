#include "game/Features/AutoMissions/Contexts/CancelAutoMissionsWindowContext.h"

#include "game/Features/AutoMissions/Events/AutoMissionEvents.h"
#include "game/Features/Tutorial/Events/TutorialEvents.h"
#include "game/Shell/WindowManager.h"

namespace vantor::automissions {

void CancelAutoMissionsWindowContext::Init(const Ptr<CancelAutoMissionsContext>& missions, const Ptr<RequestedUnitItemsData>& request) {
  AutoMissions = missions;
  missions->SetFilter(request);
}

void CancelAutoMissionsWindowContext::Update(float) {
  if (!IsOpen() || !Window->Loaded) return;
  if (!AutoMissions->UpdateFilter()) OnClose();
}

void CancelAutoMissionsWindowContext::OnClose() {
  if (!IsOpen()) return;
  GetEventManager()->QueueEvent(AutoMissionEvent::CloseCancelAutoMissions);
  GetEventManager()->QueueEvent(tutorial::TutorialEvent::FallBack);
  const auto missions = AutoMissions;
  Close();
  missions->EndRequest();
}

}  // namespace vantor::automissions
