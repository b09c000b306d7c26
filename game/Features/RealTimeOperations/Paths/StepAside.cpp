/*
 * Makes squad members who are just waiting clear the ground that a vehicle or stretcher is about
 * to cover. SendIdlersAside picks out those who stand in the given places, and StepAside finds
 * them a spot and puts the walk there ahead of their other actions. StretcherSense feeds it on
 * each update with the ground in front of a moving stretcher team. A person who finds no spot
 * stays put.
 */
#include "game/Features/RealTimeOperations/Paths/StepAside.h"

#include "engine/Navigation/Navigation.h"
#include "engine/Navigation/NavigationAgent.h"
#include "game/Features/RealTimeOperations/Actions/ActionIdle.h"
#include "game/Features/RealTimeOperations/Actions/ActionWait.h"
#include "game/Features/RealTimeOperations/Actions/ActionWaitForCar.h"
#include "game/Features/RealTimeOperations/Actions/Walking/ActionGoto.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Objects/Vehicles/Car.h"
#include "game/Features/RealTimeOperations/Session/VantorEnviroment.h"

namespace vantor::realtimeoperations {

namespace {

constexpr glm::vec3 RoomForAPerson{.9f};

bool StandsAndWaits(const Human& person) { return person.IsCurrentAction<ActionIdle>() || person.IsCurrentAction<ActionWaitForCar>(); }

// The nearest one off the way, if there is room to stand.
std::optional<glm::vec3> FindSpotBeside(const std::vector<Footprint>& way, const Footprint& passer, const Human& person) {
  constexpr float reach = .4f, nearest = 1.2f, farthest = 4, roomForABody = 2.4f;
  const auto from = Footprint::OnGround(person.GetPosition());
  // How far the person stands to the right of the passer's centre line, negative on the left. His
  // own side is tried first at each gap.
  const float steps = glm::dot(from - passer.Centre, passer.GetRight()), side = steps < 0 ? -1.f : 1.f;
  // Tries gaps of 1.2, 2.2 and 3.2 on both sides, six spots at most.
  for (float gap = nearest; gap < farthest; ++gap)
    for (const float direction : {side, -side}) {
      // Subtracting steps first brings him to the centre line, so the gap is measured from the
      // passer's edge. With a half width of 1 and a person 0.3 to the right, the first spot lies
      // 2.2 to the right.
      const auto spot = from + passer.GetRight() * (direction * (passer.HalfWidth + gap) - steps);
      const auto ground = Navigation::FindNearestPoint({spot.x, person.GetPosition().y, spot.y}, reach);
      // Tested against the whole way, since a spot clear of this footprint may lie under a later
      // one.
      if (!ground || Touches(way, Footprint::OfBox(*ground, person.GetObject().GetForward(), RoomForAPerson))) continue;
      if (!VantorEnviroment::Current().LiesSomebodyInCircle(*ground, roomForABody)) return ground;
    }
  return {};
}

// Whoever was at his place beside his own vehicle returns to it.
void StepAside(Human& person, const std::vector<Footprint>& way, const Footprint& passer) {
  using enum ActionInsertMode;
  constexpr float placeRadius = 1, secondsUntilItHasPassed = 2;
  const auto spot = FindSpotBeside(way, passer, person);
  if (!spot) return;
  if (person.ConnectedCar && glm::distance(person.GetPosition(), person.ConnectedCarHomePosition) < placeRadius) {
    // Queued in reverse, because an inserted action goes before those already there: he walks
    // aside, waits 2 seconds, then returns.
    person.Queue<ActionGoto>(AIM_INSERT)->InitRetreat(person.ConnectedCarHomePosition, person.ConnectedCarHomeRotation);
    person.Queue<ActionWait>(AIM_INSERT)->Init(secondsUntilItHasPassed);
  }
  person.Queue<ActionGoto>(AIM_INSERT)->InitExactly(*spot);
}

}  // namespace

Footprint GetRoomFor(const SceneObject& person) { return Footprint::OfBox(person.GetPosition(), person.GetForward(), RoomForAPerson); }

bool Touches(const std::vector<Footprint>& way, const Footprint& place) {
  // An empty way touches nobody, and so does a place with no overlap.
  return std::ranges::any_of(way, [&](const Footprint& other) { return other.GetOverlap(place) > 0; });
}

void SendIdlersAside(const std::vector<Footprint>& places, const std::vector<Footprint>& way) {
  for (const auto& person : VantorEnviroment::Current().HumanList) {
    if (!person || !person->IsActive() || !person->IsSquad() || !StandsAndWaits(*person)) continue;
    const auto room = GetRoomFor(person->GetObject());
    // The first place that touches him decides which line he steps away from.
    const auto touched = std::ranges::find_if(places, [&](const Footprint& place) { return place.GetOverlap(room) > 0; });
    if (touched != places.end()) StepAside(*person, way, *touched);
  }
}

void StretcherSense::OnUpdate() {
  constexpr float secondsToStepAside = 1;
  constexpr glm::vec3 size{1, 0, 4.2f};
  const auto team = GetObject().Get<Human>();
  if (StandsAndWaits(*team)) return;  // it would send itself aside
  const auto forward = GetObject().GetForward();
  std::vector<Footprint> way;
  // Covers the ground of the next second: at a speed of 1.5 there are boxes 0 and 1 ahead, at a
  // standstill just the one it occupies.
  for (float ahead = 0; ahead <= glm::length(team->GetNavAgent()->GetVelocity()) * secondsToStepAside; ++ahead)
    way.push_back(Footprint::OfBox(team->GetPosition() + forward * ahead, forward, size));
  SendIdlersAside(way, way);
}

}  // namespace vantor::realtimeoperations
