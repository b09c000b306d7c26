#include "engine/Scene/Time.h"
#include "game/Audio/AudioUtils.h"
#include "game/Core/PerGame.h"
#include "game/Features/RealTimeOperations/Bars/ProgressbarManager.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Objects/Police/GangsterComponent.h"
#include "game/Features/RealTimeOperations/Prototypes/PersonPrototypes.h"
#include "game/Features/RealTimeOperations/Session/GameSession.h"
#include "game/UI/StatusIcons/StatusIcons.h"

namespace vantor::realtimeoperations {

namespace {

constexpr float IconRefreshInterval = 0.1f;
constexpr double DangerAudioCooldownLength = 3;
constexpr glm::vec4 FireDamageGlowColor{1, 0, 0, 1}, AttackDamageGlowColor{0.09f, 0.7f, 1, 1}, SafeGlowColor{0, 1, 0, 1};

// To hundredths of a percent.
float RoundShare(float share) { return std::nearbyint(share * 10000) / 10000; }

}  // namespace

void Human::SetActionProgress(float secondsDone, float duration) {
  ActionDoneInPercent = duration > 0 ? RoundShare(std::min(secondsDone / duration, 1.f)) : 1;
}

void Human::RemoveBars() {
  if (statusBar) ProgressbarManager::Current().MakeProgressBarAvailable(statusBar);
}

void Human::UpdateBars(float timeElapsed) {
  const auto prototype = GetPrototype();
  if (!prototype) return;
  if (!BecameVisible && !needUpdateStatusOutsideofView && !registeredForInactiveHumanUpdate && !GameSession::Instance().StopRealTimeScene)
    return RemoveBars();
  UpdateStatusBar(*prototype);

  timeSinceLastStatusIconsUpdate += timeElapsed;
  if (timeSinceLastStatusIconsUpdate < IconRefreshInterval) return;
  timeSinceLastStatusIconsUpdate = 0;
  needUpdateStatusOutsideofView = true;
  RefreshStatusIcons();
}

void Human::UpdateStatusBar(const HealthBasedType& prototype) {
  const auto& health = *GetHealthComponent();
  auto& bars = ProgressbarManager::Current();
  const bool isShown = GetObject().IsActive();
  if (isShown && ActionDoneInPercent > 0) {
    bars.UpdateBars(RoundShare(ActionDoneInPercent), statusBar, true, this, ProgressType::PB_Action);
  } else if (isShown && health.CheckedByDoc && !health.IsDead) {
    if (statusBar) statusBar->NoArrowWithNoChange = !health.IsHealing && (!health.IsInjured || prototype.GetVitalEnergyDrain() <= 0);
    bars.UpdateBars(RoundShare(health.VitalEnergy / prototype.GetMaxVitalEnergy()), statusBar, true, this, ProgressType::PB_VitalEnergy);
  } else {
    RemoveBars();
  }
  StatusIcon->ProgressbarActive = bool(statusBar);
}

void Human::RefreshStatusIcons() {
  const auto& health = *GetHealthComponent();
  RefreshGangsterIcons();
  RefreshShieldIcons();
  StatusIcon->ShowTasty = SquadType == SquadType::SQUAD_DOG && dogWantsTasty && !dogGetsTasty;

  if (!transporter) {
    StatusIcon->ShowDead = health.IsDead;
    StatusIcon->ShowMDInfo = health.ShowDangerIcon();
    StatusIcon->ShowTecInfo = health.ShowTechIcon();
  } else {
    // The vehicle shows the status of everyone aboard, so that a healthy passenger does not hide an injured one.
    const auto anyAboard = [this](auto test) {
      return std::ranges::any_of(transporter->PassengerList,
                                 [&](const auto& person) { return person && std::invoke(test, *person->GetHealthComponent()); });
    };
    transporter->StatusIcon->ShowDead = anyAboard(&HealthComponent::IsDead);
    transporter->StatusIcon->ShowMDInfo = anyAboard(&HealthComponent::ShowDangerIcon);
    transporter->StatusIcon->UpdateIcons();
  }
  StatusIcon->UpdateIcons();
}

void Human::RefreshGangsterIcons() {
  if (HumanTyp != VantorHumanTyp::EHT_GANGSTER) return;
  const auto gangster = Get<GangsterComponent>();
  const bool isOut = IsInjured() || IsDead() || GetHealthComponent()->CheckedByDoc;
  const auto role = gangster && !isOut && !gangster->IsArrested ? gangster->GangsterTyp : GangsterTyp::UNDEFINED;
  StatusIcon->ShowGangster = role == GangsterTyp::THUG;
  StatusIcon->ShowTerrorist = role == GangsterTyp::TERRORIST;
  StatusIcon->ShowStunned = role == GangsterTyp::TERRORIST && IsStunned();
  if (IsStunned()) StatusIcon->StunnedPercent = 100 - StunCooldown * 100 / maxStunCooldown;
}

void Human::RefreshShieldIcons() {
  const auto& health = *GetHealthComponent();
  auto& icons = *StatusIcon;
  icons.ShowFireWarning = health.ShowFireDamageIcon();
  icons.ShowFireRegeneration = health.ShowFireRegenerationIcon();
  icons.ShowAttackWarning = health.ShowAttackDamageIcon();
  icons.ShowAttackRegeneration = health.ShowAttackRegenerationIcon();
  icons.FireShieldPercent = health.FireShield;
  icons.AttackShieldPercent = health.AttackShield;
  icons.ShowBackgroundGlow = icons.ShowFireWarning || icons.ShowAttackWarning;
  icons.BackgroundGlowColor = icons.ShowFireWarning ? FireDamageGlowColor : icons.ShowAttackWarning ? AttackDamageGlowColor : SafeGlowColor;
}

void Human::UpdateWarnings() {
  static PerGame<double> dangerAudioCooldownTime;  // shared, so that a crew in danger doesn't sound several alarms at once
  const auto& health = *GetHealthComponent();
  if (Time::Now() < dangerAudioCooldownTime || !(health.ShowFireDamageIcon() || health.ShowAttackDamageIcon())) return;
  dangerAudioCooldownTime = Time::Now() + DangerAudioCooldownLength;
  AudioUtils::OnPlaySound("hint01");
}

}  // namespace vantor::realtimeoperations
