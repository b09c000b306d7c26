#pragma once

#include "game/Backend/Auth/IBackendAuth.h"
#include "game/Backend/Auth/IFacebookLogin.h"
#include "game/Backend/IBackend.h"
#include "game/Core/EventManager.h"
#include "game/Features/SocialNetwork/Data/ISocialNetwork.h"
#include "game/Features/SocialNetwork/Platforms/IFacebookSdk.h"
#include "game/Features/SocialNetwork/Utils/ProfilePictureLoader.h"

namespace vantor::socialnetwork {

ENUM(SocialFacebookAction, RetryLogin)

// Signs in to Facebook, reads the player's name, picture and friends there, and ties that account to the game's.
class SocialFacebook : public ISocialNetwork {
 public:
  using Callback = std::function<void()>;
  using Account = Ptr<backend::auth::FacebookRegisterResponseData>;

  static inline Ref<SocialFacebook> Instance;

  std::string PlayerName, PlayerPicture;  // empty until they are read

  // The result becomes the Instance, and serves the logins. Without a library it uses the local stand-in.
  static Ptr<SocialFacebook> Create(Ptr<core::EventManager> events, Ptr<IBackend> backend, Ptr<IFacebookSdk> sdk = nullptr);
  void Update() { pictures.Poll(); }

  void Init() override;
  bool IsLoggedIn() const override { return sdk->GetAccessToken().has_value(); }
  void Login() override;
  void Logout() override;
  void GetFriends() override { GetPlayerInfoRequest(); }
  void InviteFriend() override;

  void Login(Callback onSuccess, Callback onError);  // prompts the player
  void ConnectToFacebook();
  void LoginWithFacebookInBackend(const backend::auth::Account& account, int force, backend::OnSuccess<Account> onSuccess,
                                  backend::OnError onError);

 private:
  void Activate();
  void RefreshAccessToken();
  void TryNewLogin();
  bool OnLogin(const IFacebookSdk::Result& result);
  bool CheckForCorrectAccount();

  void GetPlayerInfoRequest();
  void OnGetPlayerInfoRequest(const IFacebookSdk::Result& result);
  void ReadPlayerInfo(const std::string& json);

  void LogInAnew();
  void Connect();
  void OnRegisterFacebookSuccess();
  void ShowChooseAccountDialog();

  Ptr<core::EventManager> events;
  Ptr<IBackend> backend;
  Ptr<IFacebookSdk> sdk;
  Ptr<backend::auth::IFacebookLogin> logins;
  ProfilePictureLoader pictures;
};

}  // namespace vantor::socialnetwork
