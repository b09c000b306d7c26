#include "engine/Scene/World.h"
#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Features/RealTimeOperations/UI/RealTimeContext.h"
#include "game/Features/RealTimeOperations/UI/UnitMenu.h"
#include "game/Features/RescueBase/Contexts/ContextMenuContext.h"
#include "game/Features/RescueBase/Contexts/RescueBaseContext.h"
#include "game/Features/Supervisors/Events/SupervisorsEvent.h"
#include "game/Shell/GameContextBehaviour.h"
#include "game/UI/RingMenu/RingMenuContext.h"
#include "game/UI/ScreenPlan.h"
#include "tests/Support/GameDriver.h"
#include "tests/Support/Haste.h"
#include "tests/game/Features/Building/PlacingFixture.h"

namespace vantor::ui {

using operations::RealTimeOperationEvent;
using realtimeoperations::Command;
using realtimeoperations::CommandType;
using test::GameDriver;
using test::Ui;

struct TestCommand : Command {
  using Command::Command;
  bool CheckCaller(const Ptr<realtimeoperations::VantorMobileObject>&) const override { return true; }
  void PushActions(const realtimeoperations::CommandContext&) const override {}
};

struct Operation : Object {
  std::vector<CommandType> Orders;
  void OnCommand(const Ptr<Command>& command) { Orders.push_back(command->Type); }
};

TEST(RingMenuTest, StopsPlayUntilACommandIsChosen) {
  GameDriver::Start();
  GameDriver::ReachHq();
  GameDriver::Settle();
  const auto operation = New<Operation>();
  const auto menu = shell::FindModel<realtimeoperations::RealTimeContext>()->IngameRingMenuContext;
  menu->CommandChosen.Add(operation.Get(), &Operation::OnCommand);

  const auto unit = New<SceneObject>();
  World::GetMainScene()->Add(unit);
  unit->SetPosition({-60, 0, 60});
  const auto commands = New<realtimeoperations::AvailableCommandList>();
  commands->availableCommands = {{New<TestCommand>(CommandType::CMD_HEAL_PERSON), true},
                                 {New<TestCommand>(CommandType::CMD_REPAIR), false, "Order.Needs.CMD_SEND_ARRESTED"}};
  const auto open = [&] {
    menu->EventManager->QueueEvent(RealTimeOperationEvent::OpenRingMenu, commands);
    menu->EventManager->QueueEvent(RealTimeOperationEvent::SetRingMenuPosition, unit);
    GameDriver::Settle();
  };

  open();
  EXPECT_EQ(Time::GetScale(), 0);
  EXPECT_EQ(menu->CmdListCount, 2);
  Ui::Tap(*Ui::FindAll("RingButton")[1]);
  EXPECT_TRUE(Ui::Text("Refusal/Text").starts_with("Needs a criminal on board"));
  GameDriver::Proofread();
  EXPECT_TRUE(operation->Orders.empty());
  const auto button = Ui::Find("RingButton")->GetScreenCentre();
  Ui::Tap(button);
  test::TapInHaste(button);  // while it flies out
  EXPECT_EQ(operation->Orders, std::vector{CommandType::CMD_HEAL_PERSON});
  EXPECT_EQ(Time::GetScale(), 1);

  open();  // while the last one still flies out
  EXPECT_EQ(Time::GetScale(), 0);
  Ui::Tap({5, 300});
  GameDriver::Settle();
  EXPECT_EQ(Time::GetScale(), 1);
  EXPECT_FALSE(GameDriver::IsOpen("ringmenu"));
  EXPECT_EQ(operation->Orders.size(), 1u);

  open();
  Ui::Press("Escape");
  GameDriver::Settle();
  EXPECT_EQ(Time::GetScale(), 1);
  EXPECT_FALSE(GameDriver::IsOpen("ringmenu") || GameDriver::IsOpen("Information"));

  const auto ray = Camera::GetMain()->RayThrough({250, 170});
  unit->SetPosition(ray.Origin - ray.Direction * (ray.Origin.y / ray.Direction.y));
  menu->EventManager->QueueEvent(supervisors::SupervisorsEvent::ShowHintSmall, std::string("Errands.Nothing"));
  GameDriver::Step(3);
  const auto getView = [] { return Camera::GetMain()->GetObject().GetPosition(); };
  const auto view = getView();
  open();
  const auto advice = Ui::Find("Corner/Small")->GetArea();
  for (const auto& item : Ui::FindAll("RingButton")) EXPECT_FALSE(advice.Contains(item->GetScreenCentre()));
  EXPECT_GT(glm::distance(getView(), view), 1) << "to make room";
  Ui::Press("Escape");
  GameDriver::Settle();
  EXPECT_LT(glm::distance(getView(), view), .1f) << "or what was in view could now lie under the buttons";
}

struct HqRingMenuTest : test::PlacingFixture {};

TEST_F(HqRingMenuTest, ATapOnTheHudClosesItAndCounts) {
  Select("B_HQ");
  Ui::Tap(Ui::Find("HUD_HQ/Shop")->GetScreenCentre());
  GameDriver::Settle();
  EXPECT_FALSE(GameDriver::IsOpen("ringmenu"));
  EXPECT_TRUE(GameDriver::IsOpen("Shop"));
}

TEST_F(HqRingMenuTest, ATapOnAnotherBuildingOpensItsMenuAndOneOnTheSameClosesIt) {
  const auto tapHq = [] {
    const auto place = constructions::MapContext::CalculateBuildingWorldPosition(*Find("B_HQ"));
    Ui::Tap(glm::vec2(*Camera::GetMain()->ToScreen(place + glm::vec3(0, 2, 0))));
    GameDriver::Settle();
  };
  Select("B_DEPOT_F_CAR_RW");
  tapHq();
  EXPECT_TRUE(GameDriver::IsOpen("ringmenu"));
  EXPECT_EQ(Root()->RescueBase->ContextMenu->SelectedConstruction.Get(), Find("B_HQ"));
  tapHq();
  EXPECT_FALSE(GameDriver::IsOpen("ringmenu"));
}

TEST_F(HqRingMenuTest, ASwipeClosesItAndMovesTheMap) {
  Select("B_HQ");
  const auto place = Camera::GetMain()->GetObject().GetPosition();
  Ui::Drag({300, 300}, Ui::Find("HUD_HQ/Shop")->GetScreenCentre());
  GameDriver::Settle();
  EXPECT_FALSE(GameDriver::IsOpen("ringmenu") || GameDriver::IsOpen("Shop"));
  EXPECT_GT(glm::distance(Camera::GetMain()->GetObject().GetPosition(), place), 10);
}

TEST_F(HqRingMenuTest, AButtonDoesNothingOnceAnotherFingerHasClosedIt) {
  Select("B_HQ");
  const auto help = Ui::Find("RingButton")->GetScreenCentre();
  Ui::Touch(TouchPhase::Began, help, 1);
  Ui::Touch(TouchPhase::Began, {300, 300}, 2);
  Ui::Touch(TouchPhase::Ended, {300, 300}, 2);
  Ui::Touch(TouchPhase::Ended, help, 1);
  GameDriver::Settle();
  EXPECT_FALSE(GameDriver::IsOpen("ringmenu") || GameDriver::IsOpen("HelpConstruction"));
}

TEST_F(HqRingMenuTest, OfTwoButtonsThatAreTappedTogetherTheFirstCounts) {
  const auto tapBoth = [](const std::string& first, const std::string& second) {
    const auto menu = As<RingMenuContext>(RingMenuContext::RingMenu->Context);
    const auto find = [&](const std::string& name) {
      const auto isIt = [&](const auto& button) { return button->Name.Get() == "RingMenu." + name; };
      return static_cast<int>(std::ranges::find_if(menu->CmdList, isIt) - menu->CmdList.begin());
    };
    const int one = find(first), other = find(second);
    menu->OnCommandClicked(one);
    menu->OnCommandClicked(other);
    GameDriver::Settle();
  };
  Choose("D_TREE_01", 100, {160, 120});
  GameDriver::Settle();
  tapBoth("Confirm", "Cancel");
  ASSERT_EQ(Count("D_TREE_01"), 1);
  Select("D_TREE_01");
  tapBoth("Move", "Store");
  EXPECT_EQ(Map().PositionedConstruction.Get(), Find("D_TREE_01"));
  EXPECT_FALSE(Find("D_TREE_01")->IsSelectionHighlight) << "its colour tells whether there is room";
}

TEST_F(HqRingMenuTest, AFingerThatRestsBesideItDoesNotCloseTheNextOne) {
  Select("B_HQ");
  Ui::Touch(TouchPhase::Began, {300, 300}, 1);
  Ui::Press("Escape");
  GameDriver::Settle();
  Choose("D_TREE_01", 10, {165, 115});
  GameDriver::Settle();
  Ui::Touch(TouchPhase::Moved, {400, 300}, 1);
  Ui::Touch(TouchPhase::Ended, {400, 300}, 1);
  GameDriver::Settle();
  EXPECT_TRUE(Ui::IsShown("ringmenu")) << "or nothing can end the placement";
}

TEST_F(HqRingMenuTest, LeavesTheViewFreeWhileItsButtonsFlyAway) {
  Select("B_HQ");
  Ui::Tap({500, 620});
  ASSERT_TRUE(GameDriver::IsOpen("ringmenu"));
  EXPECT_TRUE(ScreenPlan::Get().IsFree(Rect::Around({500, 620}, {0, 0})));
}

TEST_F(HqRingMenuTest, StaysAtItsBuildingWhenTheWindowIsResized) {
  Select("B_HQ");
  Ui::SetScreen({1600, 720});
  GameDriver::Settle();
  const auto building = constructions::MapContext::CalculateBuildingWorldPosition(*Find("B_HQ"));
  const glm::vec2 place = *Camera::GetMain()->ToScreen(building), menu = Ui::Find("ringmenu/Menu")->GetScreenCentre();
  EXPECT_LT(glm::distance(place, menu), 1);
}

}  // namespace vantor::ui
