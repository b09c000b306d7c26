#include "game/Features/AutoMissions/Contexts/AutoMissionOverviewWindowContext.h"

#include "game/Features/Tutorial/Data/TutorialState.h"
#include "game/Features/Tutorial/Events/TutorialEvents.h"
#include "game/Input/Events/BlockEvent.h"
#include "game/UI/Events/MenuBarUIEvent.h"

namespace vantor::automissions {

void AutoMissionOverviewWindowContext::Init(const Ptr<AutoMissionsContext>& missions) {
  AutoMissions = missions;
  missions->ParentContext = this;
  const auto& selected = missions->SelectedMission.Get();
  GetEventManager()->FireImmediately(input::BlockEvent::BlockAutomissionAcceptButton,
                                     !TutorialState::Allows(Gate::Errands) && !(selected && selected->IsTutorialMission));
}

void AutoMissionOverviewWindowContext::OnClose() {
  AutoMissions->ParentContext = nullptr;
  if (!IsOpen()) return;
  GetEventManager()->QueueEvent(ui::MenuBarUIEvent::AutoMissionClose);
  GetEventManager()->QueueEvent(tutorial::TutorialEvent::FallBack);
  AutoMissions->ClearSelection();
  Close();
}

}  // namespace vantor::automissions
