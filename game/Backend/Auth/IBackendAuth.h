#pragma once
#include "game/Backend/Auth/Account.h"
#include "game/Backend/Callbacks.h"

namespace vantor::backend::auth {

struct GameCenterSigantureRetrieveResultData;

// An account of the companion platform.
struct QsrLoginResponseData : Object {
  int Id = 0;
  std::string ScreenName;
  std::string Email;
  std::string Signature;
  std::string Token;
  bool FirstLogin = false;
  FIELDS(QsrLoginResponseData, Id, KEY(ScreenName, "screen_name"), KEY(Email, "e_mail"), Signature, Token, KEY(FirstLogin, "first_login"))
};

struct QsrRegisterResponseData : Object {
  int Id = 0;
  std::string Token;
  std::string Language;
  std::string ScreenName;
  FIELDS(QsrRegisterResponseData, Id, Token, Language, KEY(ScreenName, "screen_Name"))
};

// "reg": the network's id belongs to an account that the client takes over; otherwise both were only linked.
struct FacebookRegisterResponseData : Object {
  std::string Type;
  std::string ScreenName;
  std::string AccessToken;
  bool IsAccount() const { return Type == "reg"; }
  FIELDS(FacebookRegisterResponseData, KEY(Type, "type"), KEY(ScreenName, "screen_name"), KEY(AccessToken, "access_token"))
};

struct GameCenterRegisterResponseData : FacebookRegisterResponseData {};

// The accounts' requests. A login stores nothing: whoever asks for it adopts the account once the game server has agreed.
class IBackendAuth : public Object {
 public:
  using Fields = std::vector<std::pair<std::string, std::string>>;

  virtual void LoginQsr(const std::string& username, const std::string& password, const std::string& uniqueGameAndUserId,
                        OnSuccess<Ptr<QsrLoginResponseData>> onSuccess, OnError onError) = 0;
  virtual void Logout(OnSuccess<> onSuccess, OnError onError) = 0;
  virtual void Play(const std::string& language, const std::string& uniqueGameAndUserId, OnSuccess<> onSuccess, OnError onError) = 0;
  virtual void RegisterVantor(const std::string& username, const std::string& token, const std::string& uniqueGameAndUserId,
                              const std::string& email, const std::string& nw_id, const std::string& language, OnSuccess<> onSuccess,
                              OnError onError) = 0;
  virtual void RegisterQsr(const std::string& language, const std::string& username, const std::string& password, const std::string& email,
                           bool newsletter, OnSuccess<Ptr<QsrRegisterResponseData>> onSuccess, OnError onError) = 0;
  virtual void RegisterGC(const std::string& language, const std::string& bundleID, const std::string& uid, const std::string& username,
                          int force, const Ptr<GameCenterSigantureRetrieveResultData>& sigantureRetrieveResultData,
                          OnSuccess<Ptr<GameCenterRegisterResponseData>> onSuccess, OnError onError) = 0;
  virtual void RegisterGP(const std::string& language, const std::string& bundleID, const std::string& uid, const std::string& username,
                          int force, const std::string& token, OnSuccess<Ptr<GameCenterRegisterResponseData>> onSuccess,
                          OnError onError) = 0;
  virtual void RegisterFacebook(const std::string& accessToken, const std::string& language, const std::string& facebookUserId,
                                const std::string& username, const std::string& uid, int force,
                                OnSuccess<Ptr<FacebookRegisterResponseData>> onSuccess, OnError onError) = 0;
  // Asks the game server to let this account play. The answer is the account with what the server knows of it.
  virtual void Start(const Account& account, const Fields& fields, OnSuccess<Account> onSuccess, OnError onError) = 0;
  virtual void Login(const Fields& fields, OnSuccess<std::string> onSuccess, OnError onError) = 0;
};

}  // namespace vantor::backend::auth
