#pragma once
#include "game/Backend/IServerBackend.h"
#include "game/Backend/Mock/MockRequest.h"
#include "game/Backend/Mock/MockServer.h"

namespace vantor::backend::mock {

ENUM(ResponseType, Success, Error)

// The offline backend: the ordinary services, answered by a MockServer inside the program.
// Requests are handled in the next frame, or after a random latency.
class MockBackend : public IServerBackend {
 public:
  MockBackend();

  void Update(float dt);

  ResponseType MockResponse = ResponseType::Success;  // Error makes selected requests fail, for testing
  float Latency = 0;                                  // the longest wait for an answer, in seconds of game time

  // Runs the request later, saves its changes and delivers the response. A MockRefusal goes to onError.
  using Receiver = IServerBackend::Receiver;
  void Ask(std::function<nlohmann::json()> question, Receiver receiver, OnError onError, RequestKind kind = RequestKind::Read);
  const Ptr<MockServer>& GetServer() const { return server; }
  // Throws the stated error for an endpoint or a registry's key, if requests are to fail.
  void FailOnDemand(const std::string& asked, const MockRequest& request = MockRequest({})) const;

  Ptr<IBackendRegistry> GetPlayerRegistry(int playerId) override;
  bool IsWaiting() const override { return !waiting.empty(); }
  void AddDelayTime(const std::string& endpoint, float seconds) override {}  // batching gains nothing offline
  void ClearRequests() override { waiting.clear(); }
  std::string GetServiceApiUrl() const override { return serviceApiUrl; }
  void SetServiceApiUrl(const std::string& url) override { serviceApiUrl = url; }

 protected:
  void Send(RequestKind kind, const std::string& endpoint, FormFields fields, Receiver receiver, OnError onError, Asking asking,
            std::string kept) override;

 private:
  using Call = std::function<void()>;
  struct Waiting {
    int Number;
    double DueAt;
    std::function<Call()> Deal;  // returns the callback to run once everything is saved
  };

  void Store(bool mayHaveChanged);

  const Ptr<MockServer> server = New<MockServer>();
  double time = 0;
  double writeOutAt = 0;
  bool isUnsaved = false;  // the last attempt failed
  std::vector<Waiting> waiting;
  std::string serviceApiUrl;
};

}  // namespace vantor::backend::mock
