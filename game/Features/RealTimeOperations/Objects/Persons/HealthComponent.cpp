/*
 * Runs a person's energy and shields each frame and takes in damage. UpdateHealth changes the
 * energy or the shields and then derives injury, recovery and death from the energy. ReceiveDamage
 * starts a cooldown or wears a shield down, and injures through Human::SetInjured, which comes
 * back to SetHealthForInjury. The two Threat timers link both paths: damage sets a cooldown, the
 * frame update counts it down, and only then can the shields refill. InitFromHuman has to come
 * first, because the other steps read the human.
 */
#include "game/Features/RealTimeOperations/Objects/Persons/HealthComponent.h"

#include "game/Audio/AudioUtils.h"
#include "game/Core/Random.h"
#include "game/Features/HQLevel/Data/CurrentHqLevelData.h"
#include "game/Features/RealTimeOperations/Game/OperationBase.h"
#include "game/Features/RealTimeOperations/Objectives/BehaviourEventHubs.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Objects/Persons/MissingPersonComponent.h"
#include "game/Features/RealTimeOperations/Objects/Police/GangsterComponent.h"
#include "game/Features/RealTimeOperations/Prototypes/PersonPrototypes.h"
#include "game/Features/RealTimeOperations/Session/GameSession.h"
#include "game/Features/RealTimeOperations/Session/SceneSounds.h"
#include "game/Features/RealTimeOperations/Session/VantorEnviroment.h"
#include "game/Features/Scalings/Data/ScalingFactorDatas.h"
#include "game/UI/StatusIcons/StatusIcons.h"

