#pragma once
#include "game/Backend/Cheats/IBackendCheats.h"
#include "game/Features/Building/Events/BuildEvents.h"
#include "game/Features/Constructions/Contexts/MapContext.h"
#include "game/Features/Constructions/Systems/ConstructionSystem.h"
#include "game/Features/Positioning/Events/PositioningEvents.h"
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
    const auto& backend = constructions::ConstructionSystem::Instance->Backend;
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
};

}  // namespace vantor::tests
