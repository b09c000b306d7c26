#include "game/Features/Accounts/Systems/GooglePlayLoginSystem.h"

#include "engine/Storage/Device.h"
#include "game/Backend/Auth/AuthStorage.h"
#include "game/Backend/Auth/Events/AuthEvents.h"
#include "game/Backend/ServerSettings.h"
#include "game/Shell/WindowUtils.h"

namespace vantor::accounts {

void GooglePlayLoginSystem::Init(const Ptr<core::IAttributeTable>& configuration) {
  GameServiceLoginSystem::Init(configuration);
  Listen(AuthAction::ConnectToGP, &GooglePlayLoginSystem::OnConnectToGP);
  Listen(AuthAction::GooglePlayLoadAccount, &GooglePlayLoginSystem::Load);
}

void GooglePlayLoginSystem::OnConnectToGP(const Ptr<GooglePlaySigantureRetrieveResultData>& data) {
  signature = data;
  Link();
}

void GooglePlayLoginSystem::Register(int force, OnSuccess<Ptr<GameCenterRegisterResponseData>> onSuccess, backend::OnError onError) {
  const auto onRegistered = [=](const Ptr<GameCenterRegisterResponseData>& account) {
    AuthStorage::SetUseGC(true);
    onSuccess(account);
  };
  Backend->Auth->RegisterGP(std::string(ToLanguageCode(Device::Current().Language)), ServerSettings::Current().BundleId,
                            AuthStorage::UniqueGameAndUserId.Get(), AuthStorage::UserName.Get(), force, signature->Token, onRegistered,
                            std::move(onError));
}

std::string GooglePlayLoginSystem::GetPlayerId() const { return signature->GP_PlayerID; }

void GooglePlayLoginSystem::AskToLoad() {
  WindowUtils::ShowInformationDialog("Options.GameCenter.Already.Title", "Options.GameCenter.Already.Text",
                                     core::NewEvent(AuthAction::GooglePlayLoadAccount));
}

}  // namespace vantor::accounts
