#include "game/Features/Accounts/Systems/GameCenterLoginSystem.h"

#include "engine/Storage/Device.h"
#include "game/Backend/Auth/AuthStorage.h"
#include "game/Backend/Auth/Events/AuthEvents.h"
#include "game/Backend/ServerSettings.h"
#include "game/Shell/WindowUtils.h"

namespace vantor::accounts {

void GameCenterLoginSystem::Init(const Ptr<core::IAttributeTable>& configuration) {
  GameServiceLoginSystem::Init(configuration);
  Listen(AuthAction::ConnectToGC, &GameCenterLoginSystem::OnConnectToGC);
  Listen(AuthAction::GameCenterLoadAccount, &GameCenterLoginSystem::Load);
}

void GameCenterLoginSystem::OnConnectToGC(const Ptr<GameCenterSigantureRetrieveResultData>& data) {
  sigantureRetrieveResultData = data;
  Link();
}

void GameCenterLoginSystem::Register(int force, OnSuccess<Ptr<GameCenterRegisterResponseData>> onSuccess, backend::OnError onError) {
  Backend->Auth->RegisterGC(std::string(ToLanguageCode(Device::Current().Language)), ServerSettings::Current().BundleId,
                            AuthStorage::UniqueGameAndUserId.Get(), AuthStorage::UserName.Get(), force, sigantureRetrieveResultData,
                            std::move(onSuccess), std::move(onError));
}

std::string GameCenterLoginSystem::GetPlayerId() const { return sigantureRetrieveResultData->GC_PlayerID; }

void GameCenterLoginSystem::AskToLoad() {
  WindowUtils::ShowInformationDialog("Options.Gamecenter.Already.Title", "Options.Gamecenter.Already.Text",
                                     core::NewEvent(AuthAction::GameCenterLoadAccount));
}

}  // namespace vantor::accounts
