#pragma once
#include <functional>
#include <memory>
#include <vector>

#include "engine/Net/HttpCall.h"

namespace vantor::engine {

// Sends concurrent HTTP requests without blocking. All progress and all callbacks happen inside Poll.
class HttpClient {
 public:
  using Callback = std::function<void(const HttpCall& call)>;

  HttpClient();
  ~HttpClient();

  Ptr<const HttpCall> Send(HttpRequest request, Callback onDone = {});
  // Aborts the call; its callback never runs. Destroying the client cancels all pending calls.
  void Cancel(const Ptr<const HttpCall>& call);
  void Poll();

  static std::string EncodeForm(const HttpFields& fields);  // "a=1&b=2", for a form body or a query string

 private:
  struct Transfer;

  std::unique_ptr<void, void (*)(void*)> multi;
  std::vector<std::unique_ptr<Transfer>> transfers;
};

}  // namespace vantor::engine
