#pragma once
#include "game/Backend/Mock/MockServer.h"

namespace vantor::backend::mock {

// One domain of the offline server. Its methods ask all rules first and then carry out the whole request.
class MockService : public Object {
 public:
  explicit MockService(MockServer* server) : server(server) {}

  virtual void AddEndpoints() = 0;
  virtual void Reset() {}         // gives the player what a new one has
  virtual void FinishTimers() {}  // carries out what has become due since the last request

 protected:
  Ref<MockServer> server;
};

}  // namespace vantor::backend::mock
