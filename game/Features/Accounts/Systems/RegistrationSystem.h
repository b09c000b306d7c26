#pragma once
#include "game/Backend/Auth/Events/AuthEvents.h"
#include "game/Backend/Auth/IBackendAuth.h"
#include "game/Backend/BackendSystem.h"

namespace vantor::accounts {

using namespace backend;
using namespace backend::auth;

// Creates an account on the companion platform and links it to this device's player.
class RegistrationSystem : public BackendSystem {
 public:
  void Init(const Ptr<core::IAttributeTable>& configuration) override;
  FIELDS(RegistrationSystem, BASE(BackendSystem))

 private:
  void OnRegister(const Ptr<RegisterData>& data);
  void OnQsrError(const Ptr<RegisterData>& data, const Ptr<ErrorResponseData>& error);
  void EnterGame(const Ptr<RegisterData>& data, const std::string& screenName, const std::string& token, int id);
  void OnEnterGameError(const Ptr<RegisterData>& data, const Ptr<ErrorResponseData>& error);
  void OnRegisterSuccess(const Account& account);
  void OnRegisterError(const Ptr<ErrorResponseData>& error);

  Ptr<hourglass::Wait> wait;
};

}  // namespace vantor::accounts
