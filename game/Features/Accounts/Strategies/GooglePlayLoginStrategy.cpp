#include "game/Features/Accounts/Strategies/GooglePlayLoginStrategy.h"

#include "game/Backend/Auth/AuthStorage.h"
#include "game/Backend/Auth/Events/AuthEvents.h"
#include "game/Backend/ServerSettings.h"
#include "game/Core/LocalizationFormatter.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Shell/SceneManager.h"
#include "game/Shell/WindowUtils.h"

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

void GooglePlayLoginStrategy::OnConnectionResult(bool isConnected) {
  const auto player = IGooglePlayGames::Instance->GetCurrentPlayer();
  if (!isConnected || !player)
    return WindowUtils::ShowErrorDialog(
        "Login.GooglePlay.Title", "Login.GameService.Failed", [](const Value&) { OnStartFailure(""); }, false);

  WindowUtils::ShowInformationDialog("Login.GooglePlay.Authored",
                                     core::LocalizationFormatter::Unchanged("ID: " + player->Id + "\nAlias: " + player->Name));
  RequestToken();
}

void GooglePlayLoginStrategy::RequestToken() {
  IGooglePlayGames::Instance->LoadToken(GetTokenScope(), Guarded(this, [this] { StartWith(ReadSignature(*IGooglePlayGames::Instance)); }));
}

void GooglePlayLoginStrategy::StartWith(const Ptr<GooglePlaySigantureRetrieveResultData>& proof) {
  if (!proof) return Logger(this).LogInfo("[GooglePlayLoginStrategy.OnPlayerSignatureRetrieveResult] Failed");
  const auto onStarted = [this] {
    AuthStorage::Authenticated = true;
    EventManager->QueueEvent(AuthEvent::Authenticated);
  };
  Backend->Auth->Start({{"slug", "vantor"}, {"player_id", proof->GP_PlayerID}, {"Signature", proof->Token}}, Guarded(this, onStarted),
                       [](const auto& error) { OnStartFailure(error->ToText()); });
}

void GooglePlayLoginStrategy::OnStartFailure(const std::string& error) {
  Logger<GooglePlayLoginStrategy>().LogWarning("[GooglePlayLoginStrategy.OnStartFailure] {0}", error);
  AuthStorage::GC_PlayerID.Set("");
  shell::SceneManager::Instance->RestartGame();
}

}  // namespace vantor::accounts
