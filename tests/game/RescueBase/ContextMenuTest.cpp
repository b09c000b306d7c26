#include "game/Features/Selection/Events/SelectionEvents.h"
#include "game/Shell/GameContextBehaviour.h"
#include "tests/Support/GameDriver.h"

namespace vantor::rescuebase {

using constructions::ConstructionContext;
using selection::SelectionEvent;
using test::GameDriver;
using test::Ui;

struct ContextMenuTest : testing::Test {
  void SetUp() override {
    GameDriver::Start();
    GameDriver::ReachHq();
    GameDriver::Step(10);
  }
  static const Ptr<ContextMenuContext>& Menu() {
    return shell::GameContextBehaviour::Instance->GetGameRootContext()->RescueBase->ContextMenu;
  }
  static void Select(int entityId) {
    auto data = New<selection::SelectionChangedData>();
    data->EntityId = entityId;
    Menu()->EventManager->QueueEvent(SelectionEvent::SelectionChanged, data);
    GameDriver::Step(15);
  }
  static Ptr<ConstructionContext> Add(const std::string& type, bool isStored) {
    auto construction = New<ConstructionContext>();
    construction->EntityId = Menu()->EntityManager->CreateEntity();
    construction->TypeId = type;
    construction->CanBeStored = isStored;
    construction->Level = 1;
    construction->IsMovable = true;
    shell::GameContextBehaviour::Instance->GetGameRootContext()->Map->Constructions.Add(construction);
    return construction;
  }
  static std::string Buttons() {
    std::string names;
    for (int i = 0; i < Menu()->CmdList.GetCount(); ++i) names += Menu()->CmdList[i]->Name.Get().substr(9) + " ";
    return names;
  }
};

TEST_F(ContextMenuTest, AConstructionGetsTheButtonsThatApply) {
  Select(Add("B_HQ", false)->EntityId);
  EXPECT_EQ(Buttons(), "Help Upgrade Move ");
  Select(Add("D_FLOWERS_01", true)->EntityId);
  EXPECT_EQ(Buttons(), "Store Move ");
  const auto depot = Add("B_DEPOT_F_CAR_RW", false);
  depot->BuildTime = 60;
  Select(depot->EntityId);
  EXPECT_EQ(Buttons(), "Help Finish Move ");
  Select(-1);
  EXPECT_FALSE(Ui::IsShown("ringmenu"));
}

TEST_F(ContextMenuTest, FinishingAtOnceCostsEmeralds) {
  const auto depot = Add("B_DEPOT_F_CAR_RW", false);
  depot->BuildTime = 3600;
  Select(depot->EntityId);
  Ui::Tap(Ui::Find("ringmenu/Menu/Buttons")->GetInner().at(1)->GetScreenCentre());
  GameDriver::Step(5);
  EXPECT_FALSE(Ui::IsShown("ringmenu/Menu/Background"));
  EXPECT_THAT(Ui::Text("Information/Dialog/Frame/Content/Text"), testing::HasSubstr("emeralds?"));
}

}  // namespace vantor::rescuebase
