#pragma once
#include <functional>
#include <memory>
#include <vector>

#include "engine/Net/HttpCall.h"

namespace vantor::engine {

// Sends HTTP requests side by side and never waits: everything moves on, and every callback runs, inside Poll.
class HttpClient {
 public:
  using Callback = std::function<void(const HttpCall& call)>;

  HttpClient();
  ~HttpClient();

  std::shared_ptr<const HttpCall> Send(HttpRequest request, Callback onDone = {});
  // Its callback never runs.
  void Cancel(const std::shared_ptr<const HttpCall>& call);
  void Poll();

 private:
  struct Transfer;

  std::unique_ptr<void, void (*)(void*)> multi;
  std::vector<std::unique_ptr<Transfer>> transfers;
};

}  // namespace vantor::engine
