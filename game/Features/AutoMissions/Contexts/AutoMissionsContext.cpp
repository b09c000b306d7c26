#include "game/Features/AutoMissions/Contexts/AutoMissionsContext.h"

#include "game/Core/TypeIdComparator.h"
#include "game/Features/AutoMissions/Contexts/AutoMissionOverviewWindowContext.h"
#include "game/Features/AutoMissions/Contexts/UnitsInUseContext.h"
#include "game/Features/AutoMissions/Events/AutoMissionEvents.h"
#include "game/Features/Currency/Utils/CreditLimit.h"
#include "game/Features/HintArrow/Contexts/HintArrowContext.h"
#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Features/Tutorial/Data/TutorialState.h"
#include "game/Features/Tutorial/Events/TutorialEvents.h"
#include "game/Input/Events/BlockEvent.h"
#include "game/Shell/WindowUtils.h"
#include "game/UI/Contexts/WindowUIContext.h"
#include "game/UI/Events/MenuBarUIEvent.h"

namespace vantor::automissions {

using tutorial::TutorialEvent;

FIELDS_OF(AutoMissionsContext, BASE(AbstractAutoMissionsContext), HintArrow, Block, UI, EmptyMissions, MissionsCount, StartableCount,
          HidePanel, IsScrollable, IsDeleteAutoMissionButtonInteractable)

AutoMissionsContext::AutoMissionsContext() : AutoMissionsContext(nullptr, nullptr, nullptr) {}

AutoMissionsContext::~AutoMissionsContext() = default;

AutoMissionsContext::AutoMissionsContext(Ptr<hintarrow::HintArrowContext> hintArrow, Ptr<input::BlockContext> block,
                                         Ptr<ui::WindowUIContext> ui)
    : HintArrow(std::move(hintArrow)), Block(std::move(block)), UI(std::move(ui)) {
  CreateEmptyMissionsSlots();
}

void AutoMissionsContext::SetEventListeners() {
  using Self = AutoMissionsContext;
  AbstractAutoMissionsContext::SetEventListeners();
  Listen(AutoMissionEvent::AutoMissionSelect, &Self::SelectFirstAutoMission);
  Listen(AutoMissionEvent::AutoMissionAdded, &Self::KeepOneSelected);
  Listen(AutoMissionEvent::AutoMissionRemoved, &Self::KeepOneSelected);
  Listen(AutoMissionEvent::AutoMissionCancelled, &Self::ClearSelection);
  Listen(AutoMissionEvent::ClaimAllFinishedMissions, &Self::OnClaimAllFinishedMissions);
  Listen(AutoMissionEvent::AutoMissionStarted, &Self::CloseWindow);
  Listen(AutoMissionEvent::AutoMissionCompletedImmediately, &Self::CloseWindow);
  Listen(AutoMissionEvent::InsufficientUnits, &Self::OnInsufficientUnits);
  Listen(AutoMissionEvent::NotConnectedToStreet, &Self::OnNotConnectedToStreet);
  Listen(ui::MenuBarUIEvent::ShrinkAutoMissionList, &Self::OnShrinkList);
  Listen(operations::RealTimeOperationEvent::SetDeleteAutoMissionInteractable, &Self::OnSetDeleteInteractable);
  Listen(TutorialEvent::SetAutoMissionScrollable, &Self::OnSetScrollable);
}

void AutoMissionsContext::Update(float seconds) {
  AbstractAutoMissionsContext::Update(seconds);
  const auto isStartable = [](const auto& card) { return card->Fullfiled && !card->IsLocked; };
  StartableCount = static_cast<int>(std::ranges::count_if(Missions, isStartable));
}

void AutoMissionsContext::OnMissionsChanged() {
  const auto offered = static_cast<int>(std::ranges::count_if(Missions, [](const auto& card) { return card->Fullfiled.Get(); }));
  EventManager->QueueEvent(AutoMissionEvent::AutoMissionAvailableCount, offered);
  EventManager->QueueEvent(AutoMissionEvent::AutoMissionAvailable, offered > 0);
  CreateEmptyMissionsSlots();
}

void AutoMissionsContext::KeepOneSelected() {
  if (ParentContext && !Selected) SelectFirstAutoMission();
}

void AutoMissionsContext::CreateEmptyMissionsSlots() {
  constexpr int slots = 5;
  MissionsCount = Missions.GetCount();
  const int empty = std::max(0, slots - MissionsCount);
  if (EmptyMissions.GetCount() != empty) EmptyMissions.Assign(std::vector<int>(empty));
}

void AutoMissionsContext::SelectFirstAutoMission() {
  if (!Missions.IsEmpty()) OnSelect(Missions[0]);
}

// The tutorial offers two missions, and lets the player start only one.
void AutoMissionsContext::OnSelect(const Ptr<AutoMissionContext>& mission) {
  AbstractAutoMissionsContext::OnSelect(mission);
  if (!core::TypeIdComparator::isTutorialAutoMission(mission->TypeId.Get())) return;
  EventManager->QueueEvent(mission->IsTutorialMission ? EventWith<>(TutorialEvent::AutoMissionSelected)
                                                      : TutorialEvent::AutoMissionDeselected);
  if (!TutorialState::Allows(Gate::Errands))
    EventManager->FireImmediately(input::BlockEvent::BlockAutomissionAcceptButton, !mission->IsTutorialMission);
}

void AutoMissionsContext::CloseWindow() {
  if (const auto window = ParentContext.Lock()) window->OnClose();
}

// What the HQ has no room for keeps waiting. Only if that is all, the player is asked.
void AutoMissionsContext::OnClaimAllFinishedMissions() {
  std::vector<Ptr<AutoMissionContext>> finished;
  std::ranges::copy_if(Missions, std::back_inserter(finished), [](const auto& card) { return card->Claim.Get(); });
  int room = currency::CreditLimit::GetRoom();
  bool isAnyClaimed = false;
  for (const auto& card : finished) {
    const int credits = card->RewardCredits + card->BoosterCredits;
    if (credits > room) continue;
    card->OnClaimReward();
    room -= credits;
    isAnyClaimed = true;
  }
  if (!isAnyClaimed && !finished.empty()) finished.front()->OnClaimReward();
}

// Offers to end a mission that holds the units. If there is none, the player owns too few.
void AutoMissionsContext::OnInsufficientUnits(int entityId) {
  const auto wanted = GetMission(entityId);
  if (!wanted) return;
  for (const auto& card : Missions)
    for (const auto& unit : wanted->RequiredUnits)
      if (card->Running && unit->IsLocked && card->Holds(unit->TypeId)) {
        shell::WindowManager::Instance->OpenWindow(UnitsInUseContext::WindowId, New<UnitsInUseContext>(card));
        return;
      }
  WindowUtils::ShowInformationDialog("Errands.TooFewUnits.Title", "Errands.TooFewUnits.Text");
}

void AutoMissionsContext::OnNotConnectedToStreet() {
  WindowUtils::ShowInformationDialog("Automission.MissingStreet.Titel", "Automission.MissingStreet.Text");
  CloseWindow();
}

}  // namespace vantor::automissions
