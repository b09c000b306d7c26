#pragma once
#include "game/Backend/BackendSystem.h"

namespace vantor::backend::auth {

struct QsrRegisterResponseData;
struct RegisterData;

// Makes an account on the companion platform, and gives it to who plays on this device.
class RegistrationSystem : public BackendSystem {
 public:
  void Init(const Ptr<core::IAttributeTable>& configuration) override;
  FIELDS(RegistrationSystem, BASE(BackendSystem))

 private:
  void OnRegister(const Ptr<RegisterData>& data);
  void OnQsrSuccess(const Ptr<RegisterData>& data, const std::string& id, const Ptr<QsrRegisterResponseData>& account);
  void OnRegisterSuccess(const Ptr<RegisterData>& data, const Ptr<QsrRegisterResponseData>& account);
  void OnRegisterError(const Ptr<ErrorResponseData>& error);
};

}  // namespace vantor::backend::auth
