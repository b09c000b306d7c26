/*
 * Starts the whole game against a local HTTP server to follow a login from a fresh device through
 * a restart, and checks the encryption of stored secrets on its own. The id that the device sends
 * when it registers is captured by the first handler and must come back as the user name after the
 * restart.
 */
#include <thread>

#include "engine/Scene/World.h"
#include "engine/Storage/Crypto.h"
#include "engine/Storage/Files.h"
#include "game/Backend/Auth/AuthStorage.h"
#include "game/Shell/Startup/StartOptions.h"
#include "tests/Support/GameDriver.h"
#include "tests/Support/HttpServer.h"

namespace vantor::tests {

using backend::auth::AuthStorage;
using test::GameDriver;

TEST(LoginTest, ANewDeviceGetsAnAccountOnTheServerAndKeepsItToItself) {
  HttpServer server;
  std::string id, authorization;
  // Atomic because the loop below polls it while a handler may set it. The handler stores the
  // header first, so it is complete once the flag is true.
  std::atomic<bool> hasStarted = false;
  server.On("POST /user/play", [&](const HttpServer::Request& request) {
    id = request.Fields.at(1).second;
    return HttpServer::Answer{.Body = R"({"success": true, "data": true})"};
  });
  server.On("POST /user/nw_start", [&](const HttpServer::Request& request) {
    authorization = request.Headers.at("Authorization");
    hasStarted = true;
    return HttpServer::Answer{.Body = R"({"success": true, "data": {"networks": []}})"};
  });
  // Gives up after 5000 frames with a pause of a millisecond each. The assertion leaves only this
  // lambda, not the calling test.
  const auto startUntil = [](const auto& condition) {
    GameDriver::Start();
    for (int i = 0; i < 5000 && !condition(); ++i) {
      GameDriver::Step();
      std::this_thread::sleep_for(std::chrono::milliseconds(1));
    }
    ASSERT_TRUE(condition());
  };

  shell::StartOptions::Current().Server = server.Url("");
  startUntil([] { return AuthStorage::Authenticated; });
  EXPECT_EQ(id.size(), 50);
  GameDriver::Step();
  EXPECT_THAT(Files::Persistent().Read("preferences.json").value(), testing::Not(testing::HasSubstr(id)));

  GameDriver::Kill();
  EXPECT_FALSE(AuthStorage::Authenticated);
  startUntil([&] { return hasStarted.load(); });
  // Basic authentication encodes "user:password"; the id is the user and the password is empty.
  EXPECT_EQ(authorization, "Basic " + Crypto::ToBase64(id + ":"));
}

TEST(LoginTest, StoredTextsAreReadOnlyWithTheirPassword) {
  // Equal text and password give equal output, so encrypted texts can be compared.
  const auto text = AuthStorage::Encrypt("Zoë", "key");
  EXPECT_EQ(text, AuthStorage::Encrypt("Zoë", "key"));
  EXPECT_EQ(AuthStorage::Decrypt(text, "key"), "Zoë");
  EXPECT_NE(AuthStorage::Decrypt(text, "other"), "Zoë");
  EXPECT_FALSE(AuthStorage::Decrypt("no Base64!", "key"));

  AuthStorage::Token.Set("secret");
  // A stored token is bound to its server and is not handed to another one.
  backend::auth::SecretPreference::Server = "https://elsewhere/";
  EXPECT_EQ(AuthStorage::Token.Get(), "");
}

}  // namespace vantor::tests
