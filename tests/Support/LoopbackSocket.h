#pragma once
#include <cstdint>

namespace vantor::test {

struct LoopbackSocket {
  LoopbackSocket();
  ~LoopbackSocket();
  LoopbackSocket(const LoopbackSocket&) = delete;

  int Listener;
  std::uint16_t Port;  // a free one
};

}  // namespace vantor::test
