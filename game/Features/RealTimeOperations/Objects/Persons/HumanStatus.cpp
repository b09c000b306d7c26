/*
 * Turns a person's health, action progress and role into an alarm sound, a progress bar and status
 * icons. Update drives all three: the alarm is checked on each call, the bar follows if the person
 * has a prototype and isn't skipped as out of view, and the icons are refreshed at a slower pace.
 * Bars are borrowed from the ProgressbarManager and handed back through RemoveBar. For someone in
 * a vehicle, the death and danger signs go to the vehicle's icons instead.
 */
#include "game/Features/RealTimeOperations/Objects/Persons/HumanStatus.h"

#include "engine/Scene/Time.h"
#include "game/Audio/AudioUtils.h"
#include "game/Core/PerGame.h"
#include "game/Features/RealTimeOperations/Bars/ProgressbarManager.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Objects/Persons/RescueDogComponent.h"
#include "game/Features/RealTimeOperations/Objects/Police/GangsterComponent.h"
#include "game/Features/RealTimeOperations/Prototypes/PersonPrototypes.h"
#include "game/Features/RealTimeOperations/Session/GameSession.h"
#include "game/UI/StatusIcons/StatusIcons.h"

namespace vantor::realtimeoperations {

namespace {

constexpr float IconRefreshInterval = 0.1f;
constexpr double DangerAudioCooldownLength = 3;
constexpr glm::vec4 FireDamageGlowColor{1, 0, 0, 1}, AttackDamageGlowColor{0.09f, 0.7f, 1, 1}, SafeGlowColor{0, 1, 0, 1};

// To hundredths of a percent, so that the bar's arrow shows no mere rounding errors.
float RoundShare(float share) { return std::nearbyint(share * 10000) / 10000; }

void SoundAlarm(const HealthComponent& health) {
  static PerGame<double> dangerAudioCooldownTime;  // shared, so that a crew in danger doesn't sound several alarms at once
  // After an alarm at time 10, no person sounds another before 13, even if the danger is a
  // different one.
  if (Time::Now() < dangerAudioCooldownTime || !(health.ShowFireDamageIcon() || health.ShowAttackDamageIcon())) return;
  dangerAudioCooldownTime = Time::Now() + DangerAudioCooldownLength;
  AudioUtils::OnPlaySound("hint01");
}

void RefreshGangsterIcons(Human& person) {
  if (person.HumanTyp != VantorHumanTyp::EHT_GANGSTER) return;
  const auto gangster = person.Get<GangsterComponent>();
  // Anyone down or arrested counts as UNDEFINED, which switches off all three icons below without
  // a separate case.
  const auto role = gangster && !person.IsDown() && !gangster->IsArrested ? gangster->GangsterTyp : GangsterTyp::UNDEFINED;
  auto& icons = *person.StatusIcon;
  icons.ShowGangster = role == GangsterTyp::THUG;
  icons.ShowTerrorist = role == GangsterTyp::TERRORIST;
  icons.ShowStunned = role == GangsterTyp::TERRORIST && person.IsStunned();
  // Counts up as the stun wears off: with 2 seconds left of a longest stun of 8, the share is 0.25
  // and the icon shows 75.
  if (person.IsStunned()) icons.StunnedPercent = 100 * (1 - person.GetStunShare());
}

void RefreshShieldIcons(ui::StatusIcons& icons, const HealthComponent& health) {
  icons.ShowFireWarning = health.ShowFireDamageIcon();
  icons.ShowFireRegeneration = health.ShowFireRegenerationIcon();
  icons.ShowAttackWarning = health.ShowAttackDamageIcon();
  icons.ShowAttackRegeneration = health.ShowAttackRegenerationIcon();
  icons.FireShieldPercent = health.FireShield;
  icons.AttackShieldPercent = health.AttackShield;
  icons.ShowBackgroundGlow = icons.ShowFireWarning || icons.ShowAttackWarning;
  // Fire takes precedence, so a person threatened by both glows in the fire colour.
  icons.BackgroundGlowColor = icons.ShowFireWarning ? FireDamageGlowColor : icons.ShowAttackWarning ? AttackDamageGlowColor : SafeGlowColor;
}

}  // namespace

void HumanStatus::Update(Human& person, float timeElapsed, bool isInView) {
  // Comes before the early returns, so that danger is heard even when the person is out of view.
  SoundAlarm(*person.GetHealthComponent());
  if (!person.GetPrototype()) return;
  if (!isInView && !wasInView && !GameSession::StopRealTimeScene()) return RemoveBar();
  UpdateBar(person);

  timeSinceIcons += timeElapsed;
  // With steps of 0.04 the icons refresh on the third call, at 0.12. The excess is dropped, so the
  // interval is a minimum and not an exact beat.
  if (timeSinceIcons < IconRefreshInterval) return;
  timeSinceIcons = 0;
  wasInView = true;
  RefreshIcons(person);
}

void HumanStatus::RemoveBar() {
  if (bar) ProgressbarManager::Current().MakeProgressBarAvailable(bar);
}

void HumanStatus::UpdateBar(Human& person) {
  const auto& health = *person.GetHealthComponent();
  const auto prototype = person.GetPrototype();
  auto& bars = ProgressbarManager::Current();
  const bool isShown = person.GetObject().IsActive();
  // Progress of an action wins over vital energy, as both share the one bar.
  if (isShown && person.ActionDoneInPercent > 0) {
    bars.UpdateBars(RoundShare(person.ActionDoneInPercent), bar, true, &person, ProgressType::PB_Action);
  } else if (isShown && health.CheckedByDoc && !health.IsDead) {
    // The arrow is suppressed without change only when nothing should be moving the value: no
    // healing, and either no injury or no drain. An injured patient with a drain of 2 therefore
    // keeps it.
    if (bar) bar->NoArrowWithNoChange = !health.IsHealing && (!health.IsInjured || prototype->GetVitalEnergyDrain() <= 0);
    bars.UpdateBars(RoundShare(health.VitalEnergy / prototype->GetMaxVitalEnergy()), bar, true, &person, ProgressType::PB_VitalEnergy);
  } else {
    RemoveBar();
  }
  person.StatusIcon->ProgressbarActive = bool(bar);
}

void HumanStatus::RefreshIcons(Human& person) const {
  const auto& health = *person.GetHealthComponent();
  auto& icons = *person.StatusIcon;
  RefreshGangsterIcons(person);
  RefreshShieldIcons(icons, health);
  const auto dog = person.Get<RescueDogComponent>();
  icons.ShowTasty = dog && dog->Tasty == RescueDogComponent::Treat::Earned;

  if (const auto transporter = person.GetTransporter()) {
    // The vehicle shows the status of everyone aboard, so that a healthy passenger does not hide an injured one.
    const auto anyAboard = [&](auto test) {
      // PassengerList may hold empty places, hence the null check. std::invoke lets the same test
      // take a data member such as IsDead or a method such as ShowDangerIcon.
      return std::ranges::any_of(transporter->PassengerList,
                                 [&](const auto& passenger) { return passenger && std::invoke(test, *passenger->GetHealthComponent()); });
    };
    // Each passenger's refresh recomputes the result for everyone aboard, so the order in which
    // passengers update doesn't matter.
    transporter->StatusIcon->ShowDead = anyAboard(&HealthComponent::IsDead);
    transporter->StatusIcon->ShowMDInfo = anyAboard(&HealthComponent::ShowDangerIcon);
    transporter->StatusIcon->UpdateIcons();
  } else {
    icons.ShowDead = health.IsDead;
    icons.ShowMDInfo = health.ShowDangerIcon();
    icons.ShowTecInfo = health.ShowTechIcon();
  }
  icons.UpdateIcons();
}

}  // namespace vantor::realtimeoperations
