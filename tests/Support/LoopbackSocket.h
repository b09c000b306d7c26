#pragma once
#include <cstdint>

namespace vantor::test {

struct LoopbackSocket {
  explicit LoopbackSocket(std::uint16_t port = 0);  // 0 for a free one
  ~LoopbackSocket();
  LoopbackSocket(const LoopbackSocket&) = delete;
  void Fill() const;  // from now on, whoever connects waits in vain

  int Listener;
  std::uint16_t Port;
};

}  // namespace vantor::test
