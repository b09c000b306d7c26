#include "game/Features/RealTimeOperations/Objects/Police/TerroristBehaviour.h"

#include "engine/Scene/Time.h"
#include "game/Audio/AudioUtils.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Core/Random.h"
#include "game/Features/RealTimeOperations/Actions/Police/ActionShootPerson.h"
#include "game/Features/RealTimeOperations/Actions/Walking/ActionGoto.h"
#include "game/Features/RealTimeOperations/Objects/Equipment/EquipmentBehaviour.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Objects/Police/GangsterComponent.h"
#include "game/Features/RealTimeOperations/Prototypes/PersonPrototypes.h"
#include "game/Features/Scalings/Data/ScalingFactorDatas.h"

namespace vantor::realtimeoperations {

Ptr<TerroristType> TerroristBehaviour::GetTerroristType() const { return As<TerroristType>(self->Prototype); }

void TerroristBehaviour::OnStart() {
  GangsterBehaviour::OnStart();
  const float period = std::max(GetTerroristType()->AttackFrequence, 0.f);
  lastShotTime = Time::Now() + core::Random::Between(0.f, period);  // so that terrorists don't fire in step
  TakeWeapon();
}

void TerroristBehaviour::TakeWeapon() {
  self->SetAnimatorBool("HasGun", true);
  if (!self->LeftHand || !self->RightHand)
    return Logger(this).LogError("Editor | Left or Right Hand not found for terrorists. Is the path to the hand the same as usual?");
  const auto weapon = GetTerroristType()->Weapon == WeaponType::WEAPON_GUN ? EquipmentType::EQUIP_GUN : EquipmentType::EQUIP_PISTOL;
  if (self->Equipment != weapon) self->ChangeEquipment(weapon);
  self->UpdateRenderers();
}

void TerroristBehaviour::OnUpdate() {
  const bool holdsFire = self->IsDown() || self->IsStunned() || self->Get<GangsterComponent>()->IsArrested;
  self->SetAnimatorBool("Stunned", !self->IsDown() && self->IsStunned());
  if (holdsFire) self->SetAnimatorBool("Shoot", false);

  const float period = GetTerroristType()->AttackFrequence;
  for (; period > 0 && Time::Now() > lastShotTime + period; lastShotTime += period)
    if (!holdsFire) FireVolley();
}

void TerroristBehaviour::FireVolley() {
  Ptr<Human> firstHit;
  if (const auto covered = FindCoveredTarget(); covered && ShootingCovered(covered)) firstHit = covered;
  for (const auto& person : GetPersonsInRange(GetTerroristType()->AttackRange))
    if (IsExposed(*person) && ShootingUncovered(person) && !firstHit) firstHit = person;

  self->SetAnimatorBool("Shoot", bool(firstHit));
  if (!firstHit) return;
  self->TurnTowards(firstHit->GetPosition());
  const bool hasGun = GetTerroristType()->Weapon == WeaponType::WEAPON_GUN;
  AudioUtils::OnPlay3DSound(&GetObject(), hasGun ? "gangster_shoot_02" : "gangster_shoot_01");
  if (self->EquipmentBehaviour) self->EquipmentBehaviour->Flash();
}

Ptr<Human> TerroristBehaviour::FindCoveredTarget() const {
  const auto distanceTo = [&](const Human& person) { return glm::distance(person.GetPosition(), self->GetPosition()); };
  Ptr<Human> nearest;
  for (const auto& cover : self->Get<GangsterComponent>()->CoverPositions) {
    const auto person = cover ? cover->GetReservingHuman() : nullptr;
    if (!person || person->HasAction<ActionGoto>() || person->IsInjured() || person->GetHealthComponent()->Invulnerable) continue;
    if (!nearest || distanceTo(*person) < distanceTo(*nearest)) nearest = person;
  }
  return nearest;
}

// Every reserved position is some gangster's cover, and only that gangster can hit it.
bool TerroristBehaviour::IsExposed(const Human& person) const { return !person.ReservedPosition && !person.HasAction<ActionGoto>(); }

bool TerroristBehaviour::ShootingCovered(const Ptr<Human>& person) const {
  constexpr float defaultResistance = .2f, whileShooting = 1.5f;
  const auto specialForces = As<SEK>(person->Prototype);
  const float share = specialForces ? specialForces->CoverAttackResistance : defaultResistance;
  return Hit(person, person->HasAction<ActionShootPerson>() ? share * whileShooting : share);
}

bool TerroristBehaviour::ShootingUncovered(const Ptr<Human>& person) const {
  return person->GetHealthComponent()->GetAttackDamageOwnership(self.Lock()) && Hit(person, 1);
}

bool TerroristBehaviour::Hit(const Ptr<Human>& person, float share) const {
  const auto type = GetTerroristType();
  const float scaling = ScalingFactorDatas::GetMain() / ScalingFactorDatas::GetMainForUnitLevel(person->Prototype->Level);
  return person->ReceiveDamage(DamageType::Bullet, scaling * share * type->AttackDamage, type->AttackFrequence);
}

}  // namespace vantor::realtimeoperations
