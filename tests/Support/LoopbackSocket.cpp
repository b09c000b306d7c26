#include "tests/Support/LoopbackSocket.h"

#include <arpa/inet.h>
#include <sys/socket.h>
#include <unistd.h>

#include <system_error>

namespace vantor::test {

LoopbackSocket::LoopbackSocket(std::uint16_t port) : Listener(socket(AF_INET, SOCK_STREAM | SOCK_NONBLOCK | SOCK_CLOEXEC, 0)) {
  sockaddr_in address{};
  address.sin_family = AF_INET;
  address.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
  address.sin_port = htons(port);
  socklen_t size = sizeof address;
  const int isReused = 1;  // although the system still remembers former connections
  setsockopt(Listener, SOL_SOCKET, SO_REUSEADDR, &isReused, sizeof isReused);
  auto* place = reinterpret_cast<sockaddr*>(&address);
  if (bind(Listener, place, size) != 0 || listen(Listener, 16) != 0 || getsockname(Listener, place, &size) != 0) {
    throw std::system_error(errno, std::generic_category(), "Cannot listen on the loopback address");
  }
  Port = ntohs(address.sin_port);
}

void LoopbackSocket::Fill() const {
  sockaddr_in address{};
  socklen_t size = sizeof address;
  auto* place = reinterpret_cast<sockaddr*>(&address);
  getsockname(Listener, place, &size);
  listen(Listener, 0);
  const int only = socket(AF_INET, SOCK_STREAM | SOCK_CLOEXEC, 0);
  connect(only, place, size);
  close(only);
}

LoopbackSocket::~LoopbackSocket() { close(Listener); }

}  // namespace vantor::test
