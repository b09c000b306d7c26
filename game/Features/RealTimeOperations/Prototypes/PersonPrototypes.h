#pragma once
#include "game/Features/RealTimeOperations/Data/PersonTypes.h"
#include "game/Features/RealTimeOperations/Prototypes/VantorBaseObjectType.h"

namespace vantor::engine {
class SceneObject;
}

namespace vantor::realtimeoperations {

class Human;

// The prototypes of persons. A job takes the target's value times a difficulty factor, divided by the unit's strength or speed.

class HealthBasedType : public VantorBaseObjectType {
 public:
  using Clips = std::vector<std::string>;
  static constexpr float VitalDrainDefault = 3;
  static constexpr float InjuredAudioIntervalMin = 5, InjuredAudioIntervalMax = 12;  // seconds between two moans

  bool StartInjured = false;
  int occuranceOfHitSound = 5, occurenceOfMoaning = 10, occurenceOfCoughing = 10;  // chances in percent

  // The getters scale by the operation's difficulty, except for the player's units.
  float GetMaxVitalEnergy() const { return Scale(maxVitalEnergy); }
  float GetVitalEnergyDrain() const { return Scale(vitalEnergyDrain); }  // per second while injured
  float maxVitalEnergy = 100, vitalEnergyDrain = VitalDrainDefault;

  static std::string GetClipBreakDown(VantorGenderType gender);
  static Clips GetClipsPatientMoan(VantorGenderType gender);
  static Clips GetClipsGettingHit(VantorGenderType gender);
  static Clips GetClipCoughing(VantorGenderType gender);

 private:
  float Scale(float value) const;

  FIELDS(HealthBasedType, BASE(VantorBaseObjectType), StartInjured, KEY(maxVitalEnergy, "MaxVitalEnergy"),
         KEY(vitalEnergyDrain, "VitalEnergyDrain"), KEY(occuranceOfHitSound, "OccuranceOfHitSound"),
         KEY(occurenceOfMoaning, "OccurenceOfMoaning"), KEY(occurenceOfCoughing, "OccurenceOfCoughing"))
};

struct HumanType : HealthBasedType {
  HumanType() { actorType = ActorType::AT_HUMAN; }
};

// The members of the player's units.

struct Squad : HumanType {};

struct Firefighter : Squad {
  Firefighter() { SetUnit(SquadType::SQUAD_FIREFIGHTER, "menu_help_f"); }
  float ExtinguishRange = 25;  // of the hose
  float ExtinguishRangeExtinguisher = 10;
  float ExtinguishStrengthHose = 50, ExtinguishStrengthExtinguisher = 25;
  float CutStrength = 5;
  FIELDS(Firefighter, BASE(Squad), ExtinguishRange, ExtinguishRangeExtinguisher, ExtinguishStrengthHose, ExtinguishStrengthExtinguisher,
         CutStrength)
};

struct Policeman : Squad {
  Policeman() { SetUnit(SquadType::SQUAD_POLICEMAN, "menu_help_p"); }
  float ArrestSpeed = 5, MegaphoneStrength = 2, SendAwayRange = 5;
  FIELDS(Policeman, BASE(Squad), ArrestSpeed, MegaphoneStrength, SendAwayRange)
};

struct SEK : Squad {
  SEK() { SetUnit(SquadType::SQUAD_SEK, "menu_help_sek"); }
  float ArrestSpeed = 5, ShootSpeed = 5, StunSpeed = 3;
  float CoverAttackResistance = 0.2f;
  FIELDS(SEK, BASE(Squad), ArrestSpeed, ShootSpeed, StunSpeed, CoverAttackResistance)
};

struct Paramedics : Squad {
  Paramedics() { SetUnit(SquadType::SQUAD_PARAMEDICS, "menu_help_st"); }
  float PatientLoadRate = 5;
  FIELDS(Paramedics, BASE(Squad), PatientLoadRate)
};

class Doctor : public Squad {
 public:
  Doctor() { SetUnit(SquadType::SQUAD_DOCTOR, "menu_help_na"); }
  float HealRate = 10, ExamineRate = 2;

  // All doctors share their diagnoses.
  void AddDiagnosedPatient(Human& person);
  bool IsPatientDiagnosed(const Human& person) const;

 private:
  std::vector<Ref<Human>> diagnosedPatients;

  FIELDS(Doctor, BASE(Squad), HealRate, ExamineRate)
};

struct RescueDog : Squad {
  RescueDog() { SetUnit(SquadType::SQUAD_DOG, "menu_help_dog"); }
  float DogTrackTime = 25000;  // milliseconds

  // Puts the dog on the ground to the right of another object, facing the same way.
  static void setUpNavAgent(SceneObject& dog, const SceneObject& beside);
  FIELDS(RescueDog, BASE(Squad), DogTrackTime)
};

struct Engineer : Squad {
  Engineer() { SetUnit(SquadType::SQUAD_ENGINEER, "menu_help_ing"); }
  float RepairDefectTime = 10, DefuseTime = 2;  // strengths, despite their names: higher is faster
  FIELDS(Engineer, BASE(Squad), RepairDefectTime, DefuseTime)
};

// Criminals and gapers. Objectives overwrite these values.

struct GangsterType : HumanType {
  float ArrestValue = 100;
  float AttackDamage = 0, AttackRange = 0, ReactionRadius = 0;
  float AttackFrequence = 0;  // seconds between two attacks
  FIELDS(GangsterType, BASE(HumanType), ArrestValue, AttackDamage, AttackRange, ReactionRadius, AttackFrequence)
};

struct TerroristType : GangsterType {
  float ShootResistanceValue = 100, StunResistanceValue = 100;
  float StunCooldown = 90;  // seconds that a stun lasts
  WeaponType Weapon = WeaponType::WEAPON_PISTOL;

  void InitTerrorist(Human& person) const;  // adds his behaviour
  FIELDS(TerroristType, BASE(GangsterType), ShootResistanceValue, StunResistanceValue, StunCooldown, Weapon)
};

struct ThugType : GangsterType {
  void InitThug(Human& person) const;  // adds his behaviour
};

struct GaperType : HumanType {
  float MegaphoneValue = 2;
  int occuranceOfGapingSound = 10;  // in percent

  static Clips GetClipsGaping(VantorGenderType gender);
  FIELDS(GaperType, BASE(HumanType), MegaphoneValue, KEY(occuranceOfGapingSound, "OccuranceOfGapingSound"))
};

}  // namespace vantor::realtimeoperations
