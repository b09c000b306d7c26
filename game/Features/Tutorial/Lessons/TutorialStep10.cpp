#include "game/Features/Tutorial/Lessons/TutorialStep10.h"

#include "game/Features/Constructions/Events/ConstructionEvents.h"
#include "game/UI/Events/MenuBarUIEvent.h"

namespace vantor::tutorial {

void TutorialStep10::CreateSubSteps() {
  AddSubStep(TutorialStepEvent::TutorialStepFinish_10, TutorialEvent::EndSupervisorHint, &TutorialStep10::ReleaseHq);
}

void TutorialStep10::ReleaseHq() {
  SaveProgress();
  for (const auto control : std::initializer_list<EventWith<bool>>{Hud::SetHQUIInteractable, Hud::ShowFastAlarmButton, Hud::ShowHQButton})
    Queue(control, true);
  Queue(ui::MenuBarUIEvent::BlockShopButtons, false);
  for (const std::string typeId : Buildings) Queue(constructions::ConstructionAction::SetSelectable, typeId);
  ShowHint(HintId::TutorialStep06_TUT_037);
  Queue(TutorialStepEvent::TutorialStep10_01);
}

}  // namespace vantor::tutorial
