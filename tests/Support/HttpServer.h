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

namespace vantor::tests {

// A small HTTP server on the loopback address. It answers one request at a time on a thread of its own,
// so handlers need no locks among themselves; a handler that takes its time makes a slow server.
class HttpServer {
 public:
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
    std::string Body;  // goes out compressed to whoever asks for it
    engine::HttpHeaders Headers;
  };
  using Handler = std::function<Answer(const Request&)>;

  enum class Fault {
    Silence,  // takes the request and never answers
    Cut,      // hangs up without an answer
    Half,     // hangs up in the middle of the answer
    Damage,   // says that the answer is compressed, but sends noise
  };

  HttpServer();
  ~HttpServer();

  // The route is method and path: "POST /do/batch". Unknown routes get status 404.
  void On(const std::string& route, Handler handler);
  // What the next request to the route meets.
  void Break(const std::string& route, Fault fault);
  std::string Url(const std::string& path = "/") const;

 private:
  void Run();
  void Serve(int connection);
  std::optional<Request> Read(int connection);
  void Write(int connection, const std::string& text);
  bool Wait(int socket, short events);

  LoopbackSocket socket;
  int stop;
  std::mutex mutex;
  std::map<std::string, Handler> handlers;
  std::map<std::string, Fault> faults;
  std::vector<int> silent;
  std::thread thread;
};

}  // namespace vantor::tests
