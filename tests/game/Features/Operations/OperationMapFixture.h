#pragma once
#include "engine/Binding/ContextHolder.h"
#include "game/Backend/IBackendRegistry.h"
#include "game/Backend/Mock/MockBackend.h"
#include "game/Features/GameRootContext.h"
#include "game/Features/Operations/Contexts/OperationAreaContext.h"
#include "game/Features/Operations/Contexts/RealTimeOperationsContext.h"
#include "game/Features/Operations/Events/OperationEventData.h"
#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Features/Operations/Systems/RealTimeOperationSystem.h"
#include "game/Features/RescueBase/Contexts/RescueBaseContext.h"
#include "tests/Support/OperationPlayer.h"
#include "tests/game/Features/Building/PlacingFixture.h"

namespace vantor::test {

using operations::RealTimeOperationAction;
using operations::RealTimeOperationEvent;

// A player in a new HQ, who looks at the operation map.
class OperationMapFixture : public PlacingFixture {
 protected:
  using Slots = std::map<std::string, int>;

  static operations::RealTimeOperationsContext& Model() { return *Root()->RescueBase->RealTimeOperations; }
  static operations::RealTimeOperationSystem& State() { return *operations::RealTimeOperationSystem::Instance; }

  static void OpenMap() {
    Ui::Tap("HUD_HQ/Operations");
    GameDriver::Until([] { return Ui::IsShown("OperationMap/Controls"); }, 15);
    GameDriver::Settle();
  }

  // The events on the map, each with its spot.
  static Slots GetEvents() {
    Slots events;
    for (const auto& area : Model().Areas)
      for (const auto& event : area->Events) events[event->ServerId] = event->ContextGameObject->Index;
    return events;
  }

  static void TapEvent(const std::string& identifier) {
    for (const auto& marker : Ui::FindAll("Event/Marker")) {
      const auto event = As<operations::RealTimeOperationContext>(ContextHolder::Find(marker->GetObject())->GetContext());
      if (event->ServerId.Get() != identifier) continue;
      Ui::Tap(*marker);
      return GameDriver::Settle();
    }
    FAIL() << identifier << " is not in view";
  }

  static void Start(const std::string& identifier) {
    OpenMap();
    TapEvent(identifier);
    Ui::Tap("Buttons/Start");
    GameDriver::BeginLoadedOperation();
  }

  static void CloseNews() {
    for (GameDriver::Settle(); Ui::IsShown("Frame/Close"); GameDriver::Settle()) Ui::Press("Escape");
  }

  static void ClearMap() {
    for (const auto& [identifier, slot] : GetEvents()) Send(RealTimeOperationAction::RemoveEvent, identifier);
  }

  static void WaitForServer() { GameDriver::Step(240); }

  static void PlayAgainAfter(int seconds) {
    WaitForServer();
    GameDriver::Kill();
    GameDriver::MoveClock(seconds);
    Enter();
  }

  template <class T>
  static T ReadStored(const std::string& key) {
    std::optional<T> stored;
    GetBackend()->UserRegistry->GetOrDefault<T>(key, [&](const T& value) { stored = value; }, {});
    GameDriver::Until([&] { return stored.has_value(); });
    return *stored;
  }
};

}  // namespace vantor::test
