/*
 * Carries out the account interface with requests that are sent through a ServerBackend. Results
 * arrive through the callbacks, while the session flag and the stored token live in AuthStorage
 * and not in this class.
 */
#pragma once
#include "game/Backend/Auth/IBackendAuth.h"
#include "game/Backend/Data/FormFields.h"
#include "game/Backend/ServerSettings.h"

namespace vantor::backend {
// A declaration is enough here, as the header only names the type; the source file includes the
// full class.
class ServerBackend;
}

namespace vantor::backend::auth {

// Accounts at the game server, and at the companion platform where there is one.
class ServerAuth : public IBackendAuth {
 public:
  explicit ServerAuth(ServerBackend* backend);

  // The base address for LoginQsr and RegisterQsr, read from the settings when the object is made.
  // If it is empty, both report NO_PLATFORM through onError.
  std::string PathQsr = ServerSettings::Current().CompanionPlatform;

  void LoginQsr(const std::string& username, const std::string& password, const std::string& uniqueGameAndUserId,
                OnSuccess<Ptr<QsrLoginResponseData>> onSuccess, OnError onError) override;
  void Logout(OnSuccess<> onSuccess, OnError onError) override;
  void Play(const std::string& language, const std::string& uniqueGameAndUserId, OnSuccess<> onSuccess, OnError onError) override;
  void RegisterVantor(const std::string& username, const std::string& token, const std::string& uniqueGameAndUserId,
                      const std::string& email, const std::string& nw_id, const std::string& language, OnSuccess<> onSuccess,
                      OnError onError) override;
  void RegisterQsr(const std::string& language, const std::string& username, const std::string& password, const std::string& email,
                   bool newsletter, OnSuccess<Ptr<QsrRegisterResponseData>> onSuccess, OnError onError) override;
  void RegisterGC(const std::string& language, const std::string& bundleID, const std::string& uid, const std::string& username, int force,
                  const Ptr<GameCenterSigantureRetrieveResultData>& signature, OnSuccess<Ptr<GameCenterRegisterResponseData>> onSuccess,
                  OnError onError) override;
  void RegisterGP(const std::string& language, const std::string& bundleID, const std::string& uid, const std::string& username, int force,
                  const std::string& token, OnSuccess<Ptr<GameCenterRegisterResponseData>> onSuccess, OnError onError) override;
  void RegisterFacebook(const std::string& accessToken, const std::string& language, const std::string& facebookUserId,
                        const std::string& username, const std::string& uid, int force,
                        OnSuccess<Ptr<FacebookRegisterResponseData>> onSuccess, OnError onError) override;
  // Hands back a copy of the account with the Facebook id from the server's answer filled in.
  void Start(const Account& account, const Fields& fields, OnSuccess<Account> onSuccess, OnError onError) override;
  void Login(const Fields& fields, OnSuccess<std::string> onSuccess, OnError onError) override;

 private:
  // The shared path of the three network registrations; T is the type their answer is read into.
  // The body is in the source file, so it can only be instantiated there.
  template <class T>
  void Connect(const std::string& endpoint, FormFields fields, const std::string& username, int force, OnSuccess<Ptr<T>> onSuccess,
               OnError onError);

  Ref<ServerBackend> backend;
};

}  // namespace vantor::backend::auth
