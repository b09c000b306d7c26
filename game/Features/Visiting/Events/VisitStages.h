#pragma once
#include "game/Core/EventManager.h"
#include "game/Features/Visiting/Events/VisitingEvents.h"

namespace vantor::visiting {

constexpr float SecondsBetweenStages = .1f;

// Ends a feature's stage of the way to another HQ, or back home.
template <class... Data>
void PassOn(core::EventManager& events, EventWith<std::type_identity_t<Data>...> next, Data... data) {
  events.FireDelayed(SecondsBetweenStages, next, std::move(data)...);
  events.QueueEvent(VisitPlayerAction::LoadingProgressUpdate);
}

}  // namespace vantor::visiting
