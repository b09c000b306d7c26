#include "tests/Support/TutorialPlayer.h"

#include <random>
#include <set>

#include "engine/Scene/World.h"
#include "engine/Widgets/Button.h"
#include "engine/Widgets/Widgets.h"
#include "game/Features/GameRootContext.h"
#include "game/Features/HintArrow/Contexts/HintArrowContext.h"
#include "game/Features/Hints/Contexts/OutsideViewHintsContext.h"
#include "game/Features/RealTimeOperations/Session/GameSession.h"
#include "game/Features/RealTimeOperations/Session/TapTarget.h"
#include "game/Features/RealTimeOperations/Session/VantorEnviroment.h"
#include "game/Features/RealTimeOperations/UI/RealTimeContext.h"
#include "game/Features/Supervisors/Contexts/SupervisorsContext.h"
#include "game/Features/Tutorial/Steps/TutorialStep.h"
#include "game/Features/Tutorial/Systems/TutorialSystem.h"
#include "tests/Support/ExpectLogged.h"
#include "tests/Support/OperationPlayer.h"
#include "tests/Support/Story.h"

namespace vantor::test {

using tutorial::TutorialStepEvent;

static Ptr<tutorial::TutorialStep> GetRunningTutorialStep() {
  return tutorial::TutorialSystem::Instance ? tutorial::TutorialSystem::Instance->GetRunningStep() : nullptr;
}

static void PictureOnce(const std::string& move) {
  static std::set<std::string> taken;
  const auto name = "tutorial-" + TutorialPlayer::Describe() + "-" + move;
  if (taken.insert(name).second) GameDriver::Picture(name);
}

static bool IsInOperation() { return realtimeoperations::GameSession::Instance().IsRealTimeOperationRunning(); }

static void ExpectUncovered(glm::vec2 point) {
  SCOPED_TRACE(TutorialPlayer::Describe());
  EXPECT_TRUE(Ui::IsShown("Corner/Small")) << "no text goes with the arrow";
  EXPECT_TRUE((Rect{glm::vec2(0), Widgets::GetScreenSize()}.Contains(point)));
  for (const auto& bubble : Ui::FindAll("Corner/Small")) EXPECT_FALSE(bubble->GetArea().Contains(point));
}

static bool IsReachable(const Widget& widget) {
  const auto touched = Widgets::Find(widget.GetScreenCentre());
  return touched && (touched == &widget || touched->GetObject().GetInParents<Button>().Get() == &widget);
}

static bool TapIfReachable(const Ptr<Widget>& widget) {
  if (!widget || !IsReachable(*widget)) return false;
  PictureOnce(widget->GetName());
  Ui::Tap(widget->GetScreenCentre());
  return true;
}

bool TutorialPlayer::IsIn(TutorialStepEvent subStep) {
  const auto step = GetRunningTutorialStep();
  return step && step->IsInStep(subStep);
}

std::string TutorialPlayer::Describe() {
  const auto step = GetRunningTutorialStep();
  return step ? std::string(ToName(step->GetSubStep())) : "between-steps";
}

void TutorialPlayer::PlayUntil(TutorialStepEvent subStep, Caller caller) {
  PlayUntil([subStep] { return IsIn(subStep); }, caller);
}

void TutorialPlayer::PlayUntil(const std::function<bool()>& done, Caller caller) {
  constexpr int framesToLook = 12, mostLooks = 400;
  const auto jostled = ExpectLogged::Maybe("Stuck detected");  // as in any operation, persons who meet look for a new path
  std::string subStep;
  for (int looks = 0; !done(); ++looks) {
    if (std::exchange(subStep, Describe()) != subStep) looks = 0;
    if (looks > mostLooks) {
      PictureOnce("stuck");
      throw InvalidOperationError(ToText(caller) + ": the tutorial is stuck in " + subStep + "\n" +
                                  (IsInOperation() ? OperationPlayer::Describe() : ""));
    }
    if (Act() && BeforeEachMove) BeforeEachMove();
    for (int frame = 0; frame < framesToLook && !done(); ++frame) GameDriver::Step();
  }
}

bool TutorialPlayer::Act() {
  if (!tutorial::TutorialSystem::Instance) return false;
  const auto tap = [](const char* name) { return std::ranges::any_of(Ui::FindAll(name), TapIfReachable); };
  if (Ui::IsShown("TapToStart") && tap("StartEvent/Touch")) return true;
  if (tap("BackToHQ")) return true;
  if (Ui::IsShown("HUD_Supervisor/Big") && (!Ui::IsShown("Big/Bubble/GoOn") || tap("HUD_Supervisor/Big"))) return true;
  if (TapPointedRingButton() || TapPointedControl()) return true;
  if (BeforeEachMove && tap("Close")) return true;  // opened by a stray touch
  return IsInOperation() ? ActInOperation() : ActInHq();
}

bool TutorialPlayer::TapPointedControl() {
  const auto tapControl = [](const Ptr<Widget>& arrow) {
    if (!BeforeEachMove) EXPECT_TRUE(Ui::IsShown("Corner/Small") || Ui::IsShown("ArrowCaption/Caption")) << "no text in " << Describe();
    const auto around = arrow->GetObject().GetInParents<Button>();
    return TapIfReachable(around ? around : As<Button>(Widgets::Find(arrow->GetScreenCentre() + glm::vec2(0, 30))));
  };
  return std::ranges::any_of(Ui::FindAll("HintArrow/Arrow"), tapControl);
}

bool TutorialPlayer::TapPointedRingButton() {
  if (!Ui::IsShown("ringmenu/Menu/Arrow/Sign")) return false;
  const auto arrow = Ui::Find("ringmenu/Menu/Arrow/Sign")->GetScreenCentre();
  if (!BeforeEachMove) ExpectUncovered(arrow);
  const auto buttons = Ui::Find("ringmenu/Menu/Buttons")->GetInner();
  const auto pointed = std::ranges::min(buttons, {}, [&](const auto& button) { return glm::distance(button->GetScreenCentre(), arrow); });
  TapIfReachable(pointed->GetObject().FindPath("Button")->Get<Button>());
  return true;
}

bool TutorialPlayer::ActInOperation() {
  using enum TutorialStepEvent;
  constexpr int framesForTheCamera = 5;
  const auto& arrows = *Story::Root()->HintArrow;
  const auto middle = Widgets::GetScreenSize() / 2.f;
  if (Ui::IsShown("ringmenu")) {
    OperationPlayer::CloseRingMenu();
  } else if (arrows.ShowScrollArrow) {
    PictureOnce("scroll");
    Ui::Drag(middle, middle + glm::vec2(150, 0));
  } else if (arrows.ShowZoomArrow) {
    PictureOnce("zoom");
    for (const float notches : {2, -2}) Ui::TurnWheel(notches);
  } else if (const auto& pointers = Story::Root()->RealTime->OutsideViewHints->TutorialArrowList; pointers.GetCount() > 0) {
    const auto target = pointers[0]->ContentGameObject.Get().Lock();  // the free arrow's, also while it is outside the view
    GameDriver::Step(framesForTheCamera);
    if (IsCameraMoving() || pointers.GetCount() == 0 || pointers[0]->ContentGameObject.Get() != target.Get()) return false;
    if (!BeforeEachMove) {
      const auto point = Camera::GetMain()->ToScreen(target->GetPosition()).value();
      if (!Rect{glm::vec2(0), Widgets::GetScreenSize()}.Contains(point)) return false;  // in free play the camera waits for a while
      ExpectUncovered(point);
      EXPECT_EQ(realtimeoperations::TapTarget::Find(point), target->Get<realtimeoperations::VantorGameObject>())
          << "a tap on " << target->Name << " meets what stands before it";
    }
    PictureOnce(target->Name);
    return OperationPlayer::Tap(target->Get<realtimeoperations::VantorGameObject>());
  } else if (BeforeEachMove && (IsIn(TutorialStepSRU_05) || IsIn(TutorialStepSFU_04))) {
    OperationPlayer::Play();  // after stray touches, units may be missing that no arrow asks for
  } else {
    return false;
  }
  return true;
}

void TutorialPlayer::TouchAtRandom() {
  static std::minstd_rand random(7);
  const auto anywhere = [] {
    std::uniform_real_distribution<float> part(0, 1);
    return Widgets::GetScreenSize() * glm::vec2{part(random), part(random)};
  };
  switch (random() % 6) {
    case 0:
      Ui::Press("Escape");
      break;
    case 1:
      Ui::Drag(anywhere(), Widgets::GetScreenSize() / 2.f);
      break;
    case 2:
      Ui::Tap(anywhere());
      break;
    default:
      break;
  }
}

}  // namespace vantor::test
