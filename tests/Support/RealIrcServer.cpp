/*
 * Writes a configuration, starts ngircd as a child process and returns from the constructor only
 * when the server accepts connections. Stop ends the process and removes the file, both on
 * destruction and after a failed start.
 */
#include "tests/Support/RealIrcServer.h"

#include <arpa/inet.h>
#include <fcntl.h>
#include <spawn.h>
#include <sys/wait.h>
#include <unistd.h>

#include <csignal>
#include <fstream>
#include <thread>

#include "tests/Support/LoopbackSocket.h"

namespace vantor::test {

static bool IsListening(std::uint16_t port) {
  const int probe = socket(AF_INET, SOCK_STREAM, 0);
  const sockaddr_in address{.sin_family = AF_INET, .sin_port = htons(port), .sin_addr = {htonl(INADDR_LOOPBACK)}, .sin_zero = {}};
  const bool isAnswered = connect(probe, reinterpret_cast<const sockaddr*>(&address), sizeof address) == 0;
  close(probe);
  return isAnswered;
}

RealIrcServer::RealIrcServer(const std::string& password)
    : Port(LoopbackSocket().Port), settings(std::filesystem::temp_directory_path() / ("ngircd-" + std::to_string(getpid()) + ".conf")) {
  // The stream is a temporary that closes at the end of this statement, so the file is complete
  // before the server reads it.
  std::ofstream(settings) << "[Global]\nName = irc.test\nInfo = Test\nMotdPhrase = Hello\nListen = 127.0.0.1\nPorts = " << Port
                          << "\nPassword = " << password << "\n[Limits]\nMaxNickLength = 31\nMaxPenaltyTime = 0\n"
                          << "[Options]\nDNS = no\nIdent = no\nPAM = no\n";
  const char* arguments[]{"/usr/sbin/ngircd", "-n", "-f", settings.c_str(), nullptr};
  posix_spawn_file_actions_t quiet;
  posix_spawn_file_actions_init(&quiet);
  posix_spawn_file_actions_addopen(&quiet, STDOUT_FILENO, "/dev/null", O_WRONLY, 0);
  // Must follow the line above: it points the error output to where the standard output already
  // goes.
  posix_spawn_file_actions_adddup2(&quiet, STDOUT_FILENO, STDERR_FILENO);
  const bool hasStarted = posix_spawn(&process, arguments[0], &quiet, nullptr, const_cast<char**>(arguments), environ) == 0;
  posix_spawn_file_actions_destroy(&quiet);

  constexpr int mostTries = 500;
  // 500 tries with 20 ms between them give the server about 10 s. If it could not be spawned,
  // there is no wait at all.
  for (int i = 0; hasStarted && i < mostTries; ++i) {
    if (IsListening(Port)) return;
    std::this_thread::sleep_for(std::chrono::milliseconds(20));
  }
  // A constructor that throws gets no destructor call, so it has to clean up here.
  Stop();
  throw std::runtime_error("ngircd does not start. ./test installs it.");
}

RealIrcServer::~RealIrcServer() { Stop(); }

void RealIrcServer::Stop() {
  // Zero means that no process was started, and kill with 0 would hit the test's own process
  // group.
  if (process > 0) {
    kill(process, SIGKILL);
    // Collects the ended child, which would otherwise remain as a zombie.
    waitpid(process, nullptr, 0);
  }
  std::filesystem::remove(settings);
}

}  // namespace vantor::test
