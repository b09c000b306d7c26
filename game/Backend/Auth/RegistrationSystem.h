#pragma once
#include "game/Backend/IBackend.h"
#include "game/Core/GameSystem.h"

namespace vantor::backend::auth {

struct QsrRegisterResponseData;
struct RegisterData;

// Makes an account on the companion platform, and gives it to who plays on this device.
class RegistrationSystem : public core::GameSystem {
 public:
  Ptr<IBackend> Backend;

  void Init(const Ptr<core::IAttributeTable>& configuration) override;
  FIELDS(RegistrationSystem, BASE(GameSystem), KEY(Backend, "Vantor.Backend"))

 private:
  void OnRegister(const Ptr<RegisterData>& data);
  void OnQsrSuccess(const Ptr<RegisterData>& data, const std::string& id, const Ptr<QsrRegisterResponseData>& account);
  void OnRegisterSuccess(const Ptr<RegisterData>& data, const Ptr<QsrRegisterResponseData>& account);
  void OnRegisterError(const Ptr<ErrorResponseData>& error);
};

}  // namespace vantor::backend::auth
