#include "game/Features/EducationCenter/Systems/EducationCenterSystem.h"

#include "engine/Core/TextValue.h"
#include "game/Backend/PlayerStatus/IBackendPlayerStatus.h"
#include "game/Backend/Settings/IBackendSettings.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Features/Analytics/Data/AnalyticsFeatures.h"
#include "game/Features/Analytics/Events/Tracking.h"
#include "game/Features/Currency/Events/CurrencyEvents.h"
#include "game/Features/EducationCenter/Events/EducationCenterEvents.h"
#include "game/Features/Tutorial/Events/TutorialEvents.h"
#include "game/Features/Visiting/Data/Visit.h"

namespace vantor::educationcenter {

using backend::MessageErrorCodes;

void EducationCenterSystem::Init(const Ptr<core::IAttributeTable>& configuration) {
  BackendSystem::Init(configuration);
  Listen(EducationCenterEvent::ClaimAdReward, &EducationCenterSystem::OnClaimAdReward);
  Listen(EducationCenterEvent::Appear, &EducationCenterSystem::OnCenterAppear);
  Listen(EducationCenterEvent::UpdateInfos, &EducationCenterSystem::OnGetEducationInfos);
  Listen(EducationCenterEvent::SaveAdvertisingWatched, &EducationCenterSystem::OnSaveAdvertisingWatched);
}

int EducationCenterSystem::GetRequiredLevel(const std::string& size) const {
  const auto setting = Backend->BackendSettings->GetKeyValue("EDUCATIONCENTER_" + ToUpper(size));
  const int level = ParseNumber<int>(setting.ToText()).value_or(0);
  Logger(this).LogDebug("[EducationCenterSystem.GetEducationCenter{0}Level] Exit <return = {1}>", size, level);
  return level;
}

// The player's own center only grows between sessions.
void EducationCenterSystem::OnCenterAppear(int playerLevel) {
  static constexpr std::pair<const char*, const char*> centers[]{{"education_center_big", "Big"}, {"education_center", "Small"}};
  std::string shown;
  for (const auto& [model, size] : centers) {
    const bool mayStand = visiting::Visit::IsOn || !ownCenter || *ownCenter == model;
    if (shown.empty() && mayStand && playerLevel >= GetRequiredLevel(size)) shown = model;
  }
  if (!visiting::Visit::IsOn) ownCenter = shown;
  EventManager->QueueEvent(EducationCenterEvent::Appeared, shown);
  if (!shown.empty()) EventManager->QueueEvent(tutorial::OneTimeHintEvents::EducationCenterAppears);
}

// --- Films

void EducationCenterSystem::OnGetEducationInfos() {
  const auto onInfos = [this](const Ptr<backend::playerstatus::EducationInfoResponseData>& answer) {
    auto infos = New<EducationNextVideoInfoData>();
    infos->EMeralds = answer->EMeralds;
    infos->ETA = answer->ETA;
    EventManager->QueueEvent(EducationCenterEvent::SetEducationInfos, infos);
  };
  const auto onWatched = [this](const Ptr<backend::playerstatus::PlayerAdvertisingWatchedData>& answer) {
    EventManager->QueueEvent(EducationCenterEvent::SetAdvertisingWatched, answer->Watched);
  };
  Backend->PlayerStatus->EducationInfos(Then(onInfos), {});
  Backend->PlayerStatus->WasAdvertisingWasWatched(Then(onWatched), {});
}

void EducationCenterSystem::OnSaveAdvertisingWatched(bool watched) { Backend->PlayerStatus->ChangeAdvertisingWatched(watched); }

void EducationCenterSystem::OnClaimAdReward() {
  Do(
      {.Name = "claim a film's reward",
       .ErrorCode = MessageErrorCodes::BACKEND_USER_AD_CLAIM,
       .Refusals = {{"1", backend::Deed::DoneElsewhere}},
       .IsPaid = true},
      [this](const auto& onDone, const auto& onError) { Backend->PlayerStatus->ClaimAdReward(onDone, onError); },
      [this](const auto& answer) { OnEMeraldsCredited(answer->EMeralds); });
}

void EducationCenterSystem::OnEMeraldsCredited(int emeralds) {
  EventManager->QueueEvent(currency::CurrencyAction::AddEmeralds, emeralds);
  analytics::TrackGameEvent(*EventManager, "currency.emeralds.received",
                            {{"emeralds", emeralds}, {"reason", currency::UpdateReason::VideoReward}});
  EventManager->QueueEvent(EducationCenterEvent::EMeraldsAdded, emeralds);
}

}  // namespace vantor::educationcenter
