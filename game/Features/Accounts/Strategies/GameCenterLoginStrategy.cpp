#include "game/Features/Accounts/Strategies/GameCenterLoginStrategy.h"

namespace vantor::accounts {

void GameCenterLoginStrategy::Login(const std::string&) {
  if (signature) return OnPlayerSignatureRetrieveResult(signature);
  IGameCenter::Instance->Connect(Guarded(this, [this](bool isAuthenticated) { OnAuthFinished(isAuthenticated); }));
}

void GameCenterLoginStrategy::OnAuthFinished(bool isAuthenticated) {
  if (!isAuthenticated) return RefuseUnknownPlayer();
  IGameCenter::Instance->RequestSignature(Guarded(this, [this](const auto& result) { OnPlayerSignatureRetrieveResult(result); }));
}

void GameCenterLoginStrategy::OnPlayerSignatureRetrieveResult(const Ptr<GameCenterSigantureRetrieveResultData>& result) {
  if (!result) return RefuseUnknownPlayer();
  StartAs(result->GC_PlayerID, {{"slug", "vantor"},
                                {"PublicKeyUrl", result->Cert_URL},
                                {"player_id", result->GC_PlayerID},
                                {"Signature", result->Signature},
                                {"Salt", result->Salt},
                                {"Timestamp", result->timestamp}});
}

}  // namespace vantor::accounts
