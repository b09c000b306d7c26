#include "game/Backend/BackendSystem.h"

#include "game/Backend/Frontend.h"
#include "game/Backend/PlayerStatus/IBackendPlayerStatus.h"
#include "game/Backend/Shop/CurrencyUtils.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Features/Player/Events/PlayerEvents.h"

namespace vantor::backend {

static Ref<IBackend> runningGamesBackend;

Ptr<IBackend> GetBackend() { return runningGamesBackend.Lock(); }

void BackendSystem::Init(const Ptr<core::IAttributeTable>& configuration) {
  GameSystem::Init(configuration);
  runningGamesBackend = Backend;
}

// --- Deeds

const std::map<std::string, std::string> Deed::Shortages{{"2", NotAffordable}, {"3", NotAffordable}};

void Deed::ShowReason(const std::string& textKey) { Frontend::Current->Tell(textKey); }

std::string Deed::GetUnknownReason(MessageErrorCodes errorCode) { return "Error.Refused " + std::to_string(static_cast<int>(errorCode)); }

bool BackendSystem::IsUnderWay(const std::string& deedName) const {
  const auto found = underWay.find(deedName);
  return found != underWay.end() && found->second;
}

Ptr<BackendSystem::DeedUnderWay> BackendSystem::Begin(Deed deed) {
  const bool isByTap = deed.Explain != nullptr;  // a second tap must do nothing, but the game itself may well give two gifts at once
  if (isByTap && !deed.MayOverlap && IsUnderWay(deed.Name)) return nullptr;
  const auto begun = New<DeedUnderWay>(std::move(deed));
  underWay[begun->Name] = begun;
  if (begun->IsPaid) PaidDeeds = PaidDeeds + 1;
  if (begun->Meanwhile == Meanwhile::PlayerWaits) begun->Wait = New<hourglass::Wait>();
  if (begun->Meanwhile == Meanwhile::PlayerMayGiveUp)
    begun->Wait = New<hourglass::Wait>(Guarded(this, [this, given = Ref(begun)] { GiveUp(*given); }));
  return begun;
}

bool BackendSystem::End(DeedUnderWay& deed) {
  if (std::exchange(deed.IsOver, true)) return false;
  deed.Wait = nullptr;
  if (const auto latest = underWay.find(deed.Name); latest != underWay.end() && latest->second.Get() == &deed) underWay.erase(latest);
  if (deed.Answered) deed.Answered();
  if (deed.IsPaid) EventManager->QueueEvent(currency::CurrencyAction::UpdateBalance, New<currency::UpdateBalanceData>());
  return true;
}

void BackendSystem::GiveUp(DeedUnderWay& deed) {
  if (End(deed) && deed.Undo) deed.Undo();
}

// --- Prices

void BackendSystem::WithKnownPrice(const Ptr<DeedUnderWay>& deed, std::function<void()> send) {
  const bool lacksCredits = deed->Payment && deed->Payment->UseEmeralds;
  const int questions = int(lacksCredits) + int(deed->CheckPrice != nullptr);
  if (questions == 0) return send();
  const auto purchase = New<Purchase>(questions, std::move(send), WhenRefused(deed));
  if (deed->CheckPrice) deed->CheckPrice(purchase);
  if (lacksCredits) CheckCredits(deed->Payment, purchase);
  purchase->KeepPlace();
}

// Those that are missing by now are paid for with emeralds.
void BackendSystem::CheckCredits(const Ptr<currency::CurrencyActionData>& agreed, const Ptr<Purchase>& purchase) {
  const auto onPlayer = [=, this](const Ptr<playerstatus::UserGetResponseData>& player) {
    const int missing = agreed->CreditsCost - static_cast<int>(player->Account.Credits);
    if (shop::CurrencyUtils::GetEmeraldsForMissing(*Backend, missing) <= agreed->EmeraldsCost) return purchase->Agree();
    purchase->Refuse(New<ErrorResponseData>(Deed::Dearer, "The player has fewer credits by now."));
  };
  Backend->PlayerStatus->GetPlayer(Then(onPlayer), purchase->WhenRefused(), false);
}

// --- Refusals

OnError BackendSystem::WhenRefused(const Ptr<DeedUnderWay>& deed) { return Then(&BackendSystem::OnRefused, deed); }

// The key of the text that tells the player; empty if nothing needs to be said.
static std::string FindReason(const Deed& deed, const ErrorResponseData& error) {
  const auto& code = error.Errors.empty() ? "" : error.Errors.front().Code;
  if (const auto known = deed.Refusals.find(code); known != deed.Refusals.end()) return known->second;
  if (code == Deed::Dearer || code == Deed::DoneElsewhere) return code;
  Logger<BackendSystem>().LogWarning("Server | The server refused to {0}: {1}", deed.Name, error.ToText());
  // It comes long after the deed, when the player is doing something else.
  const bool isUndoneLate = deed.Meanwhile == Meanwhile::PlayGoesOn && (deed.Undo || deed.IsPaid);
  if (isUndoneLate && error.HasCode(ResponseError::Codes::NoConnection)) return "Error.UndoneOffline";
  if (const auto* reason = error.FindPassingReason()) return reason;
  return Deed::GetUnknownReason(deed.ErrorCode);
}

void BackendSystem::OnRefused(const Ptr<DeedUnderWay>& deed, const Ptr<ErrorResponseData>& error) {
  if (deed->IsOver) return;
  if (error->Outcome == Outcome::Uncertain) return Backend->OnServerErrorDefault(error, deed->ErrorCode);
  End(*deed);
  if (deed->Undo) deed->Undo();
  const auto reason = FindReason(*deed, *error);
  // The other device has paid for it, or was rewarded.
  if (reason == Deed::DoneElsewhere) EventManager->QueueEvent(player::PlayerAction::UpdateCreditsAndExperience);
  if (deed->Explain && !reason.empty()) deed->Explain(reason);
}

}  // namespace vantor::backend
