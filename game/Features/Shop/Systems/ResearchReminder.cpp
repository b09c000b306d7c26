#include "game/Features/Shop/Systems/ResearchReminder.h"

#include "game/Backend/ConstructionTypes/IBackendConstructionTypes.h"
#include "game/Features/Currency/Components/CurrencyComponent.h"
#include "game/Features/Player/Data/PlayerEntity.h"
#include "game/Features/Player/Events/PlayerEvents.h"
#include "game/Features/Supervisors/Utils/Speech.h"
#include "game/Features/Tutorial/Data/TutorialState.h"

namespace vantor::shop {

class ResearchSpeech : public supervisors::Speech {
 public:
  ResearchSpeech(ResearchReminder& reminder, const Ptr<core::EventManager>& events, const std::string& subject)
      : Speech(events, "Vantor_CAN_BUILD_RESARCH", false), reminder(&reminder) {
    Priority = 200;
    Subject = subject;
  }
  bool IsUseful() const override { return Speech::IsUseful() && reminder->IsAffordable(); }

 private:
  Ref<ResearchReminder> reminder;
};

void ResearchReminder::Init() { Listen(player::PlayerEvent::PlayerBalanceUpdated, &ResearchReminder::OnPlayerBalanceUpdated); }

bool ResearchReminder::IsAffordable() const {
  const auto balance = player::GetPlayerComponent<currency::CurrencyComponent>();
  return BaseSystem->CanBeBought(BaseSystem->Backend->ConstructionTypes->GetResearchTypeId(), balance->Credits);
}

void ResearchReminder::OnPlayerBalanceUpdated() {
  if (wasAnnounced || !TutorialState::Allows(Gate::Advice) || !IsAffordable()) return;
  wasAnnounced = true;
  Announcements::Add(New<ResearchSpeech>(*this, EventManager, BaseSystem->Backend->ConstructionTypes->GetResearchTypeId()));
}

}  // namespace vantor::shop
