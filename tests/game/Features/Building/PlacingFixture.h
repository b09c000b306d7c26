#pragma once
#include "engine/Graphics/Camera.h"
#include "engine/Scene/Time.h"
#include "engine/Widgets/Label.h"
#include "engine/Widgets/Widgets.h"
#include "game/Backend/Cheats/IBackendCheats.h"
#include "game/Backend/IBackend.h"
#include "game/Features/Building/Events/BuildEvents.h"
#include "game/Features/Constructions/Contexts/MapContext.h"
#include "game/Features/Constructions/Data/GridWorldConverter.h"
#include "game/Features/Constructions/Systems/ConstructionSystem.h"
#include "game/Features/GameRootContext.h"
#include "game/Features/Positioning/Events/PositioningEvents.h"
#include "game/Features/Selection/Events/SelectionEvents.h"
#include "game/Features/Upgrading/Events/UpgradeEvents.h"
#include "tests/Support/GameServer.h"
#include "tests/Support/Story.h"

namespace vantor::test {

using building::BuildingContextMenuEvent;
using constructions::ConstructionContext;

// A player who places things in a new HQ.
class PlacingFixture : public Story {
 protected:
  static const constructions::MapContext& Map() { return *Root()->Map; }

  // The newest of this type; null if there is none.
  static Ptr<ConstructionContext> Find(const std::string& typeId) {
    Ptr<ConstructionContext> newest;
    for (const auto& construction : Map().Constructions)
      if (construction->TypeId.Get() == typeId) newest = construction;
    return newest;
  }
  static int Count(const std::string& typeId) {
    return static_cast<int>(std::ranges::count(Map().Constructions, typeId, [](const auto& c) { return c->TypeId.Get(); }));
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
      payment->Action = NewEvent(building::BuildAction::BuildConstruction, build);
      payment->FailedAction = NewEvent(BuildingContextMenuEvent::OnBuildAbort);
      return NewEvent(currency::CurrencyAction::CheckBalance, payment);
    };
    Send(positioning::PositioningAction::StartPositioning, request);
    return Find(typeId);
  }

  static void Upgrade(const ConstructionContext& construction) {
    auto upgrade = New<upgrading::UpgradeConstructionData>();
    upgrade->EntityId = construction.EntityId;
    Send(upgrading::UpgradeAction::UpgradeConstruction, upgrade);
    GameDriver::Until([&] { return construction.UpgradeTime > 0; }, 300);  // an achievement may pause play meanwhile
    GameDriver::Settle();                                                  // the balance follows
  }

  static void Select(const std::string& typeId) {
    auto data = New<selection::ChangeSelectionData>();
    data->EntityId = Find(typeId)->EntityId;
    Send(selection::SelectionAction::ChangeSelection, data);
    GameDriver::Settle();
  }

  static glm::vec2 ToScreen(Vector2I tile) {
    return *Camera::GetMain()->ToScreen(constructions::GridWorldConverter().ToWorldPosition(tile));
  }

  // The finger rests on the first tile before it moves.
  static void DragLong(Vector2I from, Vector2I to) {
    const auto start = ToScreen(from), end = ToScreen(to);
    Ui::Touch(TouchPhase::Began, start);
    GameDriver::Step(20);
    for (int i = 1; i <= 20; ++i) Ui::Touch(TouchPhase::Moved, glm::mix(start, end, i / 20.f));
    Ui::Touch(TouchPhase::Ended, end);
    GameDriver::Settle();
  }
};

}  // namespace vantor::test
