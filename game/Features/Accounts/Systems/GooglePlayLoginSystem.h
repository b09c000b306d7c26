#pragma once
#include "game/Backend/Auth/PlatformSignatures.h"
#include "game/Features/Accounts/Systems/GameServiceLoginSystem.h"

namespace vantor::accounts {

class GooglePlayLoginSystem : public GameServiceLoginSystem {
 public:
  void Init(const Ptr<core::IAttributeTable>& configuration) override;

 protected:
  void Register(int force, OnSuccess<Ptr<GameCenterRegisterResponseData>> onSuccess, backend::OnError onError) override;
  std::string GetPlayerId() const override;
  MessageErrorCodes GetErrorCode() const override { return MessageErrorCodes::BACKEND_USER_GP_CONNECT; }
  void AskToLoad() override;

 private:
  void OnConnectToGP(const Ptr<GooglePlaySigantureRetrieveResultData>& data);

  Ptr<GooglePlaySigantureRetrieveResultData> signature;
};

}  // namespace vantor::accounts
