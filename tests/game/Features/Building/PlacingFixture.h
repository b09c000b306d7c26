#pragma once
#include "engine/Graphics/Camera.h"
#include "engine/Scene/Time.h"
#include "engine/Widgets/Label.h"
#include "engine/Widgets/Widgets.h"
#include "game/Backend/Cheats/IBackendCheats.h"
#include "game/Backend/IBackend.h"
#include "game/Features/Building/Events/BuildEvents.h"
#include "game/Features/Constructions/Contexts/MapContext.h"
#include "game/Features/Constructions/Systems/ConstructionSystem.h"
#include "game/Features/Constructions/Utils/GridWorldConverter.h"
#include "game/Features/Positioning/Events/PositioningEvents.h"
#include "game/Features/Selection/Events/SelectionEvents.h"
#include "game/Features/Upgrading/Events/UpgradeEvents.h"
#include "game/Shell/GameContextBehaviour.h"
#include "tests/Support/GameDriver.h"
#include "tests/Support/GameServer.h"

namespace vantor::tests {

using building::BuildingContextMenuEvent;
using constructions::ConstructionContext;
using test::GameDriver;

// A player in his new HQ, who places things.
class PlacingFixture : public ::testing::Test {
 protected:
  void SetUp() override { Enter(); }

  static void Enter() {
    GameDriver::Start();
    GameDriver::ReachHq();
    GameDriver::Step(5);
  }

  static const Ptr<core::EventManager>& Events() { return shell::GameBehaviour::Instance->GetGame()->EventManager; }
  static void Send(EnumValue event, Value data = {}) {
    Events()->QueueEvent(event, std::move(data));
    GameDriver::Step(2);
  }
  static void Wait(int seconds) {
    Time::SetUtc(Time::UtcMilliseconds() + seconds * 1000);
    GameDriver::Step(30);
  }
  static const constructions::MapContext& Map() { return *shell::GameContextBehaviour::Instance->GetGameRootContext()->Map; }

  // The newest of this type; none when there is none.
  static Ptr<ConstructionContext> Find(const std::string& typeId) {
    Ptr<ConstructionContext> newest;
    for (const auto& construction : Map().Constructions)
      if (construction->TypeId.Get() == typeId) newest = construction;
    return newest;
  }
  static int Count(const std::string& typeId) {
    return static_cast<int>(std::ranges::count(Map().Constructions, typeId, [](const auto& c) { return c->TypeId.Get(); }));
  }

  static int Credits() { return GameDriver::Read("RescueBase.Region.Credits").As<int>(); }
  static void Earn(int credits, int experience = 0) {
    const auto backend = GetBackend();
    if (GameServer::Current) {
      GameServer::Current->Give(credits, experience);
    } else {
      backend->Cheats->AddCredits(credits, {}, {});
      backend->Cheats->AddXP(experience, {}, {});
    }
    GameDriver::Step(3);
    Send(currency::CurrencyAction::UpdateBalance, New<currency::UpdateBalanceData>());
  }

  // Takes an article out of the shop: it waits on the map until it is confirmed.
  static Ptr<ConstructionContext> Choose(const std::string& typeId, int price, Vector2I place, GridRotation facing = GridRotation::South) {
    auto request = New<positioning::StartPositioningData>();
    request->TypeId = typeId;
    request->StartPosition = place;
    request->StartRotation = facing;
    request->CreateAction = [=](Vector2I position, GridRotation rotation) {
      auto build = New<building::BuildConstructionData>();
      build->TypeId = typeId;
      build->Position = position;
      build->Rotation = rotation;
      auto payment = New<currency::CheckBalanceData>();
      payment->CreditsCost = price;
      payment->Action = New<GameEvent>(building::BuildAction::BuildConstruction, build);
      payment->FailedAction = New<GameEvent>(BuildingContextMenuEvent::OnBuildAbort);
      return New<GameEvent>(currency::CurrencyAction::CheckBalance, payment);
    };
    Send(positioning::PositioningAction::StartPositioning, request);
    return Find(typeId);
  }

  static void Upgrade(const ConstructionContext& construction) {
    auto upgrade = New<upgrading::UpgradeConstructionData>();
    upgrade->EntityId = construction.EntityId;
    Send(upgrading::UpgradeAction::UpgradeConstruction, upgrade);
    GameDriver::Until([&] { return construction.UpgradeTime > 0; }, 60);
    GameDriver::Step(10);  // the balance follows
  }

  static void Select(const std::string& typeId) {
    auto data = New<selection::ChangeSelectionData>();
    data->EntityId = Find(typeId)->EntityId;
    Send(selection::SelectionAction::ChangeSelection, data);
    GameDriver::Step(15);
  }

  // --- His finger

  // It rests on the first tile before it moves.
  static void DragLong(Vector2I from, Vector2I to) {
    const auto toScreen = [](Vector2I tile) {
      return glm::vec2(*Camera::GetMain()->ToScreen(constructions::GridWorldConverter().ToWorldPosition(tile)));
    };
    const auto start = toScreen(from), end = toScreen(to);
    test::Ui::Touch(TouchPhase::Began, start);
    GameDriver::Step(20);
    for (int i = 1; i <= 20; ++i) test::Ui::Touch(TouchPhase::Moved, glm::mix(start, end, i / 20.f));
    test::Ui::Touch(TouchPhase::Ended, end);
    GameDriver::Step(15);
  }
  // A button of the ring menu, by what stands below it.
  static void TapRingMenu(std::string_view name) {
    GameDriver::Step(15);  // they fly in
    for (const auto& button : test::Ui::Find("ringmenu/Menu/Buttons")->GetInner())
      if (button->GetObject().GetBelow<Label>()->GetText() == name) {
        const auto touched = Widgets::Find(button->GetScreenCentre());
        if (!touched || !touched->GetObject().IsBelow(button->GetObject()))
          throw InvalidOperationError("The ring menu's " + std::string(name) + " is covered by " +
                                      (touched ? touched->GetObject().GetPath() : "nothing"));
        test::Ui::Tap(button->GetScreenCentre());
        return GameDriver::Step(15);
      }
    throw KeyNotFoundError("The ring menu has no button " + std::string(name) + ".");
  }
};

}  // namespace vantor::tests
