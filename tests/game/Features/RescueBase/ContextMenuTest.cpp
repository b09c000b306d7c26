#include "game/Backend/Constructions/IBackendConstructions.h"
#include "game/Backend/IBackend.h"
#include "game/Core/ServerTime.h"
#include "game/Features/Building/Components/BuildComponents.h"
#include "game/Features/Building/Events/BuildEvents.h"
#include "game/Features/Constructions/Components/ConstructionComponents.h"
#include "game/Features/Constructions/Contexts/MapContext.h"
#include "game/Features/Constructions/Events/ConstructionEvents.h"
#include "game/Features/GameRootContext.h"
#include "game/Features/Inventory/Events/InventoryEvents.h"
#include "game/Features/RescueBase/Contexts/ContextMenuContext.h"
#include "game/Features/RescueBase/Contexts/RescueBaseContext.h"
#include "game/Features/Selection/Events/SelectionEvents.h"
#include "game/Features/Upgrading/Components/UpgradeComponents.h"
#include "game/Features/Upgrading/Events/UpgradeEvents.h"
#include "game/Features/Visiting/Data/Visit.h"
#include "tests/Support/Haste.h"
#include "tests/Support/Story.h"

namespace vantor::rescuebase {

using constructions::ConstructionContext;
using selection::SelectionEvent;
using test::GameDriver;
using test::Ui;

struct ContextMenuTest : test::Story {
  static const Ptr<ContextMenuContext>& Menu() { return test::Story::Root()->RescueBase->ContextMenu; }
  static void Select(int entityId) {
    auto data = New<selection::SelectionChangedData>();
    data->EntityId = entityId;
    Menu()->EventManager->QueueEvent(SelectionEvent::SelectionChanged, data);
    GameDriver::Settle();
  }
  // A construction of the map that the server doesn't know. It is still being built if it is given seconds.
  static Ptr<ConstructionContext> Add(const std::string& type, int secondsToBuild = 0) {
    static int count = 0;
    const auto table = New<core::AttributeTable>();
    table->SetValue(AttributeKey<&constructions::ConstructionComponent::ConstructionId>(), 1000 + ++count);
    table->SetValue(AttributeKey<&constructions::PositionComponent::Position>(), Vector2I(110 + 10 * count, 140));
    table->SetValue(AttributeKey<&upgrading::ConstructionLevelComponent::Level>(), secondsToBuild ? 0 : 1);
    const int64_t finished = secondsToBuild ? ServerTime::UnixMilliTimestamp() + secondsToBuild * 1000 : 0;
    table->SetValue(AttributeKey<&building::BuildComponent::FinishedTimestamp>(), Value(finished));
    const auto data = New<constructions::AddConstructionData>();
    data->TypeId = type;
    data->Configuration = table;
    Send(constructions::ConstructionAction::AddConstruction, data);
    return *std::prev(Root()->Map->Constructions.end());
  }
  static std::string Buttons() {
    std::string names;
    for (const auto& button : Menu()->CmdList) names += button->Name.Get().substr(9) + (button->Enabled ? " " : "- ");
    return names;
  }
};

TEST_F(ContextMenuTest, AConstructionGetsTheButtonsThatApply) {
  const auto hq = *std::ranges::find(Root()->Map->Constructions, "B_HQ", [](const auto& c) { return c->TypeId.Get(); });
  Select(hq->EntityId);
  EXPECT_EQ(Buttons(), "Help Upgrade Move ");
  hq->MaxLevel = 1;  // a server's table may end sooner than this client's
  Select(hq->EntityId);
  EXPECT_EQ(Buttons(), "Help Move ");
  Select(Add("D_FLOWERS_01")->EntityId);
  EXPECT_EQ(Buttons(), "Store Move ");
  EXPECT_EQ(Menu()->EntityLevel, 0);
  Select(Add("D_ANTENNA_01")->EntityId);
  EXPECT_EQ(Buttons(), "Help Upgrade Store Move ");
  EXPECT_EQ(Menu()->EntityLevel, 1);
  const auto depot = Add("B_DEPOT_F_CAR_RW", 60);
  Select(depot->EntityId);
  EXPECT_EQ(Buttons(), "Help Finish Upgrade- Move ");
  Ui::Tap(*Ui::FindAll("RingButton")[2]);
  EXPECT_EQ(Ui::Text("Refusal/Text"), "Wait until the work on it is done.");
  GameDriver::Proofread();
  depot->WaitingForFinishBuildServerResponse = true;
  Select(Add("B_DEV")->EntityId);
  Select(depot->EntityId);
  EXPECT_EQ(Buttons(), "Help Finish- Upgrade- Move ");
  visiting::Visit::IsOn = true;
  Select(hq->EntityId);
  EXPECT_EQ(Buttons(), "");
  Select(-1);
  EXPECT_FALSE(Ui::IsShown("ringmenu"));
}

TEST_F(ContextMenuTest, FinishingAtOnceCostsEmeraldsUntilItIsFinishedAnyway) {
  const auto depot = Add("B_DEPOT_F_CAR_RW", 3600);
  Select(depot->EntityId);
  Ui::Tap(Ui::Find("ringmenu/Menu/Buttons")->GetInner().at(1)->GetScreenCentre());
  GameDriver::Settle();
  EXPECT_FALSE(Ui::IsShown("ringmenu/Menu/Background"));
  EXPECT_GT(GameDriver::Read("Emeralds", "ConfirmEmeraldsAction").As<int>(), 0);
  GameDriver::MoveClock(3601);
  GameDriver::Settle();
  EXPECT_FALSE(Ui::IsShown("ConfirmEmeraldsAction"));
}

TEST_F(ContextMenuTest, WhatEndsWhileItIsOpenChangesTheButtons) {
  const auto depot = Add("B_DEPOT_F_CAR_RW", 60);
  Select(depot->EntityId);
  EXPECT_EQ(Buttons(), "Help Finish Upgrade- Move ");
  GameDriver::MoveClock(61);
  Menu()->EventManager->QueueEvent(building::BuildEvent::ConstructionFinished, depot->EntityId.Get());
  GameDriver::Settle();
  EXPECT_EQ(Buttons(), "Help Upgrade Move ");

  Send(upgrading::UpgradeEvent::UpgradingDisabled, depot->EntityId.Get());  // as by a research
  Select(depot->EntityId);
  EXPECT_EQ(Buttons(), "Help Upgrade- Move ");
  Send(upgrading::UpgradeEvent::UpgradingEnabled, depot->EntityId.Get());
  EXPECT_EQ(Buttons(), "Help Upgrade Move ");
}

TEST_F(ContextMenuTest, ARowOfHedgesIsStoredAtOnce) {
  struct Store : Object {
    void OnStore(int entityId) { Stored.push_back(entityId); }
    std::vector<int> Stored;
  };
  const auto store = New<Store>();
  Menu()->EventManager->RegisterListener({inventory::InventoryAction::Store, store.Get(), &Store::OnStore});
  for (const auto place : {Vector2I(166, 117), Vector2I(167, 117), Vector2I(168, 117), Vector2I(166, 118)}) {
    int constructionId = 0;
    const auto onBuilt = [&](const auto& answer) { constructionId = answer->BuildItems.front().ConstructionId; };
    GetBackend()->Constructions->Build("D_HEDGE_LONG_01", place, GridRotation::North, {}, false, onBuilt, {});
    GameDriver::Until([&] { return constructionId != 0; }, 60);
    auto hedge = New<constructions::AddConstructionData>();
    hedge->TypeId = "D_HEDGE_LONG_01";
    hedge->Configuration = New<core::AttributeTable>();
    hedge->Configuration->SetValue(core::AttributeKey<&constructions::PositionComponent::Position>(), place);
    hedge->Configuration->SetValue(core::AttributeKey<&constructions::ConstructionComponent::ConstructionId>(), constructionId);
    hedge->Configuration->SetValue(core::AttributeKey<&upgrading::ConstructionLevelComponent::Level>(), 1);
    Menu()->EventManager->QueueEvent(constructions::ConstructionAction::AddConstruction, hedge);
  }
  GameDriver::Step(3);
  const auto& decorations = test::Story::Root()->Map->Decorations;
  const auto first = decorations[decorations.GetCount() - 4];
  Select(first->EntityId);
  EXPECT_EQ(Buttons(), "Store Move SelectRow ");
  const auto tap = [&](size_t button) { Ui::Tap(Ui::Find("ringmenu/Menu/Buttons")->GetInner().at(button)->GetScreenCentre()); };
  tap(2);
  test::TapInHaste(Ui::Find("ringmenu/Menu/Buttons")->GetInner().at(2)->GetScreenCentre());
  GameDriver::Step(2);
  EXPECT_EQ(Buttons(), "Store Move- SelectRow ");
  EXPECT_TRUE(decorations[decorations.GetCount() - 2]->IsSelectionHighlight);
  EXPECT_FALSE(decorations[decorations.GetCount() - 1]->IsSelectionHighlight);
  tap(0);
  GameDriver::Step(2);
  EXPECT_EQ(store->Stored.size(), 3u);
}

}  // namespace vantor::rescuebase
