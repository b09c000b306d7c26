/*
 * Adds a visible grenade to the pose-and-strike sequence of ActionFromCover. Near the end of the
 * work each update moves the grenade along an arc, and Strike then sets off the flash at the
 * landing place and stuns the gangster. Relax removes the grenade, whether the throw was finished
 * or cancelled.
 */
#include "game/Features/RealTimeOperations/Actions/Police/ActionStunPerson.h"

#include "engine/Scene/SceneFile.h"
#include "engine/Scene/World.h"
#include "game/Audio/AudioUtils.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Prototypes/PersonPrototypes.h"

namespace vantor::realtimeoperations {

void ActionStunPerson::Init(const Ptr<Human>& gangster) {
  constexpr float defaultCooldown = 90;
  Target = gangster;
  const auto specialForces = As<SEK>(Owner->Prototype);
  if (!specialForces) return;
  const auto terrorist = As<TerroristType>(gangster->Prototype);
  StunCooldown = terrorist ? OrFallback(terrorist->StunCooldown, "'StunCooldown'", defaultCooldown) : defaultCooldown;
  SetResistance(terrorist ? OrFallback(terrorist->StunResistanceValue, "'StunResistanceValue'") : DefaultWork, specialForces->StunSpeed);
}

ActionResult ActionStunPerson::UpdateAction(float timeElapsed) {
  const auto result = ActionFromCover::UpdateAction(timeElapsed);
  // With a duration of 3 the flight starts at 2.2 seconds, and at 2.6 the grenade is halfway.
  // SetResistance keeps the duration at 1 or more, so the .8 seconds of flight fit in.
  const float secondsInFlight = timeActive - (duration - FlightTime);
  // The base's result comes first, so nothing moves once it has struck or given up.
  if (result == AR_CONTINUE && secondsInFlight > 0) MoveGrenade(secondsInFlight / FlightTime);
  return result;
}

void ActionStunPerson::MoveGrenade(float shareOfTheFlight) {
  constexpr glm::vec3 raisedHand{.6f, 2.4f, 0};
  constexpr float arcHeight = 2;
  // Built on the first step of the flight, then reused for the rest of it.
  if (!grenade) {
    const auto thrown = SceneFile::BuildTemplate("Equipments/FlashGrenade");
    thrown->SetParent(&Owner->GetObject());
    grenade = thrown;
  }
  // The sine adds nothing at either end of the flight and the full arcHeight in the middle.
  const glm::vec3 lift(0, arcHeight * std::sin(shareOfTheFlight * glm::pi<float>()), 0);
  grenade->SetPosition(glm::mix(Owner->GetObject().ToWorld(raisedHand), GetLandingPlace(), shareOfTheFlight) + lift);
}

glm::vec3 ActionStunPerson::GetLandingPlace() const {
  // At a distance of 10 the grenade lands 1.5 short of the gangster. Both positions are read anew
  // on each call, so the place follows a moving target.
  constexpr float shareOfTheWay = .85f;
  return glm::mix(Owner->GetPosition(), Target->GetPosition(), shareOfTheWay);
}

void ActionStunPerson::Relax() {
  ActionFromCover::Relax();
  if (grenade) grenade->Destroy();
}

void ActionStunPerson::Strike(Human& officer, Human& gangster) {
  const auto flash = SceneFile::BuildTemplate("Particle/Fire/explosion_flash_grenade");
  flash->SetPosition(GetLandingPlace());
  World::GetMainScene()->Add(flash);  // added only now, because it bursts as soon as it appears
  AudioUtils::OnPlay3DSound(&officer.GetObject(), "sek_shockgrenade_01");
  gangster.StunPerson(StunCooldown);
}

}  // namespace vantor::realtimeoperations
