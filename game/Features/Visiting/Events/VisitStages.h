#pragma once
#include "game/Core/EventManager.h"
#include "game/Features/Visiting/Data/Visit.h"
#include "game/Features/Visiting/Events/VisitingEvents.h"

namespace vantor::visiting {

// A visit passes through the features one after the other: each takes what it shows, and hands the data on.
constexpr VisitedPlayerEvent WayThere[] = {
    VisitedPlayerEvent::WindowUIContext, VisitedPlayerEvent::AchievementSystem,  VisitedPlayerEvent::PlayerStatusSystem,
    VisitedPlayerEvent::SyndicateSystem, VisitedPlayerEvent::ConstructionSystem, VisitedPlayerEvent::SupplyCrateSystem,
    VisitedPlayerEvent::Complete};
// The HQ is rebuilt in the same way, and from there on both ways are one.
constexpr LeftPlayerEvent WayHome[] = {LeftPlayerEvent::AchievementSystem, LeftPlayerEvent::PlayerStatusSystem,
                                       LeftPlayerEvent::ConstructionSystem};

consteval VisitedPlayerEvent After(VisitedPlayerEvent stage) { return *(std::ranges::find(WayThere, stage) + 1); }
consteval LeftPlayerEvent After(LeftPlayerEvent stage) { return *(std::ranges::find(WayHome, stage) + 1); }

template <class... Data>
void BeginStage(core::EventManager& events, EventWith<std::type_identity_t<Data>...> stage, const Data&... data) {
  constexpr float secondsBetweenStages = .1f;
  Visit::Stage = stage;
  events.FireDelayed(secondsBetweenStages, stage, data...);
}

// Ends a feature's stage.
template <auto stage, class... Data>
void PassOn(core::EventManager& events, const Data&... data) {
  BeginStage(events, After(stage), data...);
  events.QueueEvent(VisitPlayerAction::LoadingProgressUpdate);
}

}  // namespace vantor::visiting
