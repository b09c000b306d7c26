#include "game/Features/RealTimeOperations/Bars/SelectionRings.h"

#include "engine/Physics/Collider.h"
#include "game/Features/RealTimeOperations/Objects/Persons/VantorMobileObject.h"
#include "game/Features/RealTimeOperations/Session/GameSession.h"
#include "game/Features/RealTimeOperations/Session/VantorEnviroment.h"

namespace vantor::realtimeoperations {

static void AddRing(Frame& frame, const VantorGameObject& object, glm::vec4 colour, float margin) {
  constexpr int segments = 32;
  constexpr float smallestRadius = 1.1f, width = .26f, aboveGround = .3f;
  const auto box = object.Get<BoxCollider>();
  const bool hasBox = box && box->IsEnabled();
  const auto radii = glm::max(hasBox ? box->Size * .62f : glm::vec3(0), smallestRadius) + margin;
  const auto centre = hasBox ? box->Centre : glm::vec3(0);
  const auto pointAt = [&](int segment) {
    const float angle = glm::two_pi<float>() * static_cast<float>(segment) / segments;
    return object.GetObject().ToWorld({centre.x + radii.x * std::cos(angle), aboveGround, centre.z + radii.z * std::sin(angle)});
  };
  for (int segment = 0; segment < segments; ++segment) frame.Lines.push_back({pointAt(segment), pointAt(segment + 1), width, colour});
}

void SelectionRings::Show(Frame& frame) const {
  constexpr glm::vec4 unitColour(.3f, 1, .4f, 1), targetColour(.1f, .65f, 1, 1);
  constexpr double pulseSpeed = 5, pulseSize = .18;
  const auto& session = GameSession::Instance();
  if (const auto unit = session.SelectedObject.Lock(); unit && unit->IsActive()) AddRing(frame, *unit, unitColour, 0);

  const auto margin = static_cast<float>(pulseSize * (1 + std::sin(pulseSpeed * Time::RealNow())));
  for (const auto& target : session.Environment->HighlightedObjects)
    if (target && target->IsActive()) AddRing(frame, *target, targetColour, margin);
}

}  // namespace vantor::realtimeoperations
