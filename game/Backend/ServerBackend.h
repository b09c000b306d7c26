#pragma once
#include <deque>

#include "engine/Net/HttpClient.h"
#include "game/Backend/DelayedNetworkRequestManager.h"
#include "game/Backend/IServerBackend.h"

namespace vantor::backend {

class ServerGameRegistry;
class ServerUserRegistry;

// The way to a real game server. Requests wait in one queue; one HTTP request is under way at a time, and carries up to ten of them.
class ServerBackend : public IServerBackend {
 public:
  static constexpr float NetworkTimeout = 90;  // seconds without any sign of the server
  static constexpr size_t MaxRequestPerBatch = 10;

  explicit ServerBackend(std::string serviceApiUrl);
  ~ServerBackend() override;

  void Update();       // once a frame: everything moves on, and every callback runs, in here
  void SendWaiting();  // what is held back leaves without further delay
  void Finish();       // the same at the end, where nobody waits for answers any more

  void OnAuthSuccess();  // the server knows now who plays here

  using IServerBackend::SendRequest;
  void SendRequest(const Ptr<ServerBackendWWW>& request);  // to another address, or with another authorization
  void Send(const std::string& endpoint, FormFields fields, Receiver receiver, OnError onError) override;

  void AddDelayTime(const std::string& endpoint, float seconds) override { delayedRequests.AddDelayTime(endpoint, seconds); }
  void AddDelayTime(const std::string& endpoint, float seconds, float maximumSeconds,
                    DelayedNetworkRequestManager::RequestContentBatcher batcher) {
    delayedRequests.AddDelayTime(endpoint, seconds, maximumSeconds, std::move(batcher));
  }
  Ptr<IBackendRegistry> GetPlayerRegistry(int playerId) override;

  void OnServerRetryAfter(float waitSeconds, int repeat, std::function<void(OnError)> retry, OnError onError) override;
  void ClearRequests() override;
  std::string GetServiceApiUrl() const override { return serviceApiUrl; }
  void SetServiceApiUrl(const std::string& url) override;  // for this run; LinkedServer keeps an address for later ones

 private:
  using Requests = DelayedNetworkRequestManager::Requests;
  struct Retry {
    double DueAt;
    std::function<void()> Call;
  };

  void NetworkRequest(const Ptr<ServerBackendWWW>& request);
  Requests ChooseRequests() const;
  void DoSendRequest();
  void OnAnswer(const HttpCall& call, int64_t requestTime);
  void OnSuccess(const HttpCall& call, int64_t requestTime);
  void OnFailure(const HttpCall& call);
  void Probe(size_t page, int64_t status);
  void OnTimeout();
  void RunRetries();

  std::string serviceApiUrl;
  Ptr<ServerGameRegistry> gameRegistry;
  Ptr<ServerUserRegistry> userRegistry;
  std::deque<Ptr<ServerBackendWWW>> pendingNetworkRequest;  // the first of them are those under way
  Requests sent;                                            // those under way
  Ptr<const HttpCall> call;                                 // what carries them, or looks why they failed
  int framesToCollect = 0;
  bool isFinishing = false;
  double lastNetworkWorking = 0;
  DelayedNetworkRequestManager delayedRequests;
  std::vector<Retry> retries;
  HttpClient http;
};

}  // namespace vantor::backend
