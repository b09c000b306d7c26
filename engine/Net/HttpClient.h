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

  Ptr<const HttpCall> Send(HttpRequest request, Callback onDone = {});
  // Ends the call at once; its callback never runs. The client's own end does this to all that are still under way.
  void Cancel(const Ptr<const HttpCall>& call);
  void Poll();

  static std::string EncodeForm(const HttpFields& fields);  // "a=1&b=2", also behind the "?" of an address

 private:
  struct Transfer;

  std::unique_ptr<void, void (*)(void*)> multi;
  std::vector<std::unique_ptr<Transfer>> transfers;
};

}  // namespace vantor::engine
