#pragma once
#include <list>
#include <set>
#include <string>
#include <vector>

#include "tests/Support/LoopbackSocket.h"

namespace vantor::test {

// A small IRC server on the loopback address, driven by Poll: it welcomes everybody and passes channel and private messages on.
class IrcServer {
 public:
  ~IrcServer();

  void Poll();
  // Sends a line from the server to all clients.
  void Send(const std::string& line);
  void Disconnect();
  std::uint16_t Port() const { return socket.Port; }

  std::vector<std::string> Received;  // every line, in order

 private:
  struct Client {
    int Connection;
    std::string Nick;
    std::string UserName;
    std::string Incoming;
    std::set<std::string> Channels;

    void Send(const std::string& line);
  };

  void Answer(Client& client, const std::string& line);

  LoopbackSocket socket;
  std::list<Client> clients;
};

}  // namespace vantor::test
