/*
 * Supplies the shot for the pose-and-strike sequence of ActionFromCover. Init sets how long the
 * aiming takes, and Strike deals the damage when that time is up.
 */
#include "game/Features/RealTimeOperations/Actions/Police/ActionShootPerson.h"

#include "game/Audio/AudioUtils.h"
#include "game/Features/RealTimeOperations/Game/OperationHooks.h"
#include "game/Features/RealTimeOperations/Objects/Equipment/EquipmentBehaviour.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Prototypes/PersonPrototypes.h"

namespace vantor::realtimeoperations {

void ActionShootPerson::Init(const Ptr<Human>& gangster) {
  Target = gangster;
  const auto specialForces = As<SEK>(Owner->Prototype);
  // An owner with another prototype keeps the target but gets no resistance or speed from here.
  if (!specialForces) return;
  const auto terrorist = As<TerroristType>(gangster->Prototype);
  // A terrorist brings his own resistance, any other gangster counts as DefaultWork; the officer's
  // ShootSpeed is set against it.
  SetResistance(terrorist ? OrFallback(terrorist->ShootResistanceValue, "'ShootResistanceValue'") : DefaultWork, specialForces->ShootSpeed);
}

void ActionShootPerson::Strike(Human& officer, Human& gangster) {
  constexpr float damage = 100, damageCooldown = 1.5f;
  AudioUtils::OnPlay3DSound(&officer.GetObject(), "sek_shoot_01");
  if (officer.EquipmentBehaviour) officer.EquipmentBehaviour->Flash();
  gangster.ReceiveDamage(DamageType::Bullet, damage, damageCooldown);
  Report(OperationHook::OnActionTerroristShot);
}

}  // namespace vantor::realtimeoperations
