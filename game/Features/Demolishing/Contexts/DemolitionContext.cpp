#include "game/Features/Demolishing/Contexts/DemolitionContext.h"

#include "game/Backend/Shop/CurrencyUtils.h"
#include "game/Core/TypeIdComparator.h"
#include "game/Features/ConstructionAreas/Events/ConstructionAreaEvents.h"
#include "game/Features/Currency/Contexts/ConfirmEmeraldsActionContext.h"
#include "game/Features/Demolishing/Contexts/ConfirmDemolishContext.h"
#include "game/Features/Demolishing/Events/DemolishEvents.h"
#include "game/Features/Locking/Components/LockComponents.h"
#include "game/Features/Locking/Events/LockEvents.h"
#include "game/Features/Selection/Events/SelectionEvents.h"
#include "game/Features/Tutorial/Data/TutorialState.h"
#include "game/Shell/WindowManager.h"

namespace vantor::demolishing {

using currency::CheckBalanceData;
using currency::ConfirmEmeraldsActionContext;
using currency::CurrencyAction;
using currency::PriceFrom;
using locking::LockEvent;
using shell::WindowManager;

DemolitionContext::DemolitionContext(Ref<GameContext> construction, int entityId, std::string typeId, bool visitingPlayer)
    : EntityId(entityId), TypeId(std::move(typeId)), VisitingPlayer(visitingPlayer) {
  Construction = std::move(construction);
}

void DemolitionContext::Init(const Ptr<core::EventManager>& eventManager, const Ptr<core::EntityManager>& entityManager) {
  demolition = entityManager->GetComponent<DemolitionComponent>(EntityId);
  GameContext::Init(eventManager, entityManager);
  if (!demolition) return;
  Allowed = true;
  CreditsCost = demolition->CreditsCost;
  TYPCost = demolition->TYPCost;
  REPCost = demolition->REPCost;
  EmeraldsCost = demolition->EMeraldsCost;
  Duration = demolition->DemolitionTime;
  RemainingTime = demolition->RemainingDemolitionTime;
  IsAdjacentToBuildableArea = demolition->AdjacentToBuildableArea;
  if (demolition->ConditionEntityId > 0) ReadLock();
}

void DemolitionContext::SetEventListeners() {
  if (!demolition) return;
  ListenFor(EntityId, selection::SelectionEvent::SelectionChanged, &DemolitionContext::OnSelectionChanged);
  ListenFor(EntityId, constructionareas::ConstructionAreaEvent::IsAdjacentToBuildableAreaChanged,
            &DemolitionContext::OnIsAdjacentToBuildableAreaChanged);
  if (demolition->ConditionEntityId < 1) return;
  ListenFor(demolition->ConditionEntityId, LockEvent::Locked, &DemolitionContext::ReadLock);
  ListenFor(demolition->ConditionEntityId, LockEvent::Unlocked, &DemolitionContext::ReadLock);
}

void DemolitionContext::ReadLock() {
  const auto lockable = EntityManager->GetComponent<locking::LockableComponent>(demolition->ConditionEntityId);
  const auto level = EntityManager->GetComponent<locking::LockedByConstructionLevelComponent>(demolition->ConditionEntityId);
  IsLocked = lockable && lockable->IsLocked;
  LockData = level ? level->RequiredLevel : 0;
}

void DemolitionContext::Update(float seconds) {
  GameContext::Update(seconds);
  if (!demolition) return;
  Demolishing = demolition->IsDemolishing();
  RemainingTime = demolition->RemainingDemolitionTime;
}

// --- Asking the player

static void Deselect(const Ptr<core::EventManager>& events, const Value& = {}) {
  events->FireImmediately(selection::SelectionAction::ChangeSelection, New<selection::ChangeSelectionData>());
}

void DemolitionContext::OnSelectionChanged(const Ptr<selection::SelectionChangedData>&) {
  if (VisitingPlayer || core::TypeIdComparator::IsStreet(TypeId)) return;
  if (demolition->WaitingForBackendAnswer || !TutorialState::Allows(Gate::Demolition)) return Deselect(EventManager);  // nothing to ask
  if (demolition->IsDemolishing())
    OnFinishDemolish();
  else
    OnDemolish();
}

Ptr<core::GameEvent> DemolitionContext::CreateAction(EventWith<Ptr<DemolishData>> action) const {
  auto data = New<DemolishData>();
  data->EntityId = EntityId;
  return NewEvent(action, data);
}

void DemolitionContext::OnDemolish() {
  EventManager->QueueEvent(DemolishEvent::UpdateAdjacentToBuildableArea);
  auto payment = New<CheckBalanceData>();
  payment->Action = CreateAction(DemolishAction::Demolish);
  payment->EmeraldsCost = EmeraldsCost;
  payment->CreditsCost = CreditsCost;
  payment->TYPCost = TYPCost;
  payment->REPCost = REPCost;
  auto window = New<ConfirmDemolishContext>(Ptr(this));
  window->Action = NewEvent(CurrencyAction::CheckBalance, payment);
  WindowManager::Instance->OpenWindow(ConfirmDemolishContext::ConfirmDemolishWindowId, window, nullptr,
                                      std::bind_front(Deselect, EventManager));
}

int DemolitionContext::GetFinishPrice() const { return backend::shop::CurrencyUtils::GetEmeraldCosts(demolition->RemainingDemolitionTime); }

void DemolitionContext::OnFinishDemolish() {
  ConfirmEmeraldsActionContext::ShowConfirmEmeraldsUsageDialog(
      "ConfirmEmeraldsAction.UnlockConstructionArea.Question", "ConfirmEmeraldsAction.Title",
      PriceFrom(this, &DemolitionContext::GetFinishPrice), CreateAction(DemolishAction::FinishDemolish), "Building." + TypeId + ".Name",
      std::bind_front(Deselect, EventManager));
}

}  // namespace vantor::demolishing
