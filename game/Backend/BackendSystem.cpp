#include "game/Backend/BackendSystem.h"

#include "game/Core/Logging/LogFactory.h"
#include "game/Features/Currency/Events/CurrencyEvents.h"
#include "game/Shell/WindowUtils.h"

namespace vantor::backend {

static Ref<IBackend> runningGamesBackend;

Ptr<IBackend> GetBackend() { return runningGamesBackend.Lock(); }

void BackendSystem::Init(const Ptr<core::IAttributeTable>& configuration) {
  GameSystem::Init(configuration);
  runningGamesBackend = Backend;
}

// --- Deeds

void Deed::ShowReason(const std::string& textKey) { WindowUtils::ShowInformationDialog("Information.Title", textKey); }

bool BackendSystem::IsUnderWay(const std::string& deedName) const {
  const auto found = underWay.find(deedName);
  return found != underWay.end() && found->second;
}

Ptr<BackendSystem::DeedUnderWay> BackendSystem::Begin(Deed deed) {
  if (IsUnderWay(deed.Name)) return nullptr;
  const auto begun = New<DeedUnderWay>(std::move(deed));
  underWay[begun->Name] = begun;
  return begun;
}

void BackendSystem::End(const Deed& deed) {
  underWay.erase(deed.Name);
  if (deed.IsPaid) EventManager->QueueEvent(currency::CurrencyAction::UpdateBalance, New<currency::UpdateBalanceData>());
}

OnError BackendSystem::WhenRefused(const Ptr<DeedUnderWay>& deed) { return Then(&BackendSystem::OnRefused, deed); }

void BackendSystem::OnRefused(const Ptr<DeedUnderWay>& deed, const Ptr<ErrorResponseData>& error) {
  if (error->IsUnreadable()) return Backend->OnServerErrorDefault(error, deed->ErrorCode);
  End(*deed);
  if (deed->Undo) deed->Undo();
  const auto& code = error->Errors.empty() ? "" : error->Errors.front().Code;
  const auto known = deed->Refusals.find(code);
  if (known != deed->Refusals.end()) {
    if (!known->second.empty()) deed->Explain(known->second);
    return;
  }
  Logger(this).LogWarning("Server | The server refused to {0}: {1}", deed->Name, error->ToText());
  const bool isBusy = error->HasCode(ResponseError::Codes::Throttled);
  deed->Explain(isBusy ? "Error.ServerBusy" : "Error.Refused " + std::to_string(static_cast<int>(deed->ErrorCode)));
}

}  // namespace vantor::backend
