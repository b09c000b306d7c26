#include "game/Features/Accounts/Strategies/GooglePlayLoginStrategy.h"

#include "game/Backend/ServerSettings.h"

namespace vantor::accounts {

std::string GooglePlayLoginStrategy::GetTokenScope() { return "audience:server:client_id:" + ServerSettings::Current().GoogleWebClientId; }

Ptr<GooglePlaySigantureRetrieveResultData> GooglePlayLoginStrategy::ReadSignature(const IGooglePlayGames& service) {
  const auto player = service.GetCurrentPlayer();
  if (!player) return nullptr;
  auto proof = New<GooglePlaySigantureRetrieveResultData>();
  proof->GP_PlayerID = player->Id;
  proof->Name = player->Name;
  proof->Token = service.GetLoadedAuthToken();
  return proof;
}

void GooglePlayLoginStrategy::Login(const std::string&) {
  if (signature) return StartWith(signature);
  if (IGooglePlayGames::Instance->IsConnected()) return RequestToken();
  IGooglePlayGames::Instance->Connect(Guarded(this, [this](bool isConnected) { OnConnectionResult(isConnected); }));
}

void GooglePlayLoginStrategy::OnConnectionResult(bool isConnected) { isConnected ? RequestToken() : RefuseUnknownPlayer(); }

void GooglePlayLoginStrategy::RequestToken() {
  IGooglePlayGames::Instance->LoadToken(GetTokenScope(), Guarded(this, [this] { StartWith(ReadSignature(*IGooglePlayGames::Instance)); }));
}

void GooglePlayLoginStrategy::StartWith(const Ptr<GooglePlaySigantureRetrieveResultData>& proof) {
  if (!proof) return RefuseUnknownPlayer();
  StartAs(proof->GP_PlayerID, {{"slug", "vantor"}, {"player_id", proof->GP_PlayerID}, {"Signature", proof->Token}});
}

}  // namespace vantor::accounts
