#include "game/Features/RealTimeOperations/Systems/LoadingSelectEventSystem.h"

#include "game/Backend/HqLevel/IBackendHqLevel.h"
#include "game/Features/Currency/Contexts/ConfirmEmeraldsActionContext.h"
#include "game/Features/Currency/Events/CurrencyEvents.h"
#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Features/RealTimeOperations/Events/LoadingSelectEventEvent.h"
#include "game/Shell/SceneManager.h"

namespace vantor::realtimeoperations {

using operations::RealTimeOperationAction;

void LoadingSelectEventSystem::Init(const Ptr<core::IAttributeTable>& configuration) {
  BackendSystem::Init(configuration);
  Listen(LoadingSelectEventEvent::Start, &LoadingSelectEventSystem::OnStart);
  Listen(LoadingSelectEventEvent::Back, &LoadingSelectEventSystem::OnBack);
  Listen(LoadingSelectEventEvent::FalseAlarm, &LoadingSelectEventSystem::OnFalseAlarm);
  Listen(LoadingSelectEventEvent::ConfirmFalseAlarm, &LoadingSelectEventSystem::OnConfirmFalseAlarm);
}

void LoadingSelectEventSystem::OnStart(int entityId) {
  EventManager->QueueEvent(RealTimeOperationAction::StartRealTimeOperation, entityId);
}

void LoadingSelectEventSystem::OnBack() { shell::SceneManager::Instance->LoadingScreenManager->ReturnToHq(); }

void LoadingSelectEventSystem::OnFalseAlarm(int entityId) {
  auto payment = New<currency::CheckBalanceData>();
  payment->Action = NewEvent(LoadingSelectEventEvent::ConfirmFalseAlarm, entityId);
  auto question = New<currency::ConfirmEmeraldsActionContext>();
  question->Title = "ConfirmEmeraldsAction.DeleteEvent.Title";
  question->Question = "ConfirmEmeraldsAction.DeleteEvent.Question";
  question->Emeralds = Backend->HqLevel->GetDeleteEventCost();
  question->Ask(payment);
}

void LoadingSelectEventSystem::OnConfirmFalseAlarm(int entityId) {
  EventManager->FireImmediately(RealTimeOperationAction::FastAlarmEvent, entityId);
  OnBack();
}

}  // namespace vantor::realtimeoperations
