/*
 * Animates the loading of a wreck as a pure function of progress. Attach records the start and end
 * poses in the space of the truck, Pull places truck, wreck and cable for a given progress, and
 * Detach passes the wreck's look to the cargo.
 */
#include "game/Features/RealTimeOperations/Objects/Vehicles/TowWinch.h"

#include "engine/Graphics/Model.h"
#include "engine/Navigation/NavigationObstacle.h"
#include "engine/Scene/SceneObject.h"

namespace vantor::realtimeoperations {

void TowWinch::Attach(SceneObject& newWreck) {
  wreck = &newWreck;
  if (const auto obstacle = wreck->Get<NavigationObstacle>()) obstacle->SetEnabled(false);

  auto& truck = GetObject();
  const glm::vec3 away = truck.GetPosition() - wreck->GetPosition();
  arrivedRotation = truck.GetRotation();
  // The truck is turned for a moment so that its rear faces the wreck, and the start pose is
  // measured in that position. The height is dropped to keep it level.
  truck.LookAt(truck.GetPosition() + glm::vec3(away.x, 0, away.z));
  loadingRotation = truck.GetRotation();
  startPosition = truck.ToLocal(wreck->GetPosition());
  startRotation = glm::inverse(truck.GetRotation()) * wreck->GetRotation();
  // A wreck that faces the truck keeps its nose forward on the bed; any other ends up turned by
  // half a circle.
  const bool goesNoseFirst = glm::dot(wreck->GetForward(), away) >= 0;
  endRotation = glm::angleAxis(goesNoseFirst ? 0 : glm::pi<float>(), glm::vec3(0, 1, 0));
  truck.SetRotation(arrivedRotation);
}

void TowWinch::Pull(float progress) const {
  constexpr float rampIsDown = .1f, isHooked = .25f, isLinedUp = .55f, isAboard = .9f;  // fractions of the whole job
  constexpr float halfWheelbase = 1.35f;
  constexpr glm::vec3 towingEye{0, .5f, 2};
  if (!wreck) return;

  auto& truck = GetObject();
  // The turn rises to 1 by progress .1 and falls back from .9 on, so it is .5 at both .05 and .95.
  const float turn = glm::smoothstep(0.f, rampIsDown, progress) - glm::smoothstep(isAboard, 1.f, progress);
  truck.SetRotation(glm::slerp(arrivedRotation, loadingRotation, turn));
  // Until .9 the wreck ignores the truck's own turning; afterwards it swings along with the bed.
  const auto bedRotation = progress < isAboard ? loadingRotation : truck.GetRotation();
  const float z = glm::mix(startPosition.z, Cargo->GetLocalPosition().z, glm::smoothstep(isHooked, 1.f, progress));
  const float front = GetTrackHeight(z + halfWheelbase), rear = GetTrackHeight(z - halfWheelbase);
  // A front .9 higher than the rear over 2.7 metres gives about -18 degrees, which lifts the
  // front.
  const auto tilt = bedRotation * glm::angleAxis(std::atan2(rear - front, 2 * halfWheelbase), glm::vec3(1, 0, 0));
  wreck->SetPosition(truck.GetPosition() + bedRotation * glm::vec3(0, (front + rear) / 2, z));
  wreck->SetRotation(tilt * glm::slerp(startRotation, endRotation, glm::smoothstep(isHooked, isLinedUp, progress)));
  Cable->StretchTo(wreck->GetPosition() + tilt * towingEye, glm::smoothstep(rampIsDown, isHooked, progress));
}

float TowWinch::GetTrackHeight(float z) const {
  return glm::mix(startPosition.y, Cargo->GetLocalPosition().y, std::clamp((z - RampFoot) / (RampTop - RampFoot), 0.f, 1.f));
}

void TowWinch::Detach() {
  // The cable is stowed even if no wreck is attached.
  Cable->Stow();
  if (!wreck) return;
  if (const auto obstacle = wreck->Get<NavigationObstacle>()) obstacle->SetEnabled(true);
  const auto look = std::exchange(wreck, nullptr)->Get<Model>();
  if (!look) return;
  Cargo->SetLocalRotation(endRotation);
  Cargo->Get<Model>()->SetModelName(look->GetModelName());
  Cargo->Get<Model>()->Tint = look->Tint;
}

}  // namespace vantor::realtimeoperations
