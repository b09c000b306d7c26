#pragma once
#include <algorithm>

#include "engine/Scene/Behaviour.h"
#include "game/Features/RealTimeOperations/Data/PersonTypes.h"

namespace vantor::realtimeoperations {

class Human;
class VantorGameObject;

// A person's vital energy and shields: damage wears a shield down and then injures, an injury drains the energy until death.
class HealthComponent : public Behaviour {
 public:
  static constexpr float MAX_SHIELD = 100;
  static constexpr float FIRE_DAMAGE_DELAY = 1.5f;  // the cooldown that fires pass to ReceiveDamage
  static constexpr float ExamineStrengthDefault = 100;
  static constexpr float EnergyAfterInjury = 0.4f;  // the share of the maximum

  float VitalEnergy = 100;
  float FireShield = MAX_SHIELD, AttackShield = MAX_SHIELD;
  bool IsInjured = false, IsDead = false, IsBurried = false;
  bool NewInjury = false;     // no unit has attended to it yet
  bool Invulnerable = false;  // while walking, for example
  VantorInjuryType InjuryType = VantorInjuryType::INJURED_NONE;

  // Written by the doctor.
  bool CheckedByDoc = false, Examination = false, IsHealing = false;
  float HealRate = 0;                           // energy per second
  float ExamineValue = ExamineStrengthDefault;  // the work of an examination

  void InitFromHuman(Human& owner);
  float GetMaxVitalEnergy() const;
  void SetMaximalVitalEnergy();
  void FollowMaximum();  // keeps a healthy person at full energy when research or the difficulty changes the maximum
  void ResetShields() { FireShield = AttackShield = MAX_SHIELD; }
  float GetHealthDropTime() const;        // seconds from full energy to death
  void SetHealthDropTime(float seconds);  // writes into the shared prototype
  float GetHealTime() const;              // seconds of treatment until full energy; 0 without treatment

  void UpdateHealth(float timeElapsed);
  bool ReceiveDamage(DamageType type, float damage, float damageCooldown);  // false if the person is immune
  void StopDamage(DamageType type);
  bool GetAttackDamageOwnership(const Ptr<VantorGameObject>& owner);  // one attacker at a time wears the shield down
  bool SetHealthForInjury(float healthPercentForDynamicInjured, VantorInjuryType injuryType);  // false if injured already
  void playDamageAudio();
  // One of these clips, with this chance in percent, if the person is on the screen.
  void PlayAnyOf(const std::vector<std::string>& clips, int chance) const;

  // The lowest shield that is being worn down right now.
  float GetThreatenedShield() const {
    return std::min(fire.Cooldown > 0 ? FireShield : MAX_SHIELD, attack.Cooldown > 0 ? AttackShield : MAX_SHIELD);
  }
  bool ShowDangerIcon() const;
  bool ShowTechIcon() const;
  bool ShowFireDamageIcon() const { return ShowsShields() && !Invulnerable && fire.Cooldown > 0 && FireShield > 0; }
  bool ShowAttackDamageIcon() const { return ShowsShields() && !Invulnerable && attack.Cooldown > 0 && AttackShield > 0; }
  bool ShowFireRegenerationIcon() const { return ShowsShields() && FireShield > 0 && FireShield < MAX_SHIELD; }
  bool ShowAttackRegenerationIcon() const { return ShowsShields() && AttackShield > 0 && AttackShield < MAX_SHIELD; }

 private:
  static constexpr float SHIELD_REGENERATION_DELAY = 3.5f;

  // The timers of one shield, in seconds.
  struct Threat {
    float Cooldown = 0;  // the person still counts as burning, or as under attack
    float RegenerationDelay = SHIELD_REGENERATION_DELAY;

    void Continue(float timeElapsed);
    void Regenerate(float& shield, float timeElapsed);
  };

  void UpdateEnergy(float timeElapsed);
  void UpdateShields(float timeElapsed);
  void UpdateState();
  void Moan(float timeElapsed);
  bool IsImmune(DamageType type) const;
  void Injure(float energyShare);
  float GetDrain() const;
  float GetLevelAdvantage() const;
  bool ShowsShields() const;

  Ref<Human> human;
  float knownMaximum = 0;
  Threat fire, attack;
  Ref<VantorGameObject> attackDamageOwner;
  float injuredAudioCooldown = 0;

  FIELDS(HealthComponent, BASE(Behaviour), ExamineValue, IsBurried)
};

}  // namespace vantor::realtimeoperations
