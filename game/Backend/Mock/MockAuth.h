#pragma once
#include "game/Backend/Auth/IBackendAuth.h"
#include "game/Backend/Mock/MockBackend.h"

namespace vantor::backend::mock {

// Accepts every login. Any social account is linked to the only player; the companion platform is unreachable offline.
class MockAuth : public auth::IBackendAuth {
 public:
  explicit MockAuth(MockBackend* backend) : backend(backend) {}

  void Play(const std::string& language, const std::string& uniqueGameAndUserId, OnSuccess<> onSuccess, OnError onError) override;
  void Start(const auth::Account& account, const Fields& fields, OnSuccess<auth::Account> onSuccess, OnError onError) override;
  void Login(const Fields& fields, OnSuccess<std::string> onSuccess, OnError onError) override;
  void Logout(OnSuccess<> onSuccess, OnError onError) override;

  void LoginQsr(const std::string& username, const std::string& password, const std::string& uniqueGameAndUserId,
                OnSuccess<Ptr<auth::QsrLoginResponseData>> onSuccess, OnError onError) override;
  void RegisterVantor(const std::string& username, const std::string& token, const std::string& uniqueGameAndUserId,
                      const std::string& email, const std::string& nw_id, const std::string& language, OnSuccess<> onSuccess,
                      OnError onError) override;
  void RegisterQsr(const std::string& language, const std::string& username, const std::string& password, const std::string& email,
                   bool newsletter, OnSuccess<Ptr<auth::QsrRegisterResponseData>> onSuccess, OnError onError) override;
  void RegisterGC(const std::string& language, const std::string& bundleID, const std::string& uid, const std::string& username, int force,
                  const Ptr<auth::GameCenterSigantureRetrieveResultData>& sigantureRetrieveResultData,
                  OnSuccess<Ptr<auth::GameCenterRegisterResponseData>> onSuccess, OnError onError) override;
  void RegisterGP(const std::string& language, const std::string& bundleID, const std::string& uid, const std::string& username, int force,
                  const std::string& token, OnSuccess<Ptr<auth::GameCenterRegisterResponseData>> onSuccess, OnError onError) override;
  void RegisterFacebook(const std::string& accessToken, const std::string& language, const std::string& facebookUserId,
                        const std::string& username, const std::string& uid, int force,
                        OnSuccess<Ptr<auth::FacebookRegisterResponseData>> onSuccess, OnError onError) override;

 private:
  void Accept(OnSuccess<> onSuccess, OnError onError);
  void Refuse(const char* code, const char* text, OnError onError);

  Ref<MockBackend> backend;
};

}  // namespace vantor::backend::mock
