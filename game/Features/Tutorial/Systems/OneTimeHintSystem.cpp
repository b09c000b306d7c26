#include "game/Features/Tutorial/Systems/OneTimeHintSystem.h"

#include "engine/Core/TextValue.h"
#include "game/Backend/IBackendRegistry.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Features/Shop/Events/ShopEvents.h"
#include "game/Features/Supervisors/Events/SupervisorsEvent.h"
#include "game/Features/Tutorial/Data/TutorialState.h"
#include "game/Features/Tutorial/Systems/Advice.h"

namespace vantor::tutorial {

using backend::MessageErrorCodes;
using backend::playerstatus::OneTimeHintResponseData;
using supervisors::SupervisorsEvent;

static constexpr const char *shownKey = "Hints", *waitingKey = "WaitingHints";

void OneTimeHintSystem::Init(const Ptr<core::IAttributeTable>& configuration) {
  BackendSystem::Init(configuration);
  for (const auto& hint : OneTimeHint::GetAll()) Listen(hint.Encounter, &OneTimeHintSystem::OnFirstEncounter);
  Listen(OneTimeHintEvents::LoadOneTimeHintStatus, &OneTimeHintSystem::OnLoadOneTimeHintsStatus);
  Listen(SupervisorsEvent::SupervisorBigClicked, &OneTimeHintSystem::OnSupervisorClicked);
  Listen(operations::RealTimeOperationEvent::OperationFinished, &OneTimeHintSystem::OnOperationFinished);
}

// --- What the player knows

void OneTimeHintSystem::OnLoadOneTimeHintsStatus() {
  const auto onError = Backend->DefaultError(MessageErrorCodes::BACKEND_GET_INDEX);
  Backend->UserRegistry->GetOrDefault<OneTimeHintResponseData>(shownKey, Then(&OneTimeHintSystem::OnStatusLoaded), onError);
}

static std::vector<OneTimeHintId> ReadIds(const OneTimeHintResponseData& status) {
  std::vector<OneTimeHintId> ids;
  for (const auto& [name, isSet] : status.OneTimeHints) {
    try {
      if (isSet) ids.push_back(FromText<OneTimeHintId>(name));
    } catch (const FormatError& error) {
      Logger<OneTimeHintSystem>().LogWarning(error.what());
    }
  }
  return ids;
}

void OneTimeHintSystem::OnStatusLoaded(const OneTimeHintResponseData& status) {
  for (const auto id : ReadIds(status)) shown.insert(id);
  EventManager->QueueEvent(OneTimeHintEvents::OneTimeHintStatusLoaded);
  Backend->UserRegistry->GetOrDefault<OneTimeHintResponseData>(waitingKey, Then(&OneTimeHintSystem::OnWaitingLoaded), {});
}

// The player ended the game before he heard of them.
void OneTimeHintSystem::OnWaitingLoaded(const OneTimeHintResponseData& status) {
  const auto ids = ReadIds(status);
  for (const auto& hint : OneTimeHint::GetAll())
    if (std::ranges::count(ids, hint.Id) && IsNews(hint)) Announce(hint);
}

void OneTimeHintSystem::MarkAsShown(const OneTimeHint& hint) {
  if (!shown.insert(hint.Id).second) return;
  if (hint.Gift) EventManager->QueueEvent(shop::ShopAction::ChargeGiveAway, std::string(hint.Gift));
  OneTimeHintResponseData status;
  for (const auto& each : OneTimeHint::GetAll()) status.OneTimeHints[std::string(ToName(each.Id))] = shown.contains(each.Id);
  Backend->UserRegistry->Put(shownKey, status);
  StoreWaiting();
}

// Encounters on other screens come again.
void OneTimeHintSystem::StoreWaiting() {
  OneTimeHintResponseData status;
  for (const auto& hint : OneTimeHint::GetAll())
    if (hint.Screen == std::string_view("HUD_HQ") && IsWaiting(hint.Id) && !shown.contains(hint.Id))
      status.OneTimeHints[std::string(ToName(hint.Id))] = true;
  if (status.OneTimeHints != stored) Backend->UserRegistry->Put(waitingKey, status);
  stored = status.OneTimeHints;
}

// --- First encounters

void OneTimeHintSystem::OnFirstEncounter(const core::GameEvent& event) {
  const auto& hint = *std::ranges::find(OneTimeHint::GetAll(), event.EventType, [](const auto& each) { return EnumValue(each.Encounter); });
  if (!IsNews(hint)) return;
  if (TutorialState::Allows(Gate::Advice))
    Announce(hint);
  else if (hint.IsLesson)
    MarkAsShown(hint);
}

bool OneTimeHintSystem::IsNews(const OneTimeHint& hint) const {
  const auto saysTheSame = [&](const OneTimeHint& other) {
    return other.Id == hint.Id || (!hint.Subject.empty() && hint.Subject == other.Subject);
  };
  const auto isKnown = [&](const OneTimeHint& other) { return saysTheSame(other) && (shown.contains(other.Id) || IsWaiting(other.Id)); };
  return std::ranges::none_of(OneTimeHint::GetAll(), isKnown) && (!hint.IsNews || hint.IsNews(*this));
}

void OneTimeHintSystem::Announce(const OneTimeHint& hint) {
  const auto advice = New<Advice>(hint, *this);
  waiting[hint.Id] = advice;
  Announcements::Add(advice);
  StoreWaiting();
}

// The next operation will have its own.
void OneTimeHintSystem::OnOperationFinished() {
  for (const auto& [id, advice] : waiting)
    if (advice && advice->Screen == "HUD_Operation") Announcements::Remove(advice.Lock());
}

void OneTimeHintSystem::OnSupervisorClicked() { EventManager->QueueEvent(SupervisorsEvent::DismissHint); }

}  // namespace vantor::tutorial
