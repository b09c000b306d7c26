#pragma once
#include <sys/types.h>

#include <cstdint>
#include <filesystem>
#include <string>

namespace vantor::test {

// Runs ngircd on a free port of the loopback address for as long as it lives.
class RealIrcServer {
 public:
  explicit RealIrcServer(const std::string& password);
  ~RealIrcServer();
  RealIrcServer(const RealIrcServer&) = delete;

  const std::uint16_t Port;

 private:
  void Stop();

  const std::filesystem::path settings;
  pid_t process = 0;
};

}  // namespace vantor::test
