/*
 * Sends the account requests of the game to the game server and the companion platform, and passes
 * their answers to the caller's callbacks. Requests that bring or ask for an account are built as
 * LoginRequest, whose Account and Authorization fields tell the backend whether they are meant for
 * the account that plays. Logging in and logging out at the game server go through the backend's
 * Change instead. Where a callback may store new credentials, it runs before the backend is told
 * to go on, and that order has to stay.
 */
#include "game/Backend/Auth/ServerAuth.h"

#include <nlohmann/json.hpp>

#include "engine/Core/Json.h"
#include "engine/Storage/Crypto.h"
#include "game/Backend/Auth/AuthStorage.h"
#include "game/Backend/Auth/LoginRequest.h"
#include "game/Backend/Auth/PlatformSignatures.h"
#include "game/Backend/ServerBackend.h"

namespace vantor::backend::auth {

// One social network that is linked to the account, with the player's id there.
struct UserStartResponseNetworkData : Object {
  std::string SocialType;
  std::string PlayerId;
  FIELDS(UserStartResponseNetworkData, KEY(SocialType, "nw_type"), KEY(PlayerId, "nw_id"))
};

struct UserStartResponseData : Object {
  std::vector<UserStartResponseNetworkData> Networks;
  FIELDS(UserStartResponseData, KEY(Networks, "networks"))
};

// Copies the pairs into a form, in the order in which the container yields them.
static FormFields ToForm(const IBackendAuth::Fields& fields) {
  FormFields form;
  for (const auto& [name, value] : fields) form.Add(name.c_str(), value);
  return form;
}

// Sends a request without credentials, for an account whose token the answer brings.
template <class T>
static void SendUnauthorized(ServerBackend& backend, const std::string& baseUrl, const std::string& endpoint, FormFields fields,
                             OnSuccess<Ptr<T>> onSuccess, OnError onError) {
  // An empty address means that there is no companion platform. The error callback then runs
  // before this function returns, and no request is sent.
  if (baseUrl.empty()) return onError(New<ErrorResponseData>("NO_PLATFORM", "There is no companion platform."));
  const auto onData = [=](const nlohmann::json& data, int) {
    const auto account = FromJson<T>(data);
    // An answer without a token counts as malformed, so onSuccess never receives an account that
    // could not be used for further requests.
    if (account->Token.empty()) throw FormatError("the answer holds no token");
    onSuccess(account);
  };
  const auto request = New<LoginRequest>(baseUrl, endpoint, std::move(fields), onData, std::move(onError));
  // With no authorization and an empty Account, LoginRequest::IsForAnother returns true, which
  // keeps the request apart from those of the running account. It has to be set before Send.
  request->Authorization = AuthorizationType::None;
  backend.Send(request);
}

// --- The game server

ServerAuth::ServerAuth(ServerBackend* backend) : backend(backend) {}

// Asks for a session with nothing but the language and the device's id. The caller's callback runs
// before OnAuthSuccess, so what it stores is in place when the backend goes on.
void ServerAuth::Play(const std::string& language, const std::string& uniqueGameAndUserId, OnSuccess<> onSuccess, OnError onError) {
  const auto onPlaying = [=, this](const nlohmann::json&, int) {
    onSuccess();
    backend->OnAuthSuccess();
  };
  const auto request = New<LoginRequest>(backend->GetServiceApiUrl(), "user/play",
                                         FormFields{{"language", language}, {"uid", uniqueGameAndUserId}}, onPlaying, std::move(onError));
  request->Authorization = AuthorizationType::None;
  backend->Send(request);
}

// Returns the player id of the "fb" network, or an empty string if there is none or the answer
// holds no value. If several entries match, the last one wins: "fb" with 12 followed by "fb" with
// 15 gives 15.
static std::string FindFacebookId(const nlohmann::json& data) {
  std::optional<UserStartResponseData> answer;
  ReadJson(data, ValueTypeOf<decltype(answer)>(), &answer);
  std::string id;
  // The loop's reference to the Networks member keeps the temporary from value_or alive. Fetching
  // the list through a function that returns a reference would not do that.
  for (const auto& network : answer.value_or(UserStartResponseData()).Networks)
    if (network.SocialType == "fb") id = network.PlayerId;
  return id;
}

void ServerAuth::Start(const Account& account, const Fields& fields, OnSuccess<Account> onSuccess, OnError onError) {
  // Whether a session is running is noted when the request is made, not when the answer comes,
  // because the flag may change in between. If one was running, the started account is only handed
  // to the caller, and OnAuthSuccess is not called.
  const auto onStarted = [=, this, isForNextStart = bool(AuthStorage::Authenticated)](const nlohmann::json& data, int) {
    // The captured account is const inside the lambda, so the Facebook id goes into a copy. An
    // account without a Facebook link gets an empty id here, which replaces an older one.
    auto started = account;
    started.FB_PlayerID = FindFacebookId(data);
    onSuccess(started);
    if (!isForNextStart) backend->OnAuthSuccess();
  };
  const auto request = New<LoginRequest>(backend->GetServiceApiUrl(), "user/nw_start", ToForm(fields), onStarted, std::move(onError));
  // A filled Account marks the request as one for another account, even if it happens to be the
  // one that plays.
  request->Account = account.GetAuthorization();
  backend->Send(request);
}

void ServerAuth::Login(const Fields& fields, OnSuccess<std::string> onSuccess, OnError onError) {
  backend->Change<std::string>("user/login", ToForm(fields), std::move(onSuccess), std::move(onError));
}

void ServerAuth::Logout(OnSuccess<> onSuccess, OnError onError) {
  // The callback runs first and still finds the session flag and the token as they were. Both are
  // cleared only on success, so a failed logout changes nothing. Without the token, LoginSystem no
  // longer chooses the token login.
  const auto onLoggedOut = [=] {
    onSuccess();
    AuthStorage::Authenticated = false;
    AuthStorage::Token.Set("");
  };
  backend->Change("user/logout", {}, OnSuccess<>(onLoggedOut), std::move(onError));
}

// --- The companion platform

void ServerAuth::LoginQsr(const std::string& username, const std::string& password, const std::string& uniqueGameAndUserId,
                          OnSuccess<Ptr<QsrLoginResponseData>> onSuccess, OnError onError) {
  SendUnauthorized<QsrLoginResponseData>(*backend, PathQsr, "login",
                                         {{"slug", "vantor"},
                                          {"screen_name", username},
                                          {"password", password},
                                          {"vantor_uid", uniqueGameAndUserId},
                                          {"get_profile_data", "false"}},
                                         std::move(onSuccess), std::move(onError));
}

void ServerAuth::RegisterQsr(const std::string& language, const std::string& username, const std::string& password,
                             const std::string& email, bool newsletter, OnSuccess<Ptr<QsrRegisterResponseData>> onSuccess,
                             OnError onError) {
  // The form repeats the password as its own confirmation and reports the terms and the privacy
  // policy as accepted. The caller therefore has to compare the typed passwords and obtain the
  // consent before this call.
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
  // The signature is the SHA-512 digest as hex text, 128 characters long. Token t, email e, id 5
  // and name n are joined as "t:e:5:qsr:", the key and ":n". The server can only confirm it if
  // order, separators and values match, so a change to these form fields has to be made here too.
  // The key itself is not a form field.
  const auto signature = Crypto::ToHex(Crypto::Digest(Hash::Sha512, token + ":" + email + ":" + nw_id + ":qsr:" + key + ":" + username));
  const auto request = New<LoginRequest>(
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
  backend->Send(request);
}

// --- Other networks. They are only linked, unless force lets the client take over an account that is already linked

// A linked account goes on with new credentials; an account that was taken over plays from the next start on.
template <class T>
void ServerAuth::Connect(const std::string& endpoint, FormFields fields, const std::string& username, int force,
                         OnSuccess<Ptr<T>> onSuccess, OnError onError) {
  // Zero and negative values send no "force" field at all, which asks for a plain link.
  if (force > 0) fields.Add("force", force);
  fields.Add("username", username);
  // The caller's callback comes first, so that it can store the new credentials before
  // UseStoredAccount picks them up. After a takeover with force 1 that call is left out, and the
  // running game keeps its account.
  const auto onConnected = [=, this](const nlohmann::json& data, int) {
    onSuccess(FromJson<T>(data));
    if (force <= 0) backend->UseStoredAccount();
  };
  const auto request = New<LoginRequest>(backend->GetServiceApiUrl(), endpoint, std::move(fields), onConnected, std::move(onError));
  // During a session the request keeps its default authorization and counts as one of the running
  // account. Without a session it carries the stored account, and if there is none either, it goes
  // out without authorization.
  if (!AuthStorage::Authenticated) {
    request->Account = AuthStorage::GetAccount().GetAuthorization();
    if (request->Account.empty()) request->Authorization = AuthorizationType::None;
  }
  backend->Send(request);
}

// The signature is read right here, so it must not be null.
void ServerAuth::RegisterGC(const std::string& language, const std::string& bundleID, const std::string& uid, const std::string& username,
                            int force, const Ptr<GameCenterSigantureRetrieveResultData>& signature,
                            OnSuccess<Ptr<GameCenterRegisterResponseData>> onSuccess, OnError onError) {
  Connect("user/gc_connect",
          {{"bundle_id", bundleID},
           {"cert_url", signature->Cert_URL},
           {"language", language},
           {"player_id", signature->GC_PlayerID},
           {"salt", signature->Salt},
           {"signature", signature->Signature},
           {"timestamp", signature->timestamp},
           {"uid", uid}},
          username, force, std::move(onSuccess), std::move(onError));
}

// The bundle id stays unnamed because this endpoint is not sent one; the parameter keeps the call
// in line with RegisterGC.
void ServerAuth::RegisterGP(const std::string& language, const std::string&, const std::string& uid, const std::string& username, int force,
                            const std::string& token, OnSuccess<Ptr<GameCenterRegisterResponseData>> onSuccess, OnError onError) {
  Connect("user/gp_connect", {{"id_token", token}, {"language", language}, {"uid", uid}}, username, force, std::move(onSuccess),
          std::move(onError));
}

void ServerAuth::RegisterFacebook(const std::string& accessToken, const std::string& language, const std::string& facebookUserId,
                                  const std::string& username, const std::string& uid, int force,
                                  OnSuccess<Ptr<FacebookRegisterResponseData>> onSuccess, OnError onError) {
  Connect("user/fb_connect", {{"fb_access_token", accessToken}, {"fb_id", facebookUserId}, {"language", language}, {"uid", uid}}, username,
          force, std::move(onSuccess), std::move(onError));
}

}  // namespace vantor::backend::auth
