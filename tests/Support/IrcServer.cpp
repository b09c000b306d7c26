#include "tests/Support/IrcServer.h"

#include <sys/socket.h>
#include <unistd.h>

namespace vantor::test {

IrcServer::~IrcServer() { Disconnect(); }

void IrcServer::Poll() {
  const int connection = accept4(socket.Listener, nullptr, nullptr, SOCK_NONBLOCK | SOCK_CLOEXEC);
  if (connection >= 0) clients.push_back({.Connection = connection});
  for (Client& client : clients) {
    char buffer[4096];
    for (ssize_t count; (count = recv(client.Connection, buffer, sizeof buffer, 0)) > 0;) client.Incoming.append(buffer, count);
    for (std::size_t end; (end = client.Incoming.find("\r\n")) != std::string::npos;) {
      const std::string line = client.Incoming.substr(0, end);
      client.Incoming.erase(0, end + 2);
      Received.push_back(line);
      Answer(client, line);
    }
  }
}

void IrcServer::Answer(Client& client, const std::string& line) {
  std::istringstream words(line);
  std::string command, target;
  words >> command >> target;
  const std::string from = ":" + client.Nick + "!" + client.UserName + "@host ";
  if (command == "NICK") client.Nick = target;
  if (command == "USER") {
    client.UserName = target;
    client.Send(":server 001 " + client.Nick + " :Welcome");
    client.Send(":server 376 " + client.Nick + " :End of the greeting");
  }
  if (command == "JOIN") client.Channels.insert(target);
  for (Client& other : clients) {
    const bool isMember = other.Channels.contains(target);
    if (command == "JOIN" && isMember) other.Send(from + line);
    if (command == "PART" && isMember) other.Send(from + line);
    if (command == "PRIVMSG" && &other != &client && (isMember || other.Nick == target)) other.Send(from + line);
  }
  if (command == "PART") client.Channels.erase(target);
}

void IrcServer::Client::Send(const std::string& line) {
  const std::string text = line + "\r\n";
  send(Connection, text.data(), text.size(), MSG_NOSIGNAL);
}

void IrcServer::Send(const std::string& line) {
  for (Client& client : clients) client.Send(line);
}

void IrcServer::Disconnect() {
  for (Client& client : clients) close(client.Connection);
  clients.clear();
}

}  // namespace vantor::test
