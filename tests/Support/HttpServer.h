#pragma once
#include <functional>
#include <map>
#include <mutex>
#include <optional>
#include <string>
#include <thread>
#include <vector>

#include "engine/Net/HttpCall.h"
#include "tests/Support/LoopbackSocket.h"

namespace vantor::test {

// A small HTTP server on the loopback address. It handles one request at a time, so handlers need no locks among themselves. It runs either
// on its own thread, where a slow handler makes a slow server, or manually inside Poll.
class HttpServer {
 public:
  enum class Mode { OnThread, ByHand };

  struct Request {
    std::string Method;
    std::string Path;
    engine::HttpHeaders Headers;
    engine::HttpFields Query;
    engine::HttpFields Fields;  // of a form
    std::string Body;
  };

  struct Answer {
    int Status = 200;
    std::string Body;  // compressed if the client asks for that
    engine::HttpHeaders Headers;
  };
  using Handler = std::function<Answer(const Request&)>;

  enum class Fault {
    Silence,  // takes the request and never answers
    Cut,      // hangs up without an answer
    Half,     // hangs up in the middle of the answer
    Damage,   // says that the answer is compressed, but sends noise
  };

  explicit HttpServer(Mode mode = Mode::OnThread);
  ~HttpServer();

  void Poll() {  // deals with everything that has arrived
    bytesLeft = BytesPerPoll;
    while (Serve(0)) {
    }
  }
  // The route is method and path, "POST /do/batch", or "*" for all others. Unknown routes get status 404.
  void On(const std::string& route, Handler handler);
  // Injects a fault into the next request to the route.
  void Break(const std::string& route, Fault fault);
  std::string Url(const std::string& path = "/") const;
  // For a device without a line: no connection is made meanwhile. Only for a server that is polled.
  void SetReachable(bool isReachable);
  size_t BytesPerPoll = std::string::npos;  // lower it for a slow line

 private:
  struct Exchange {
    std::string Received, Answer;
  };

  bool Serve(int patience);
  bool Continue(int connection);
  bool Respond(const Request& request, std::string& text);

  std::optional<LoopbackSocket> socket{std::in_place};
  const std::uint16_t port = socket->Port;
  size_t bytesLeft = BytesPerPoll;
  int stop;
  std::mutex mutex;
  std::map<std::string, Handler> handlers;
  std::map<std::string, Fault> faults;
  std::map<int, Exchange> exchanges;  // by connection
  std::thread thread;
};

}  // namespace vantor::test
