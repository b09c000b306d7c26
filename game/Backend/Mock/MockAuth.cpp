#include "game/Backend/Mock/MockAuth.h"

#include <nlohmann/json.hpp>

namespace vantor::backend::mock {

void MockAuth::Accept(OnSuccess<> onSuccess, OnError onError) {
  backend->Ask([] { return nullptr; }, [=](const nlohmann::json&) { onSuccess(); }, onError);
}

void MockAuth::Refuse(const char* code, const char* text, OnError onError) {
  backend->Ask([=]() -> nlohmann::json { throw MockRefusal(code, text); }, {}, onError);
}

void MockAuth::Play(const std::string&, const std::string&, OnSuccess<> onSuccess, OnError onError) { Accept(onSuccess, onError); }

void MockAuth::Start(const auth::Account& account, const Fields&, OnSuccess<auth::Account> onSuccess, OnError onError) {
  Accept([=] { onSuccess(account); }, onError);
}

void MockAuth::Login(const Fields&, OnSuccess<std::string> onSuccess, OnError onError) {
  Accept([=] { onSuccess(""); }, onError);
}

void MockAuth::Logout(OnSuccess<> onSuccess, OnError onError) {
  const auto ask = [this] {
    backend->FailOnDemand("user/logout");
    return nullptr;
  };
  backend->Ask(ask, [=](const nlohmann::json&) { onSuccess(); }, onError);
}

void MockAuth::LoginQsr(const std::string&, const std::string&, const std::string&, OnSuccess<Ptr<auth::QsrLoginResponseData>>,
                        OnError onError) {
  Refuse("loginError", "Login failed!", onError);
}

void MockAuth::RegisterVantor(const std::string&, const std::string&, const std::string&, const std::string&, const std::string&,
                              const std::string&, OnSuccess<>, OnError onError) {
  Refuse("registrationError", "Signup failed!", onError);
}

void MockAuth::RegisterQsr(const std::string&, const std::string&, const std::string&, const std::string&, bool,
                           OnSuccess<Ptr<auth::QsrRegisterResponseData>>, OnError onError) {
  Refuse("registrationError", "Signup failed!", onError);
}

void MockAuth::RegisterGC(const std::string&, const std::string&, const std::string&, const std::string&, int,
                          const Ptr<auth::GameCenterSigantureRetrieveResultData>&,
                          OnSuccess<Ptr<auth::GameCenterRegisterResponseData>> onSuccess, OnError onError) {
  Accept([=] { onSuccess(New<auth::GameCenterRegisterResponseData>()); }, onError);
}

void MockAuth::RegisterGP(const std::string&, const std::string&, const std::string&, const std::string&, int, const std::string&,
                          OnSuccess<Ptr<auth::GameCenterRegisterResponseData>> onSuccess, OnError onError) {
  Accept([=] { onSuccess(New<auth::GameCenterRegisterResponseData>()); }, onError);
}

void MockAuth::RegisterFacebook(const std::string&, const std::string&, const std::string&, const std::string&, const std::string&, int,
                                OnSuccess<Ptr<auth::FacebookRegisterResponseData>> onSuccess, OnError onError) {
  Accept([=] { onSuccess(New<auth::FacebookRegisterResponseData>()); }, onError);
}

}  // namespace vantor::backend::mock
