/*
 * Checks how damage wears down a person's shield and vital energy, and what injury, death and
 * recovery follow. The fixture creates the persons and lets time pass: Until returns how long a
 * condition took to come true, so many expectations are durations. Damage goes in through
 * ReceiveDamage, and the results are read from the health component.
 */
#include "engine/Physics/Collider.h"
#include "game/Features/HQLevel/Data/CurrentHqLevelData.h"
#include "game/Features/RealTimeOperations/Prototypes/PersonPrototypes.h"
#include "tests/game/Features/RealTimeOperations/Persons/PersonsFixture.h"

namespace vantor::test {

using HealthTest = PersonsFixture;

TEST_F(HealthTest, FireWearsTheShieldDownThenInjuresAndKills) {
  const auto deaths = Count(PersonInjuryBehaviourEvent::Died);
  const auto person = Person("Man");
  const auto& health = *person->GetHealthComponent();
  // Each poll deals the damage again, so the person burns without a break until injured. The
  // amount passed is 0, so the wear of a burn does not depend on it.
  EXPECT_NEAR(Until([&] { return person->ReceiveDamage(DamageType::Burn, 0, HealthComponent::FIRE_DAMAGE_DELAY) && health.IsInjured; }),
              12.5, .2);
  EXPECT_FLOAT_EQ(health.VitalEnergy, 40);
  Wait(2);
  EXPECT_TRUE(person->CheckAnimationName("Lying"));
  // Lying down swaps the upright capsule for the box.
  EXPECT_TRUE(person->Get<BoxCollider>()->IsEnabled());
  EXPECT_FALSE(person->Get<CapsuleCollider>()->IsEnabled());

  // The drain starts with the injury, and 2 s of it have already passed in the wait above. A drain
  // of 0.5 a second, for example, would give 40 / 0.5 - 2 = 78 s.
  EXPECT_NEAR(Until([&] { return health.IsDead; }), 40 / person->GetPrototype()->GetVitalEnergyDrain() - 2, .5);
  Wait(1);
  EXPECT_TRUE(person->CheckAnimationName("Dead"));
  EXPECT_EQ(deaths->Reports, 1);
}

TEST_F(HealthTest, AShieldGrowsBackAfterAPause) {
  const auto officer = Person("P_PERS_POL");
  const auto& health = *officer->GetHealthComponent();
  officer->ReceiveDamage(DamageType::Punch, 40, 1);
  EXPECT_TRUE(health.ShowAttackDamageIcon());
  // The punch leaves 100 - 40 = 60, so the first rise above 60 marks the end of the pause. The
  // other 40 then take 10 s, which is 4 a second.
  EXPECT_NEAR(Until([&] { return health.AttackShield > 60; }), 1.1 + 3.5, .2);
  EXPECT_TRUE(health.ShowAttackRegenerationIcon());
  EXPECT_NEAR(Until([&] { return health.AttackShield == 100; }), 10, .2);
}

TEST_F(HealthTest, WhoIsHurtByWhat) {
  using enum DamageType;
  struct Case {
    std::string Template, HumanTyp;
    DamageType Type;
    std::optional<float> EnergyLeft;  // nullopt for the immune
  };
  for (const auto& [name, kind, type, energyLeft] : std::vector<Case>{{"F_PERS_FWM", "", Burn, {}},
                                                                      {"F_PERS_FWM", "", Explosion, 80},
                                                                      {"R_PERS_DOC", "", Bullet, 40},
                                                                      {"R_PERS_SAN", "", Explosion, {}},
                                                                      {"R_PERS_DOG", "", Punch, {}},
                                                                      {"Person", "EHT_CIVIL", Explosion, 40},
                                                                      {"Person", "EHT_GAFFER", Explosion, {}},
                                                                      {"Person", "EHT_PASSANT", Bullet, {}}}) {
    SCOPED_TRACE(name + kind + ToName(type));
    const auto person = kind.empty() ? Person(name) : Person(name, {}, {{"HumanTyp", kind}});
    // ReceiveDamage reports whether the damage counted. The immune return false and keep their
    // full energy of 100.
    EXPECT_EQ(person->ReceiveDamage(type, 100, 1), energyLeft.has_value());
    EXPECT_FLOAT_EQ(person->GetHealthComponent()->VitalEnergy, energyLeft.value_or(100));
  }
}

TEST_F(HealthTest, OneAttackerAtATime) {
  const auto victim = Person("Man"), first = Person("Man"), second = Person("Man");
  auto& health = *victim->GetHealthComponent();
  EXPECT_TRUE(health.GetAttackDamageOwnership(first));
  victim->ReceiveDamage(DamageType::Bullet, 10, 2);
  EXPECT_FALSE(health.GetAttackDamageOwnership(second));
  // The hit was given a duration of 2, so this wait ends just after it and the first attacker's
  // claim has lapsed.
  Wait(2.1f);
  EXPECT_TRUE(health.GetAttackDamageOwnership(second));
}

TEST_F(HealthTest, ResearchThatEndsDuringAnOperationInjuresNobody) {
  const auto firefighter = Person("F_PERS_FWM");
  // The maximum rises from 100 while the person is already in play. The energy has to follow to
  // 130, or the firefighter would suddenly count as less than healthy.
  firefighter->GetPrototype()->maxVitalEnergy = 130;
  Wait(1);
  EXPECT_FALSE(firefighter->IsInjured());
  EXPECT_EQ(firefighter->GetHealthComponent()->VitalEnergy, 130);
}

TEST_F(HealthTest, OnlyTheInjuredAskForADoctor) {
  // The assignment yields the member itself, so the hint time set next lands in the shared data
  // and not in a copy.
  auto& hintTimes = hqlevel::CurrentHqLevelData::GetInstance().HintTimeData = New<hqlevel::HintTimeData>();
  hintTimes->HealHint = 90;  // longer than a firefighter's full energy lasts
  const auto firefighter = Person("F_PERS_FWM");
  // With such a long hint time the remaining energy alone would call for the icon, so only the
  // missing injury keeps it hidden.
  EXPECT_FALSE(firefighter->GetHealthComponent()->ShowDangerIcon());
  firefighter->SetInjured(true, VantorInjuryType::INJURED_LAYING, .4f);
  EXPECT_TRUE(firefighter->GetHealthComponent()->ShowDangerIcon());
}

}  // namespace vantor::test
