// Not tests: content/pictures/screens/retake runs these to take the help's screenshots from the game as it is.
#include <regex>

#include "engine/Scene/World.h"
#include "engine/Widgets/Label.h"
#include "game/Camera/CameraUtils.h"
#include "game/Features/Constructions/Contexts/MapContext.h"
#include "game/Features/GameRootContext.h"
#include "game/Features/RealTimeOperations/Actions/Action.h"
#include "game/Features/RealTimeOperations/Game/OperationBase.h"
#include "game/Features/RealTimeOperations/Objectives/Objective.h"
#include "game/Features/RealTimeOperations/Session/GameSession.h"
#include "game/Features/RealTimeOperations/Session/VantorEnviroment.h"
#include "game/Features/RealTimeOperations/UI/LoadingScreenStartEventContext.h"
#include "game/Features/RealTimeOperations/UI/OperationLoadingContext.h"
#include "game/Shell/Loading/LoadingScreenContext.h"
#include "game/Shell/Loading/LoadingScreenManager.h"
#include "game/Shell/SceneManager.h"
#include "game/UI/Contexts/WindowUIContext.h"
#include "tests/Support/OperationPlayer.h"
#include "tests/Support/Story.h"

namespace vantor::test {

namespace rto = realtimeoperations;

// Places the main camera so that it looks at the given point; the helper works out where the
// camera has to stand for that. The two frames let the scene follow before something is tapped or
// pictured.
static void LookAt(glm::vec3 place) {
  const auto mover = camera::EasedMovementBehaviour::FindMain();
  mover->Static = false;
  mover->SetPosition(camera::CameraUtils::GetCameraPositionByLookAtPosition(*mover, place));
  GameDriver::Step(2);
}

// The help shows the same pictures in every language, so lines take the place of words.
static void TakePicture(const std::string& name) {
  // The first pattern picks the labels that hold words, so "2:30" or "x3" stays readable. The
  // second replaces up to two characters at a time and keeps the spaces: "Send help" becomes "——
  // ——".
  static const std::regex word("[A-Za-z]{2}"), twoLetters("[^ ]{1,2}");
  for (const auto& label : World::FindAll<Label>()) {
    const std::string text = label->GetText();
    if (!std::regex_search(text, word)) continue;
    // The key goes along with the text, so the label keeps nothing by which its words could be
    // looked up again.
    label->Key.clear();
    label->Text = std::regex_replace(text, twoLetters, "—");
  }
  GameDriver::Picture(name);
}

// --- Whole screens

struct Mark {
  // A path as Ui::FindAll takes it; if several widgets match, the first one gets the mark.
  const char* Widget;
  // Direction from the widget's centre, where 1 reaches just beyond the edge. Sums and fractions
  // give places in between: below + leftOf * .85f is {-.85, 1}, under the widget and near its left
  // corner.
  glm::vec2 Side;
};

// The y axis points down the screen, so above is negative.
static constexpr glm::vec2 leftOf{-1, 0}, rightOf{1, 0}, above{0, -1}, below{0, 1};

// The widgets get the letters from A on.
static void TakeScreen(const std::string& name, std::initializer_list<Mark> wanted) {
  constexpr float gap = 20;
  std::vector<Ptr<SceneObject>> marks;
  // Letters follow the order of the list, so an entry put in the middle shifts those after it. The
  // lists for hud_hq, hud_mission and hud_hq_visiting have 14, 12 and 5 entries, the same numbers
  // that HelpStoryTest expects on the guide's pages.
  for (char letter = 'A'; const auto& [widget, side] : wanted) {
    const auto found = Ui::FindAll(widget);
    // A failed assertion leaves only this function: the picture is not taken, but the calling test
    // goes on.
    ASSERT_FALSE(found.empty()) << widget;
    const auto area = found.front()->GetArea();
    const auto mark = marks.emplace_back(World::Instantiate("help/Mark"));
    // For an area from {100, 50} to {200, 90} and the side below, the centre {150, 70} moves by
    // {0, 20 + 20} to {150, 110}, which is 20 under the lower edge.
    mark->SetPosition(glm::vec3((area.Min + area.Max) / 2.f + side * ((area.Max - area.Min) / 2.f + gap), 0));
    mark->GetBelow<Label>()->Text = std::string(1, letter++);
  }
  GameDriver::Step();
  TakePicture("screen-" + name);
  // One test may take several screens, so these marks must not show up in the next picture.
  for (const auto& mark : marks) mark->SetActive(false);
}

// GoogleTest skips names that begin with DISABLED_ unless it is told to run disabled tests too,
// which keeps these out of a normal run.
struct DISABLED_HelpScreens : Story {};

TEST_F(DISABLED_HelpScreens, Headquarters) {
  GameDriver::Settle();
  TakeScreen("hud_hq", {{"PlayerBar/Face", below},
                        {"PlayerBar/Experience", below},
                        {"Currencies/Credits", below},
                        {"Currencies/Emeralds", below},
                        {"Currencies/REP", below + leftOf * .85f},
                        {"HUD_HQ/Operations", above},
                        {"HUD_HQ/Errands", above},
                        {"HUD_HQ/Shop", above},
                        {"HUD_HQ/Roads", above},
                        {"HUD_HQ/Inventory", above},
                        {"Side/Achievements", leftOf},
                        {"Side/Friends", leftOf},
                        {"Side/Leaderboards", leftOf},
                        {"Side/Settings", leftOf + below / 2.f}});
}

TEST_F(DISABLED_HelpScreens, Visit) {
  Story::Visit(103);  // a neighbour who is no friend yet
  LookAt(Root()->Map->FindBuildingPosition("B_HQ"));
  // Switched on by hand, because the list below marks this button and TakeScreen fails without it.
  Root()->UI->ShowButtonInviteToSyndicate = true;
  GameDriver::Step(2);
  TakeScreen(
      "hud_hq_visiting",
      {{"PlayerBar", rightOf}, {"AddFriend", above}, {"Buttons/Invite", above}, {"PlayerBar/Face", below}, {"HUD_VisitingHQ/Home", above}});
}

TEST_F(DISABLED_HelpScreens, Briefing) {
  Ui::Tap("HUD_HQ/Operations");
  GameDriver::Settle();
  Ui::Tap(*Ui::FindAll("Event/Marker").at(0));
  GameDriver::Settle();
  // Gives the best time a value to show, as its place in the window is marked too.
  realtimeoperations::OperationLoadingContext::Get().StartEvent->SetBestTime(83);
  GameDriver::Step(2);
  TakeScreen("rte_start", {{"Tasks/Description", rightOf},
                           {"Signs/Strength", above},
                           {"Objectives/Objective", rightOf},
                           {"Units/Unit", rightOf},
                           {"UnitHeading/Cost", rightOf},
                           {"Event/Rewards", leftOf},
                           {"Means/Medals", leftOf},
                           {"MedalHeading/BestTime", rightOf},
                           {"Buttons/Start", below},
                           {"Buttons/Back", leftOf}});
}

TEST(DISABLED_HelpOperation, Screens) {
  GameDriver::StartOperation("114_E");
  OperationPlayer::CallIn("F_CAR_RW");
  const auto firefighter = OperationPlayer::WaitForIdle(rto::SquadType::SQUAD_FIREFIGHTER);
  LookAt(firefighter->GetPosition());
  // With the camera resting on the first crew, a second car is called and awaited until an edge
  // indicator points to a unit out of view; the picture needs one.
  OperationPlayer::CallIn("P_CAR_SW");
  GameDriver::Until([] { return Ui::IsShown("EdgeIndicator/Shown/Button"); });
  if (Ui::IsShown("OrderList/Header/Close")) Ui::Tap("OrderList/Header/Close");
  // Brings up the ring menu that the list below marks. It is closed again before the operation
  // plays on.
  OperationPlayer::Select(firefighter);
  TakeScreen("hud_mission", {{"MissionHUD_Objectives/List", below},
                             {"HUD_Operation/Time", below},
                             {"FastAlarm", above},
                             {"AlarmFW", above},
                             {"AlarmAMB", above},
                             {"AlarmPOL", above},
                             {"AlarmTHW", above},
                             {"FireHelicopter", above},
                             {"ringmenu/Menu", below},
                             {"EdgeIndicator/Shown/Button", leftOf},
                             {"Currencies/Credits", below},
                             {"ReturnToBase", below}});
  OperationPlayer::CloseRingMenu();
  OperationPlayer::Play();
  GameDriver::ReachDebriefing();
  GameDriver::Settle();
  TakeScreen("rte_finish", {{"Result/Banner", leftOf},
                            {"Medals", leftOf},
                            {"Lists/Objectives", rightOf},
                            {"Rewards/Credits", above},
                            {"Rewards/Experience", above},
                            {"Rewards/Points", above},
                            {"Outcome/UsedTime", leftOf},
                            {"BackToHQ", rightOf}});
}

// --- Close views

static Ptr<rto::Action> FindRunningAction(std::string_view name) {
  // Looks only at the first action on each unit's stack and returns the first whose name ends with
  // the given text. Null means that no unit is at it, so callers can poll this while the game
  // runs.
  for (const auto& unit : rto::VantorEnviroment::Current().GetAllSquads())
    if (const auto action = unit->GetActionStack().begin();
        action != unit->GetActionStack().end() && (*action)->GetActionName().ends_with(name))
      return *action;
  return nullptr;
}

TEST(DISABLED_HelpOperation, Controls) {
  using enum rto::CommandType;
  GameDriver::StartOperation("001_E");
  OperationPlayer::CallIn("F_CAR_RW");
  const auto firefighter = OperationPlayer::WaitForIdle(rto::SquadType::SQUAD_FIREFIGHTER);
  const auto fire = rto::VantorEnviroment::Current().GetBurningObjects().at(0);
  LookAt(firefighter->GetPosition());
  OperationPlayer::Select(firefighter);
  TakePicture("scene-tools");
  OperationPlayer::Choose(CMD_EQUIP_EXTINGUISHER);
  TakePicture("scene-selection");
  // Waits for the ring menu before the unit is selected for its next command, so that the
  // following picture shows it.
  GameDriver::Until([] { return Ui::IsShown("ringmenu"); });
  OperationPlayer::Select(firefighter);
  TakePicture("scene-ringmenu");
  // The command still lacks its target. The picture is taken in this state, with the camera moved
  // to the fire, and the tap on the fire then completes the order.
  OperationPlayer::Choose(CMD_EXTINGUISH_EXT);
  LookAt(fire->GetPosition());
  TakePicture("scene-target");
  OperationPlayer::Tap(fire);
  GameDriver::Until([] { return bool(FindRunningAction("WithExtinguisher")); });
  GameDriver::Step(60);
  TakePicture("scene-extinguisher");
}

// A moment of an operation that plays by itself.
struct HelpScene {
  // Name serves as the picture's name after "scene-" and as the test's name, so it must be unique
  // and consist of letters, digits and underscores, as GoogleTest demands.
  const char *Name, *Operation;
  const char* Action = nullptr;  // taken while a unit is at this; without one, the emergency before help arrives
  float Seconds = 2;             // after the action or the operation has begun
};

struct DISABLED_HelpScenes : testing::TestWithParam<HelpScene> {};

TEST_P(DISABLED_HelpScenes, Take) {
  constexpr float framesPerSecond = 30, farthestTarget = 22;
  const auto& scene = GetParam();
  GameDriver::StartOperation(scene.Operation);
  // The view falls back on the first target of the first objective, so an operation listed below
  // needs at least one of each. It is read before play begins, while the objective still has its
  // first target.
  auto place = rto::GameSession::Instance().Operation->GetObjectives().at(0)->CurrentTargetObjects.at(0)->GetPosition();
  Ptr<rto::Action> action;
  // The condition stores the action it finds, so play stops at that moment and the action stays at
  // hand for framing the picture.
  if (scene.Action) OperationPlayer::Play([&] { return bool(action = FindRunningAction(scene.Action)); });
  // Holds both ways: a scene with an action must have found it, and one without must have none.
  ASSERT_EQ(bool(action), bool(scene.Action));
  OperationPlayer::CloseRingMenu();
  // The default of 2 seconds makes 60 frames; 0 takes the picture without further play.
  GameDriver::Step(static_cast<int>(scene.Seconds * framesPerSecond));
  if (action && action->Owner) {
    const auto unit = action->Owner->GetPosition(), target = action->Target ? action->Target->GetPosition() : unit;
    // Unit and target share the picture if they are close enough: 10 apart, the camera looks at
    // the middle; 30 apart, at the unit alone. Without a target both points are the same.
    place = glm::distance(unit, target) < farthestTarget ? (unit + target) / 2.f : unit;
  }
  LookAt(place);
  TakePicture(std::string("scene-") + scene.Name);
}

// A row with only two entries shows the emergency 2 seconds after the start. Actions are given by
// the end of their name, as FindRunningAction compares them.
static constexpr HelpScene helpScenes[] = {
    {"fire", "004_E", nullptr, 10},
    {"spreading", "001BF_S_M01", nullptr, 40},
    {"forest", "020_E", nullptr, 10},
    {"burning_car", "102_E"},
    {"hose", "004_E", "WithHose", 5},
    {"hoses", "103_E", "WithHose", 9},
    {"injured", "002_E"},
    {"treating", "002_E", "ActionHeal"},
    {"stretcher", "002_E", "ActionLoadPerson", 4},
    {"ambulance", "002_E", "ActionEnterCar", 0},
    {"wreck", "038_E"},
    {"shears", "038_E", "ActionUseShears"},
    {"towing", "164Mini04_M01", "ActionTowCar", 4},
    {"gapers", "111_E", "ActionUseMegaphone"},
    {"arrest", "017_E", "ActionArrestPerson", 1},
    {"criminals", "104_E"},
    {"gunman", "187_E"},
    {"tactical", "187_E", "ActionStunPerson", 1},
    {"crane", "195_E", "ActionLiftDebris", 6},
    {"sunken_car", "135_E", "ActionLiftDebris", 8},
    {"defect", "165_E"},
    {"repair", "165_E", "ActionRepair"},
    {"bomb", "136_E"},
    {"defusing", "136_E", "ActionDefuse"},
    {"drowning", "202_E"},
    {"boat", "202_E", "ActionLoadPassengerInBoat"},
    {"stranded", "310_E"},
    {"winch", "310_E", "ActionLoadPassengerInHelicopter", 4},
    {"dog", "193_E", "ActionTrack", 7},
    {"found", "193_E", "ActionHeal"},
};

// The empty prefix and the name function give plain test names such as
// DISABLED_HelpScenes.Take/fire, so a filter can retake a single picture.
INSTANTIATE_TEST_SUITE_P(, DISABLED_HelpScenes, testing::ValuesIn(helpScenes), [](const auto& info) { return info.param.Name; });

}  // namespace vantor::test
