#include "game/Features/Shop/Systems/ResearchReminder.h"

#include "game/Backend/ConstructionTypes/IBackendConstructionTypes.h"
#include "game/Features/Currency/Components/CurrencyComponent.h"
#include "game/Features/Player/Events/PlayerEvents.h"
#include "game/Features/Shop/Events/ShopUIEvent.h"
#include "game/Features/Supervisors/Data/Reminders.h"
#include "game/Features/Supervisors/Events/SupervisorsEvent.h"
#include "game/Features/Tutorial/Events/TutorialEvents.h"
#include "game/Features/Visiting/Events/VisitingEvents.h"
#include "game/Shell/Events/LoadingEvents.h"
#include "game/UI/Events/MenuBarUIEvent.h"

namespace vantor::shop {

using supervisors::SupervisorsEvent;
using tutorial::TutorialEvent;

void ResearchReminder::Init() {
  Listen(player::PlayerEvent::PlayerBalanceUpdated, &ResearchReminder::OnPlayerBalanceUpdated);
  Listen(shell::LoadingEvent::RescueBaseLoadingFinished, &ResearchReminder::OnReturn);
  Listen(shell::LoadingEvent::RealTimeEventLoadingFinished, &ResearchReminder::OnLeave);
  Listen(visiting::VisitPlayerEvent::LeavingPlayer, &ResearchReminder::OnReturn);
  Listen(visiting::VisitPlayerEvent::VisitingPlayer, &ResearchReminder::OnLeave);
  Listen(TutorialEvent::MapIsClosed, &ResearchReminder::Show);
  Listen(TutorialEvent::AutoAlarmOpen, &ResearchReminder::Dismiss);
  Listen(ShopUIEvent::OperationMapOpened, &ResearchReminder::Dismiss);
  Listen(ShopUIEvent::ShopWindowOpened, &ResearchReminder::Dismiss);  // it would cover the tabs
  Listen(ui::MenuBarUIEvent::RescueTeamOverviewButtonClicked, &ResearchReminder::Dismiss);
}

void ResearchReminder::OnPlayerBalanceUpdated(int playerEntityId) {
  const int credits = EntityManager->GetComponent<currency::CurrencyComponent>(playerEntityId)->Credits;
  const bool isAffordable = BaseSystem->CanBeBought(BaseSystem->Backend->ConstructionTypes->GetResearchTypeId(), credits);
  if (!isAffordable) Dismiss();
  isDue = isAffordable;
  Show();
}

void ResearchReminder::SetAtHome(bool isPlayerAtHome) {
  isAtHome = isPlayerAtHome;
  isAtHome ? Show() : Dismiss();
}

void ResearchReminder::Show() {
  if (isDue && isAtHome) EventManager->QueueEvent(SupervisorsEvent::ShowHintSmall, std::string(supervisors::ResearchReminder));
}

void ResearchReminder::Dismiss() {
  if (isDue) EventManager->QueueEvent(SupervisorsEvent::DismissHint, std::string(supervisors::ResearchReminder));
}

}  // namespace vantor::shop
