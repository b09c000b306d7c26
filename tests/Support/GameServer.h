#pragma once
#include <nlohmann/json_fwd.hpp>

#include "game/Backend/Mock/MockServer.h"
#include "tests/Support/HttpServer.h"

namespace vantor::test {

// A complete game server for tests. It has its own transport, accounts and registries, and uses the offline server's rules. All accounts
// share one headquarters. While it exists, the GameDriver plays on it.
class GameServer {
 public:
  static inline GameServer* Current = nullptr;  // the server that the GameDriver plays on; null for offline play

  static constexpr const char* ChatPassword = "open-sesame";
  static constexpr const char* ChatChannel = "#syndicate";

  GameServer();
  ~GameServer();
  void Give(int credits, int experience);  // gives to the player directly, since this server refuses cheats

  // Overrides the response to the next request to a path: {"do/batch", {.Status = 500}}.
  std::map<std::string, HttpServer::Answer> NextAnswers;
  // The next request to one of these endpoints is refused, or is carried out and its answer lost.
  std::set<std::string> RefuseNext, LoseNextAnswer;
  HttpServer::Answer LostAnswer{.Status = 504};  // what comes instead
  std::string RefusalCode = "1";
  int FramesToAnswer = 1;               // raise it to make the server slow
  std::vector<std::string> Endpoints;   // the requested endpoints, with batches unpacked
  std::map<std::string, int> Versions;  // of the game's tables
  std::uint16_t ChatPort = 0;           // the port of a local IRC server; without one there is no chat
  int64_t Lead = 0;                     // seconds ahead of this device's clock

  HttpServer Http{HttpServer::Mode::ByHand};
  const Ptr<backend::mock::MockServer> Rules = New<backend::mock::MockServer>();

 private:
  using Request = backend::mock::MockRequest;
  struct Account {
    std::string Token;
    std::string Password;  // on the companion platform
    int Id = 0;            // likewise
    bool Plays = false;    // known to the game's own endpoints
  };

  HttpServer::Answer Respond(const HttpServer::Request& request);
  std::string FindPlayer(const HttpServer::Request& request) const;
  std::map<std::string, Account>::iterator FindOnPlatform(const std::string& name);
  nlohmann::json Answer(const std::string& endpoint, const engine::HttpFields& fields);

  nlohmann::json GetVersions(const Request& request);
  nlohmann::json GetTables(const Request& request);
  nlohmann::json GetIndex(const Request& request);
  nlohmann::json PutIndex(const Request& request);
  nlohmann::json Play(const Request& request);
  nlohmann::json Start(const Request& request);
  nlohmann::json Agree(const Request& request);
  nlohmann::json RegisterId(const Request& request);
  nlohmann::json Connect(const Request& request);
  nlohmann::json RegisterAccount(const Request& request);
  nlohmann::json LogIn(const Request& request);
  nlohmann::json GetChat(const Request& request);

  bool isAnswerLost = false;
  std::string player;                           // who sent the request that is answered
  std::map<std::string, Account> accounts;      // by name
  std::map<std::string, std::string> networks;  // the accounts' names, by player on other networks
  static const std::map<std::string, nlohmann::json (GameServer::*)(const Request&)> ownEndpoints;
};

}  // namespace vantor::test
