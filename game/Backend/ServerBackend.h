#pragma once
#include "engine/Net/HttpClient.h"
#include "game/Backend/Auth/Account.h"
#include "game/Backend/DelayedNetworkRequestManager.h"
#include "game/Backend/IServerBackend.h"
#include "game/Backend/WwwErrorType.h"

namespace vantor::backend {

class ServerGameRegistry;
class ServerUserRegistry;

// The backend for a real game server. Requests wait in one queue, in the order in which they were made; one HTTP request is under way at a
// time, and carries up to ten of them.
class ServerBackend : public IServerBackend {
 public:
  static inline float SecondsToFinish = 2;  // the longest that quitting waits for the last requests

  explicit ServerBackend(std::string serviceApiUrl);
  ~ServerBackend() override;

  void Update();                // call once per frame; all progress and all callbacks happen in here
  void SendWaiting();           // sends delayed requests immediately
  void OnPause(bool isPaused);  // the application went to the background or came back
  void Finish();                // the same at shutdown
  bool IsFinishing() const { return isFinishing; }

  void OnAuthSuccess();  // called once the server has authenticated the player
  // The running game writes with the account that it began with, even if another one has logged in for the next start.
  void UseStoredAccount();
  void ForgetAccount() { account = {}; }  // a login follows

  void Send(const Ptr<ServerBackendWWW>& request);  // for requests with their own address or authorization
  void Send(RequestKind kind, const std::string& endpoint, FormFields fields, Receiver receiver, OnError onError,
            Asking asking = Asking::Openly, std::string kept = {}) override;
  void OnServerErrorDefault(const Ptr<ErrorResponseData>& error, MessageErrorCodes code) override;

  void AddDelayTime(const std::string& endpoint, float seconds) override { delayedRequests.AddDelayTime(endpoint, seconds); }
  void AddDelayTime(const std::string& endpoint, float seconds, float maximumSeconds,
                    DelayedNetworkRequestManager::RequestContentBatcher batcher) {
    delayedRequests.AddDelayTime(endpoint, seconds, maximumSeconds, std::move(batcher));
  }
  Ptr<IBackendRegistry> GetPlayerRegistry(int playerId) override;
  bool IsWaiting() const override;
  bool HurryKeptRequests() override;
  bool IsLineAway() const override { return isLineAway; }

  void ClearRequests() override;  // except for those that store a value
  void KeepStatesForNextRun() override { keepsStates = true; }
  std::string GetServiceApiUrl() const override { return serviceApiUrl; }
  void SetServiceApiUrl(const std::string& url) override;  // for this run; LinkedServer keeps an address for later ones

 private:
  using Requests = ServerBackendWWW::List;

  void DoSendRequest();
  void OnAnswer(const HttpCall& call, int64_t requestTime);
  void OnSuccess(const HttpCall& call, int64_t requestTime);
  void OnFailure(const HttpCall& call);
  void RefuseLogin(int64_t status);
  void EndGame(WwwErrorType type, int64_t status);
  void Probe(size_t page);
  float GetPatience() const;
  void OnTimeout();
  void Enqueue(const Ptr<ServerBackendWWW>& request);
  void Postpone(const Ptr<ServerBackendWWW>& request);
  void Refuse(const Ptr<ServerBackendWWW>& request, Ptr<ErrorResponseData> error);
  void AskAgain(const Ptr<ServerBackendWWW>& request, const ErrorResponseData& error);
  void TakeOver(const Ptr<ServerBackendWWW>& newest);
  void HurryAll();
  void GoOnWithLastRun();
  bool Recover(const Loss& loss);
  Requests TakeSent();

  std::string serviceApiUrl;
  auth::Account account;  // the running game's
  Ptr<ServerGameRegistry> gameRegistry;
  Ptr<ServerUserRegistry> userRegistry;
  Requests pendingNetworkRequest;  // all that have no answer yet
  Requests sent;                   // those in flight
  Ptr<const HttpCall> call;        // the HTTP call that carries them, or the probe after a failure
  int framesToCollect = 0;
  bool isFinishing = false;
  bool keepsStates = false;
  bool isLineAway = false;
  bool isInBackground = false;
  double lastNetworkWorking = 0;
  size_t received = 0;  // bytes of the answer that is arriving
  DelayedNetworkRequestManager delayedRequests;
  HttpClient http;
};

}  // namespace vantor::backend
