#pragma once
#include "game/Backend/Mock/MockServer.h"

namespace vantor::backend::mock {

// One domain of the offline server. Its methods validate first and only then carry out the whole request.
class MockService : public Object {
 public:
  explicit MockService(MockServer* server) : server(server) {}

  virtual void AddEndpoints() = 0;
  virtual void Reset() {}         // resets this domain for a new player
  virtual void FinishTimers() {}  // carries out what has become due since the last request

 protected:
  Ref<MockServer> server;
};

}  // namespace vantor::backend::mock
