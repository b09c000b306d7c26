#include "game/Features/Accounts/Strategies/GameCenterLoginStrategy.h"

#include "game/Core/Logging/LogFactory.h"
#include "game/Shell/WindowUtils.h"

namespace vantor::accounts {

void GameCenterLoginStrategy::Login(const std::string&) {
  if (signature) return OnPlayerSignatureRetrieveResult(signature);
  IGameCenter::Instance->Connect(Guarded(this, [this](bool isAuthenticated) { OnAuthFinished(isAuthenticated); }));
}

void GameCenterLoginStrategy::OnAuthFinished(bool isAuthenticated) {
  if (!isAuthenticated) return WindowUtils::ShowInformationDialog("Login.GameCenter.Title", "Login.GameService.Failed");
  IGameCenter::Instance->RequestSignature(Guarded(this, [this](const auto& result) { OnPlayerSignatureRetrieveResult(result); }));
}

void GameCenterLoginStrategy::OnPlayerSignatureRetrieveResult(const Ptr<GameCenterSigantureRetrieveResultData>& result) {
  if (!result) return Logger(this).LogInfo("[GameCenterLoginStrategy.OnPlayerSignatureRetrieveResult] Failed");
  Start({{"slug", "vantor"},
         {"PublicKeyUrl", result->Cert_URL},
         {"player_id", result->GC_PlayerID},
         {"Signature", result->Signature},
         {"Salt", result->Salt},
         {"Timestamp", result->timestamp}});
}

}  // namespace vantor::accounts
