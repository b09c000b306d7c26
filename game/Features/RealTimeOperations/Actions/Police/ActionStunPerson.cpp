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

void ActionStunPerson::Strike(Human& officer, Human& gangster) {
  constexpr float shareOfTheWay = .85f;
  const auto flash = SceneFile::BuildTemplate("Particle/Fire/explosion_flash_grenade");
  flash->SetPosition(glm::mix(officer.GetPosition(), gangster.GetPosition(), shareOfTheWay));
  World::GetMainScene()->Add(flash);  // only now, since it bursts as it appears
  AudioUtils::OnPlay3DSound(&officer.GetObject(), "sek_shockgrenade_01");
  gangster.StunPerson(StunCooldown);
}

}  // namespace vantor::realtimeoperations
