#include "game/Features/Tutorial/Lessons/TutorialStep08.h"

#include "game/Shell/Loading/LoadingScreenManager.h"
#include "game/Shell/SceneManager.h"

namespace vantor::tutorial {

using enum TutorialStepEvent;

void TutorialStep08::CreateSubSteps() {
  AddSubStep(TutorialStep08_01, TutorialEvent::HQWasOpened, [this] { SaveProgress(); });
  AddMapVisit({.Open = TutorialStep08_02, .Choose = TutorialStep08_03, .IsFree = true});
}

// After a restart there is no debriefing to leave.
void TutorialStep08::Update() {
  HqLesson::Update();
  if (IsInStep(TutorialStep08_01) && !shell::SceneManager::Instance->LoadingScreenManager->IsShown()) Queue(TutorialEvent::HQWasOpened);
}

}  // namespace vantor::tutorial
