/*
 * Draws a drowning person to the boat and takes him aboard. StartAction shields the swimmer from
 * harm and notes where he floats, and each update works out his place afresh from that point, the
 * boat's position and the progress. When the work is done he stops drowning and becomes a
 * passenger. Finishing stows the line and releases him, while cancelling first takes his
 * protection away.
 */
#include "game/Features/RealTimeOperations/Actions/Rescue/ActionLoadPassengerInBoat.h"

#include "engine/Graphics/ParticleSystem.h"
#include "engine/Physics/Collider.h"
#include "game/Features/RealTimeOperations/Game/OperationHooks.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Objects/Vehicles/Cable.h"
#include "game/Features/RealTimeOperations/Paths/Footprint.h"
#include "game/Features/RealTimeOperations/Prototypes/VehiclePrototypes.h"

namespace vantor::realtimeoperations {

void ActionLoadPassengerInBoat::Init(const Ptr<Human>& person) {
  const auto prototype = Owner->GetPrototype<MedicalDepartment_RB>();
  SetWork(person->RescueDrowningValue, prototype ? prototype->RescueDrowningTime : 0);
  ReserveTarget(person);
}

void ActionLoadPassengerInBoat::StartAction() {
  if (!ConfirmTarget(CommandType::CMD_LOAD_PASSENGER_IN_BOAT)) return;
  auto& health = *GetTarget<Human>()->GetHealthComponent();
  health.NewInjury = false;
  health.Invulnerable = true;
  lifeline = Owner->GetObject().GetBelow<Cable>();
  startPosition = Target->GetPosition();
}

ActionResult ActionLoadPassengerInBoat::UpdateAction(float) {
  const auto person = GetTarget<Human>();
  if (!person || person->IsDead()) return AR_DONE;
  HaulIn(*person);
  if (!IsWorkDone()) return AR_CONTINUE;
  person->SetDrowning(false);
  for (const auto& splashes : person->GetObject().GetAllBelow<ParticleSystem>()) splashes->Emits = false;
  GetOwner<VantorMobileObject>()->LoadPassenger(person);
  Report(OperationHook::OnActionLoadPassengerInBoat);
  return AR_DONE;
}

// The crew throws a lifebuoy and draws the swimmer alongside.
void ActionLoadPassengerInBoat::HaulIn(Human& person) const {
  constexpr float isCaught = .15f;  // a fraction of the whole job
  const float progress = GetProgress().value_or(0);
  // The height is left out, so the swimmer stays at the level where he started.
  const glm::vec3 toBoat = (Owner->GetPosition() - startPosition) * glm::vec3(1, 0, 1);
  // With the boat 10 away and 2.4 to keep, he covers .76 of the way. If he starts closer than that
  // distance, the share would be negative, so 0 leaves him where he is; the .01 prevents a
  // division by zero.
  const float shareOfTheWay = std::max(0.f, 1 - GetDistanceAlongside(toBoat) / std::max(glm::length(toBoat), .01f));
  // Up to a progress of .15 the smoothstep is 0 and the swimmer stays put while the line goes out.
  // Starting from startPosition each time keeps the steps from adding up and follows a boat that
  // drifts.
  person.GetObject().SetPosition(startPosition + toBoat * shareOfTheWay * glm::smoothstep(isCaught, 1.f, progress));
  person.TurnTowards(Owner->GetPosition());
  if (lifeline) lifeline->StretchTo(person.GetPosition(), glm::smoothstep(0.f, isCaught, progress));
}

// From the boat's middle to a swimmer beside the hull: less at its sides than at the bow.
float ActionLoadPassengerInBoat::GetDistanceAlongside(glm::vec3 toBoat) const {
  constexpr float gapToHull = .4f;
  const auto& boat = Owner->GetObject();
  const auto hull = boat.Get<BoxCollider>();
  // A zero vector has no direction to normalize, so the bare gap must do.
  if (!hull || toBoat == glm::vec3(0)) return gapToHull;
  const auto direction = glm::normalize(Footprint::OnGround(toBoat));
  return Footprint::OfBox(boat.GetPosition(), boat.GetForward(), hull->Size).GetReachAlong(direction) + gapToHull;
}

void ActionLoadPassengerInBoat::FinishAction() {
  // Not every boat has a Cable below it.
  if (lifeline) lifeline->Stow();
  ReleaseTarget();
  Owner->RemoveBars();
}

// A swimmer who is left in the water is in danger again.
void ActionLoadPassengerInBoat::CancelAction() {
  // The normal end leaves the protection on, so it has to be lifted here, before the shared
  // clean-up.
  if (const auto person = GetTarget<Human>()) person->GetHealthComponent()->Invulnerable = false;
  FinishAction();
}

}  // namespace vantor::realtimeoperations