namespace vantor::realtimeoperations {

namespace {

constexpr float ShieldRegenerationTime = 25;  // seconds from empty to full
constexpr float FireShieldTime = 12.5f;       // seconds of fire from full to empty
constexpr float DamageExtraCooldown = 0.1f;
constexpr float ShelteredDrainFactor = 0.25f;
constexpr float BestEnergyAfterExplosion = 0.8f;

// A chance of 30 needs a draw above 70; a chance of 0 would need one above 100.
bool RollPerCent(int chance) { return core::Random::Between(0, 100) > 100 - chance; }

float DrawMoanPause() { return core::Random::Between(HealthBasedType::InjuredAudioIntervalMin, HealthBasedType::InjuredAudioIntervalMax); }

}  // namespace

void HealthComponent::InitFromHuman(Human& owner) {
  human = &owner;
  injuredAudioCooldown = DrawMoanPause();
}

// Without a prototype the present energy counts as the maximum, so such a person is at full energy
// whatever the value.
float HealthComponent::GetMaxVitalEnergy() const {
  const auto prototype = human->GetPrototype();
  return prototype ? prototype->GetMaxVitalEnergy() : VitalEnergy;
}

float HealthComponent::GetDrain() const {
  const auto prototype = human->GetPrototype();
  return prototype ? prototype->GetVitalEnergyDrain() : 0;
}

// How the person's level compares with the operation's difficulty.
float HealthComponent::GetLevelAdvantage() const {
  return ScalingFactorDatas::GetMainForUnitLevel(human->Prototype ? human->Prototype->Level : 0) / ScalingFactorDatas::GetMain();
}

void HealthComponent::SetMaximalVitalEnergy() { VitalEnergy = knownMaximum = GetMaxVitalEnergy(); }

void HealthComponent::FollowMaximum() {
  const float maximum = GetMaxVitalEnergy();
  // Someone at 100 of 100 goes to 120 when the maximum does. Without this step UpdateState would
  // take the gap for an injury. An injured person keeps the energy as it is.
  if (maximum != knownMaximum && VitalEnergy == knownMaximum && !IsInjured) VitalEnergy = maximum;
  knownMaximum = maximum;
}

float HealthComponent::GetHealthDropTime() const { return GetMaxVitalEnergy() / GetDrain(); }

void HealthComponent::SetHealthDropTime(float seconds) {
  // Cutting off the fraction lengthens the time a little: 100 energy in 30 seconds gives a drain
  // of 3, which lasts about 33 seconds.
  if (seconds > 0) human->GetPrototype()->vitalEnergyDrain = std::trunc(GetMaxVitalEnergy() / seconds);
}

// At 40 of 100 energy and a rate of 12, 5 seconds remain.
float HealthComponent::GetHealTime() const { return HealRate > 0 ? (GetMaxVitalEnergy() - VitalEnergy) / HealRate : 0; }

// --- Each frame

void HealthComponent::UpdateHealth(float timeElapsed) {
  if (IsDead || human->HumanTyp == VantorHumanTyp::EHT_PASSANT) return;
  // Comes before the other steps, since healing and the change of state compare the energy with
  // knownMaximum.
  FollowMaximum();
  UpdateEnergy(timeElapsed);
  UpdateState();
  if (!IsInjured) return;
  Moan(timeElapsed);
  human->SquadType = SquadType::SQUAD_NONE;
}

void HealthComponent::UpdateEnergy(float timeElapsed) {
  // The first case that fits wins: an invulnerable person neither drains nor heals, and a treated
  // one does not drain.
  if (Invulnerable) {
    fire.Cooldown = attack.Cooldown = 0;
    UpdateShields(timeElapsed);
  } else if (IsHealing) {
    if (IsInjured) VitalEnergy = std::min(knownMaximum, VitalEnergy + HealRate * timeElapsed);
  } else if (IsInjured) {
    const bool isSheltered = human->GetTransporter() || human->GetHouse() || human->MissingSpot;
    // A drain of 2 per second falls to 0.5 in a vehicle, in a house or at a missing person's spot.
    VitalEnergy = std::max(0.f, VitalEnergy - GetDrain() * (isSheltered ? ShelteredDrainFactor : 1) * timeElapsed);
  } else {
    UpdateShields(timeElapsed);
  }
}

// Fire wears its shield down here over time, while punches and bullets take theirs in
// ReceiveDamage. A threat of either kind holds back the recovery of both shields.
void HealthComponent::UpdateShields(float timeElapsed) {
  // A full shield lasts 12.5 seconds in the fire at a level advantage of 1, and 25 seconds at 2.
  if (fire.Cooldown > 0) FireShield = std::max(0.f, FireShield - MAX_SHIELD * timeElapsed / FireShieldTime / GetLevelAdvantage());
  fire.Continue(timeElapsed);
  attack.Continue(timeElapsed);
  if (fire.Cooldown > 0 || attack.Cooldown > 0) return;
  fire.Regenerate(FireShield, timeElapsed);
  attack.Regenerate(AttackShield, timeElapsed);
}

void HealthComponent::Threat::Continue(float timeElapsed) {
  if (Cooldown <= 0) return;
  // Set back to the full 3.5 seconds on each frame under threat, so the delay starts to run when
  // the cooldown has ended.
  RegenerationDelay = SHIELD_REGENERATION_DELAY;
  Cooldown = std::max(0.f, Cooldown - timeElapsed);
}

// Waits out the delay, then adds 4 points per second: 100 points in 25 seconds.
void HealthComponent::Threat::Regenerate(float& shield, float timeElapsed) {
  if (RegenerationDelay > 0)
    RegenerationDelay = std::max(0.f, RegenerationDelay - timeElapsed);
  else
    shield = std::min(MAX_SHIELD, shield + MAX_SHIELD * timeElapsed / ShieldRegenerationTime);
}

void HealthComponent::UpdateState() {
  if (!IsHealing && VitalEnergy > 0 && VitalEnergy < knownMaximum && !human->MissingSpot) {
    // Lets the event and the icon through once, when the energy is first found below the maximum.
    // After SetHealthForInjury the flag is set already, and Human::SetInjured has sent the event.
    if (std::exchange(IsInjured, true)) return;
    BehaviourEventHubs::GetInjured(human.Lock(), false);
    human->StatusIcon->ShowBecomeInjured = true;
  } else if (VitalEnergy <= 0) {
    VitalEnergy = 0;
    if (const auto operation = GameSession::Instance().Operation) operation->LastDeath.Remember(*human);
    IsDead = true;
    human->playDeadAnimation();
    human->SwitchCollider(true);
    BehaviourEventHubs::Report(PersonInjuryBehaviourEvent::Died, human.Lock());
  } else if (IsInjured && VitalEnergy >= knownMaximum) {
    // Reached through treatment, or when the maximum drops to the patient's energy or below it.
    VitalEnergy = knownMaximum;
    IsInjured = false;
  }
}

// --- Damage

bool HealthComponent::IsImmune(DamageType type) const {
  using enum VantorHumanTyp;
  const auto unit = human->GetSquadType();
  const auto kind = human->HumanTyp;
  // Counting the injured as immune means that further damage cannot shorten the time a patient has
  // left.
  if (IsInjured || CheckedByDoc || Invulnerable || kind == EHT_PASSANT) return true;
  if (unit == SquadType::SQUAD_PARAMEDICS || unit == SquadType::SQUAD_DOG) return true;
  if (type == DamageType::Burn) return unit == SquadType::SQUAD_FIREFIGHTER || kind == EHT_GANGSTER;
  return type == DamageType::Explosion && kind == EHT_GAFFER;
}

bool HealthComponent::ReceiveDamage(DamageType type, float damage, float damageCooldown) {
  if (IsImmune(type)) return false;
  if (type == DamageType::Explosion) {
    FireShield = 0;
    // For squad members a level advantage of 0 leaves 0.4 of the maximum, 0.5 leaves 0.6, and 1 or
    // more leaves 0.8. Others are left with 0.4.
    Injure(glm::mix(EnergyAfterInjury, BestEnergyAfterExplosion, human->IsSquad() ? std::clamp(GetLevelAdvantage(), 0.f, 1.f) : 0));
  } else if (type == DamageType::Burn) {
    // The damage value plays no part for burns: the cooldown keeps UpdateShields wearing the
    // shield down, and the first burn that finds it empty injures.
    fire.Cooldown = damageCooldown;
    if (const auto prototype = human->GetPrototype())
      PlayAnyOf(HealthBasedType::GetClipCoughing(human->GenderType), prototype->occurenceOfCoughing);
    if (FireShield <= 0) Injure(EnergyAfterInjury);
  } else {
    // A fresh Threat also resets the regeneration delay. The extra 0.1 seconds match the limit in
    // GetAttackDamageOwnership: after a cooldown of 1 second the timer starts at 1.1, and another
    // attacker is refused until it falls below 0.1.
    attack = {.Cooldown = damageCooldown + DamageExtraCooldown};
    AttackShield = std::max(0.f, AttackShield - damage);
    if (AttackShield <= 0) Injure(EnergyAfterInjury);
  }
  return true;
}

void HealthComponent::Injure(float energyShare) {
  // Takes the way through the human, who calls SetHealthForInjury and also lies down, drops the
  // equipment and reports the injury.
  human->SetInjured(true, VantorInjuryType::INJURED_LAYING, energyShare);
  NewInjury = true;
}

bool HealthComponent::SetHealthForInjury(float healthPercentForDynamicInjured, VantorInjuryType injuryType) {
  if (IsInjured) return false;
  FollowMaximum();
  IsInjured = true;
  InjuryType = injuryType;
  // Cuts down full energy only: 100 of 100 with a share of 0.4 becomes 40, while a person already
  // at 30 stays at 30.
  if (VitalEnergy >= knownMaximum) VitalEnergy = knownMaximum * healthPercentForDynamicInjured;
  return true;
}

void HealthComponent::StopDamage(DamageType type) {
  if (type == DamageType::Burn) fire.Cooldown = 0;
  if (type == DamageType::Punch || type == DamageType::Bullet) attack.Cooldown = 0;
}

bool HealthComponent::GetAttackDamageOwnership(const Ptr<VantorGameObject>& owner) {
  // The present owner may always go on; another attacker has to wait until the cooldown has nearly
  // run out.
  if (attackDamageOwner != owner.Get() && attack.Cooldown >= DamageExtraCooldown) return false;
  attackDamageOwner = owner;
  return true;
}

// --- Sounds

void HealthComponent::Moan(float timeElapsed) {
  const auto prototype = human->GetPrototype();
  if (!prototype || human->GetTransporter()) return;
  auto& sounds = SceneSounds::Current();
  // A patient who is still pausing raises the scene's shared number and one who is due lowers it,
  // before MayMoan is asked.
  sounds.Moaning += injuredAudioCooldown > 0 ? 1 : -1;
  if (injuredAudioCooldown > 0) {
    injuredAudioCooldown -= timeElapsed;
  } else if (sounds.MayMoan() && GetObject().IsActive() && VantorEnviroment::IsTargetOnScreen(human.Lock()) &&
             RollPerCent(prototype->occurenceOfMoaning)) {
    AudioUtils::OnPlay3DSound(&GetObject(), core::Random::Item(HealthBasedType::GetClipsPatientMoan(human->GenderType)));
    // Drawn only after a moan. A failed roll leaves the patient due, so the next frame tries
    // again.
    injuredAudioCooldown = DrawMoanPause();
  }
}

void HealthComponent::playDamageAudio() {
  if (const auto prototype = human->GetPrototype())
    PlayAnyOf(HealthBasedType::GetClipsGettingHit(human->GenderType), prototype->occuranceOfHitSound);
}

void HealthComponent::PlayAnyOf(const std::vector<std::string>& clips, int chance) const {
  if (RollPerCent(chance) && VantorEnviroment::IsTargetOnScreen(human.Lock()))
    AudioUtils::OnPlay3DSound(&GetObject(), core::Random::Item(clips));
}

// --- Icons

bool HealthComponent::ShowDangerIcon() const {
  if (human->HumanTyp != VantorHumanTyp::EHT_GANGSTER) {
    if (NewInjury && !human->IsBHRescueReady) return true;
  } else if (const auto gangster = human->Get<GangsterComponent>(); gangster && gangster->GangsterTyp == GangsterTyp::THUG) {
    return false;
  }
  const auto& hintTimes = hqlevel::CurrentHqLevelData::GetInstance().HintTimeData;
  // Warns when fewer seconds than the hint time are left: with a drain of 2 and a hint time of 30,
  // below 60 energy.
  return IsInjured && !Invulnerable && hintTimes && VitalEnergy < GetDrain() * static_cast<float>(hintTimes->HealHint);
}

// IsBHRescueReady decides whether a new injury shows this icon or the danger icon.
bool HealthComponent::ShowTechIcon() const {
  return human->HumanTyp != VantorHumanTyp::EHT_GANGSTER && NewInjury && human->IsBHRescueReady;
}

bool HealthComponent::ShowsShields() const { return !IsInjured && !CheckedByDoc && human->HumanTyp == VantorHumanTyp::EHT_TASKFORCE; }

}  // namespace vantor::realtimeoperations
