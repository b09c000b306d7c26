#include "game/Features/SocialNetwork/Networks/SocialFacebook.h"

#include <nlohmann/json.hpp>

#include "engine/Storage/Device.h"
#include "game/Backend/Auth/AuthStorage.h"
#include "game/Backend/Auth/Events/AuthEvents.h"
#include "game/Backend/Friends/IBackendFriends.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Features/Accounts/Strategies/FacebookLoginStrategy.h"
#include "game/Features/Accounts/Systems/LoginSystem.h"
#include "game/Features/Accounts/Utils/AuthUtils.h"
#include "game/Features/Hourglass/Data/Wait.h"
#include "game/Features/Player/Data/PlayerConversion.h"
#include "game/Features/SocialNetwork/Data/SocialSettings.h"
#include "game/Features/SocialNetwork/Events/SocialNetworkEvents.h"
#include "game/Features/SocialNetwork/Platforms/LocalFacebookSdk.h"
#include "game/Shell/ApplicationPauseBehavior.h"
#include "game/Shell/Events/LoadingEvents.h"
#include "game/Shell/WindowUtils.h"
#include "game/UI/Contexts/InformationWindowContext.h"

namespace vantor::socialnetwork {

using accounts::AuthUtils;
using accounts::LoginSystem;
using backend::auth::AuthEvent;
using backend::auth::AuthStorage;

static constexpr const char* playerInfoQuery =
    "/me?fields=id,installed,first_name,picture.width(120).height(120),friends.limit(100).fields(first_name,id,picture)";

namespace {

// The adapter through which the login strategies use Facebook.
class FacebookLogins : public backend::auth::IFacebookLogin {
 public:
  bool IsLoggedIn() const override { return SocialFacebook::Instance->IsLoggedIn(); }
  void Login(Callback onSuccess, Callback onError) override { SocialFacebook::Instance->Login(onSuccess, onError); }
  std::string GetPlayerId() const override { return SocialFacebook::Instance->PlayerId; }
  void LoginWithFacebookInBackend(const backend::auth::Account& account, int force, backend::OnSuccess<SocialFacebook::Account> onSuccess,
                                  backend::OnError onError) override {
    SocialFacebook::Instance->LoginWithFacebookInBackend(account, force, std::move(onSuccess), std::move(onError));
  }
  void Logout() override { SocialFacebook::Instance->Logout(); }
};

}  // namespace

Ptr<SocialFacebook> SocialFacebook::Create(Ptr<core::EventManager> events, Ptr<IBackend> backend, Ptr<IFacebookSdk> sdk) {
  const auto facebook = New<SocialFacebook>();
  facebook->events = events;
  facebook->backend = std::move(backend);
  facebook->sdk = sdk ? std::move(sdk) : Ptr<IFacebookSdk>(New<LocalFacebookSdk>());
  facebook->logins = Instance ? Instance->logins : Ptr<backend::auth::IFacebookLogin>(New<FacebookLogins>());
  if (!FacebookLogins::Instance) FacebookLogins::Instance = facebook->logins;
  Instance = facebook;

  events->RegisterListener({shell::LoadingEvent::UnpauseApplication, facebook.Get(), &SocialFacebook::Activate});
  events->RegisterListener({shell::LoadingEvent::RestartApplicationAfterPause, facebook.Get(), &SocialFacebook::Activate});
  events->RegisterListener({SocialFacebookAction::RetryLogin, facebook.Get(), &SocialFacebook::TryNewLogin});
  facebook->Activate();
  return facebook;
}

void SocialFacebook::Activate() {
  const auto onReady = Guarded(this, [this] {
    sdk->ActivateApp();
    RefreshAccessToken();
  });
  sdk->IsInitialized() ? onReady() : sdk->Init(onReady);
}

void SocialFacebook::RefreshAccessToken() {
  Logger(this).LogInfo("[Facebook] Refreshing access token");
  sdk->RefreshAccessToken([](const IFacebookSdk::Result& result) {
    std::string outcome = result.Raw.empty() ? "empty response" : "refreshed";
    if (result.Cancelled) outcome = "cancelled";
    if (!result.Error.empty()) outcome = "error=" + result.Error;
    Logger<SocialFacebook>().LogInfo("[Facebook OnRefreshTokenResult] {0}", outcome);
  });
}

void SocialFacebook::Init() {
  if (!sdk->IsInitialized()) return;
  events->QueueEvent(SocialNetworkEvent::Initialized, SocialNetworkType::Facebook);
  AuthStorage::FB_PlayerID.Get().empty() ? Logout() : Login();
}

// --- Signing in and out

void SocialFacebook::Login() {
  if (!IsLoggedIn() || !CheckForCorrectAccount()) return TryNewLogin();
  if (PlayerName.empty()) GetPlayerInfoRequest();
  events->QueueEvent(SocialNetworkEvent::LoggedIn, SocialNetworkType::Facebook);
}

void SocialFacebook::TryNewLogin() {
  Login([this] { GetPlayerInfoRequest(); }, nullptr);
}

// A long stay in Facebook's own screen must not restart the game.
void SocialFacebook::Login(Callback onSuccess, Callback onError) {
  const auto pause = shell::ApplicationPauseBehavior::Instance;
  if (pause) pause->BlockRestart(this);
  const auto onResult = [=, this](const IFacebookSdk::Result& result) {
    if (pause) pause->UnblockRestart(this);
    if (const auto& next = OnLogin(result) ? onSuccess : onError) next();
  };
  sdk->LogInWithReadPermissions({"public_profile", "user_friends"}, Guarded(this, onResult));
}

bool SocialFacebook::OnLogin(const IFacebookSdk::Result& result) {
  if (!result.Error.empty()) {
    Logger(this).LogError("[Facebook] Login error {0}", result.Error);
    return false;
  }
  if (!IsLoggedIn()) {
    Logger(this).LogWarning("[Facebook] Login cancelled");
    return false;
  }
  if (!CheckForCorrectAccount()) return false;
  const auto& permissions = sdk->GetAccessToken()->Permissions;
  PlayerId = sdk->GetAccessToken()->UserId;
  Logger(this).LogDebug("[Facebook] Logged in with ID: {0} -- Granted Permissions: {1}", PlayerId,
                        List<std::string>(permissions.begin(), permissions.end()).ToText());
  events->QueueEvent(SocialNetworkEvent::LoggedIn, SocialNetworkType::Facebook);
  return true;
}

bool SocialFacebook::CheckForCorrectAccount() {
  const auto tiedId = AuthStorage::FB_PlayerID.Get();
  if (tiedId.empty() || tiedId == sdk->GetAccessToken()->UserId) return true;
  Logger(this).LogWarning("[Facebook] Login does not fit connected FB account");
  Logout();
  events->QueueEvent(AuthEvent::AccountChanged);

  const bool isNamed = AuthStorage::IsConnectedToQsr();
  WindowUtils::ShowDialog({.Title = "Error.Facebook.WrongAccount.Title",
                           .Text = isNamed ? "Error.Facebook.WrongAccount.DoesntMatchQSR.Text" : "Error.Facebook.WrongAccount.Text",
                           .Substition = player::PlayerConversion::ToGuestIfNecessary(AuthStorage::UserName.Get(), backend->PlayerId),
                           .Okay = {.Text = "OK", .Action = core::NewEvent(SocialFacebookAction::RetryLogin)},
                           .No = {.Text = "Login.Button.Cancel"},
                           .Modal = true,
                           .TransparentBackground = false});
  return false;
}

void SocialFacebook::Logout() {
  if (IsLoggedIn()) {
    sdk->LogOut();
    events->QueueEvent(SocialNetworkEvent::LoggedOut, SocialNetworkType::Facebook);
  }
  PlayerId = PlayerName = PlayerPicture = "";
}

// --- The player and their friends

void SocialFacebook::InviteFriend() {
  if (!IsLoggedIn()) return;
  sdk->AppInvite(SocialSettings::Current().AppLink, SocialSettings::Current().AppPreviewImage,
                 [](const auto&) { Logger<SocialFacebook>().LogDebug("[Facebook] Player is invited"); });
}

void SocialFacebook::GetPlayerInfoRequest() {
  if (IsLoggedIn()) sdk->Get(playerInfoQuery, Guarded(this, [this](const auto& result) { OnGetPlayerInfoRequest(result); }));
}

void SocialFacebook::OnGetPlayerInfoRequest(const IFacebookSdk::Result& result) {
  Logger(this).LogDebug("[Facebook] OnGetUserInfoRequest");
  try {
    ReadPlayerInfo(result.Raw);
    events->QueueEvent(SocialNetworkEvent::FriendsLoaded, SocialNetworkType::Facebook);
  } catch (const nlohmann::json::exception& error) {
    Logger(this).LogError("[Facebook] Error on parsing json file:\n{0}", error.what());
  }
  events->QueueEvent(AuthEvent::AccountChanged);
}

void SocialFacebook::ReadPlayerInfo(const std::string& json) {
  const auto me = nlohmann::json::parse(json);
  PlayerName = me.value("first_name", PlayerName);
  if (me.contains("picture"))
    pictures.Load(me.at("picture").at("data").at("url"), [this](const std::string& picture) {
      PlayerPicture = picture;
      events->QueueEvent(AuthEvent::AccountChanged);
    });

  Friends->clear();
  for (const auto& entry : me.at("friends").at("data")) {
    const auto data = New<FriendData>();
    data->FirstName = entry.at("first_name");
    data->Id = entry.at("id");
    data->ProfileImagePath = SocialSettings::Current().GraphApi + data->Id + "/picture?type=large";
    Logger(this).LogDebug("[Facebook] Add friendData FirstName: {0} Id: {1}", data->FirstName, data->Id);
    Friends->push_back(data);
  }
}

// --- The game's account

void SocialFacebook::ConnectToFacebook() {
  if (!AuthStorage::Authenticated) return LogInAnew();
  Login([this, untilSignedIn = New<hourglass::Wait>()] { Connect(); }, nullptr);
}

// Plays with Facebook's account instead of the present one.
void SocialFacebook::LogInAnew() {
  LoginSystem::Instance->LogInAnew(New<accounts::FacebookLoginStrategy>(true), AuthUtils::GenerateNewUniqueGameAndUserId());
}

void SocialFacebook::Connect() {
  static constexpr const char* alreadyText = "Options.Facebook.Already.Text";
  const auto explain = [this](const std::string& reason) {
    if (reason == alreadyText) return ShowChooseAccountDialog();
    Logout();  // so that he can connect again
    backend::Deed::ShowReason(reason);
  };
  LoginSystem::Instance->Do(
      {.Name = "connect Facebook",
       .ErrorCode = backend::MessageErrorCodes::BACKEND_USER_FB_CONNECT,
       .Refusals = {{"UID_DIFFER", alreadyText}},
       .Explain = Guarded(this, explain)},
      [this](const auto& onDone, const auto& onError) { LoginWithFacebookInBackend(AuthStorage::GetAccount(), 0, onDone, onError); },
      Guarded(this, [this](const Account&) { OnRegisterFacebookSuccess(); }));
}

void SocialFacebook::LoginWithFacebookInBackend(const backend::auth::Account& account, int force, backend::OnSuccess<Account> onSuccess,
                                                backend::OnError onError) {
  const auto& token = sdk->GetAccessToken().value();
  backend->Auth->RegisterFacebook(token.Text, std::string(ToLanguageCode(Device::Current().Language)), token.UserId, account.UserName,
                                  account.UniqueGameAndUserId, force, std::move(onSuccess), std::move(onError));
}

void SocialFacebook::OnRegisterFacebookSuccess() {
  AuthStorage::SetUseFBLogin(true);
  AuthStorage::FB_PlayerID.Set(PlayerId);
  const auto link = New<backend::friends::LinkPlayerAccountData>();
  link->SocialId = PlayerId;
  link->Type = backend::friends::ServerSocialNetworkType::Facebook;
  events->QueueEvent(SocialNetworkEvent::LinkPlayerAccount, link);
  GetPlayerInfoRequest();
}

void SocialFacebook::ShowChooseAccountDialog() {
  const auto stay = Guarded(this, [this] { Logout(); });
  WindowUtils::ShowDialog({.Title = "Options.Facebook.Already.Title",
                           .Text = "Options.Facebook.Already.Text",
                           .Okay = {.Text = "Options.OptionsWindow.Siren.Yes", .Callback = Guarded(this, [this] { LogInAnew(); })},
                           .No = {.Text = "Options.OptionsWindow.Siren.No", .Callback = stay},
                           .CallbackClose = stay,
                           .Modal = true});
}

}  // namespace vantor::socialnetwork
