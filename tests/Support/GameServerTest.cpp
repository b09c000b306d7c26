#include "engine/Scene/Time.h"
#include "tests/Support/GameServer.h"

namespace vantor::test {

// To play on by hand.
TEST(GameServerTest, DISABLED_ServesUntilItIsStopped) {
  engine::Time::FollowSystemClock();
  GameServer server;
  std::cout << "./play --server " << server.Http.Url() << std::endl;
  for (;; std::this_thread::sleep_for(std::chrono::milliseconds(5))) server.Http.Poll();
}

}  // namespace vantor::test
