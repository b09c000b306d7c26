#include "game/Backend/Auth/ServerAuth.h"

#include <nlohmann/json.hpp>

#include "engine/Core/Json.h"
#include "engine/Storage/Crypto.h"
#include "game/Backend/Auth/AuthStorage.h"
#include "game/Backend/Auth/PlatformSignatures.h"
#include "game/Backend/ServerBackend.h"

namespace vantor::backend::auth {

struct UserStartResponseNetworkData : Object {
  std::string SocialType;
  std::string PlayerId;
  FIELDS(UserStartResponseNetworkData, KEY(SocialType, "nw_type"), KEY(PlayerId, "nw_id"))
};

struct UserStartResponseData : Object {
  std::vector<UserStartResponseNetworkData> Networks;
  FIELDS(UserStartResponseData, KEY(Networks, "networks"))
};

static FormFields ToForm(const IBackendAuth::Fields& fields) {
  FormFields form;
  for (const auto& [name, value] : fields) form.Add(name.c_str(), value);
  return form;
}

// Sends a request without credentials, for an account whose token the answer brings.
template <class T>
static void SendUnauthorized(ServerBackend& backend, const std::string& baseUrl, const std::string& endpoint, FormFields fields,
                             OnSuccess<Ptr<T>> onSuccess, OnError onError) {
  if (baseUrl.empty()) return onError(New<ErrorResponseData>("NO_PLATFORM", "There is no companion platform."));
  const auto onData = [=](const nlohmann::json& data, int) {
    const auto account = FromJson<T>(data);
    if (account->Token.empty()) throw FormatError("the answer holds no token");
    onSuccess(account);
  };
  const auto request = New<ServerBackendWWW>(baseUrl, endpoint, std::move(fields), onData, std::move(onError));
  request->Authorization = AuthorizationType::None;
  backend.SendRequest(request);
}

// --- The game server

ServerAuth::ServerAuth(ServerBackend* backend) : backend(backend) {}

void ServerAuth::Play(const std::string& language, const std::string& uniqueGameAndUserId, OnSuccess<> onSuccess, OnError onError) {
  backend->ForgetAccount();
  const auto onPlaying = [=, this] {
    onSuccess();
    backend->OnAuthSuccess();
  };
  backend->SendRequest("user/play", {{"language", language}, {"uid", uniqueGameAndUserId}}, OnSuccess<>(onPlaying), std::move(onError));
}

void ServerAuth::Start(const Fields& fields, OnSuccess<> onSuccess, OnError onError) {
  backend->ForgetAccount();
  backend->SendRequest<std::optional<UserStartResponseData>>(
      "user/nw_start", ToForm(fields),
      [=, this](const std::optional<UserStartResponseData>& answer) {
        std::string facebookId;
        for (const auto& network : answer.value_or(UserStartResponseData()).Networks)
          if (network.SocialType == "fb") facebookId = network.PlayerId;
        AuthStorage::FB_PlayerID.Set(facebookId);
        onSuccess();
        backend->OnAuthSuccess();
      },
      std::move(onError));
}

void ServerAuth::Login(const Fields& fields, OnSuccess<std::string> onSuccess, OnError onError) {
  backend->SendRequest<std::string>("user/login", ToForm(fields), std::move(onSuccess), std::move(onError));
}

void ServerAuth::Logout(OnSuccess<> onSuccess, OnError onError) {
  const auto onLoggedOut = [=] {
    onSuccess();
    AuthStorage::Authenticated = false;
    AuthStorage::Token.Set("");
  };
  backend->SendRequest("user/logout", {}, OnSuccess<>(onLoggedOut), std::move(onError));
}

// --- The companion platform

void ServerAuth::LoginQsr(const std::string& username, const std::string& password, const std::string& uniqueGameAndUserId,
                          OnSuccess<Ptr<QsrLoginResponseData>> onSuccess, OnError onError) {
  const auto onLoggedIn = [=](const Ptr<QsrLoginResponseData>& account) {
    AuthStorage::Token.Set(account->Token);
    AuthStorage::UserName.Set(account->ScreenName);
    AuthStorage::Password.Set(password);
    AuthStorage::Id = account->Id;
    AuthStorage::Authenticated = true;
    onSuccess(account);
  };
  SendUnauthorized<QsrLoginResponseData>(*backend, PathQsr, "login",
                                         {{"slug", "vantor"},
                                          {"screen_name", username},
                                          {"password", password},
                                          {"vantor_uid", uniqueGameAndUserId},
                                          {"get_profile_data", "false"}},
                                         onLoggedIn, std::move(onError));
}

void ServerAuth::RegisterQsr(const std::string& language, const std::string& username, const std::string& password,
                             const std::string& email, bool newsletter, OnSuccess<Ptr<QsrRegisterResponseData>> onSuccess,
                             OnError onError) {
  SendUnauthorized<QsrRegisterResponseData>(*backend, PathQsr, "register",
                                            {{"slug", "vantor"},
                                             {"screen_name", username},
                                             {"password", password},
                                             {"password_confirmation", password},
                                             {"e_mail", email},
                                             {"language", language},
                                             {"receive_newsletter", newsletter ? "true" : "false"},
                                             {"agb_accept", "true"},
                                             {"privacy_accept", "true"}},
                                            std::move(onSuccess), std::move(onError));
}

void ServerAuth::RegisterVantor(const std::string& username, const std::string& token, const std::string& uniqueGameAndUserId,
                                const std::string& email, const std::string& nw_id, const std::string& language, OnSuccess<> onSuccess,
                                OnError onError) {
  const auto& key = ServerSettings::Current().RegistrationKey;
  const auto signature = Crypto::ToHex(Crypto::Digest(Hash::Sha512, token + ":" + email + ":" + nw_id + ":qsr:" + key + ":" + username));
  const auto request = New<ServerBackendWWW>(
      backend->GetServiceApiUrl(), "user/reg_uid",
      FormFields{{"access_token", token},
                 {"email", email},
                 {"language", language},
                 {"username", username},
                 {"signature", signature},
                 {"uid", uniqueGameAndUserId},
                 {"nw_id", nw_id},
                 {"nw_type", "qsr"}},
      [=](const nlohmann::json&, int) { onSuccess(); }, std::move(onError));
  request->Authorization = AuthorizationType::None;
  backend->SendRequest(request);
}

// --- Other networks. They are only linked, unless force lets the client take over an account that is already linked

// A linked account goes on with new credentials; an account that was taken over plays from the next start on.
template <class Account>
static OnSuccess<Ptr<Account>> Adopting(const Ref<ServerBackend>& backend, int force, OnSuccess<Ptr<Account>> onSuccess) {
  return [=](const Ptr<Account>& account) {
    onSuccess(account);
    if (force <= 0 && backend) backend->UseStoredAccount();
  };
}

void ServerAuth::RegisterGC(const std::string& language, const std::string& bundleID, const std::string& uid, const std::string& username,
                            int force, const Ptr<GameCenterSigantureRetrieveResultData>& signature,
                            OnSuccess<Ptr<GameCenterRegisterResponseData>> onSuccess, OnError onError) {
  FormFields fields{{"bundle_id", bundleID},
                    {"cert_url", signature->Cert_URL},
                    {"language", language},
                    {"player_id", signature->GC_PlayerID},
                    {"salt", signature->Salt},
                    {"signature", signature->Signature},
                    {"timestamp", signature->timestamp},
                    {"uid", uid}};
  if (force > 0) fields.Add("force", force);
  fields.Add("username", username);
  backend->SendRequest<Ptr<GameCenterRegisterResponseData>>("user/gc_connect", fields, Adopting(backend, force, std::move(onSuccess)),
                                                            std::move(onError));
}

void ServerAuth::RegisterGP(const std::string& language, const std::string&, const std::string& uid, const std::string& username, int force,
                            const std::string& token, OnSuccess<Ptr<GameCenterRegisterResponseData>> onSuccess, OnError onError) {
  FormFields fields{{"id_token", token}, {"language", language}, {"uid", uid}};
  if (force > 0) fields.Add("force", force);
  fields.Add("username", username);
  backend->SendRequest<Ptr<GameCenterRegisterResponseData>>("user/gp_connect", fields, Adopting(backend, force, std::move(onSuccess)),
                                                            std::move(onError));
}

void ServerAuth::RegisterFacebook(const std::string& accessToken, const std::string& language, const std::string& facebookUserId,
                                  const std::string& username, const std::string& uid, int force,
                                  OnSuccess<Ptr<FacebookRegisterResponseData>> onSuccess, OnError onError) {
  FormFields fields{{"fb_access_token", accessToken}, {"fb_id", facebookUserId}, {"language", language}, {"uid", uid}};
  if (force > 0) fields.Add("force", force);
  fields.Add("username", username);
  backend->SendRequest<Ptr<FacebookRegisterResponseData>>("user/fb_connect", fields, Adopting(backend, force, std::move(onSuccess)),
                                                          std::move(onError));
}

}  // namespace vantor::backend::auth
