#pragma once
#include <nlohmann/json_fwd.hpp>

#include "game/Backend/Mock/MockServer.h"
#include "tests/Support/HttpServer.h"

namespace vantor::test {

// A whole game server beside the game: transport, accounts and registries are its own, the rules are those of play without a server.
// Everybody who has an account plays the same headquarters. While it lives, the GameDriver plays on it.
class GameServer {
 public:
  static inline GameServer* Current = nullptr;  // on which the GameDriver plays; none: without a server

  static constexpr const char* ChatPassword = "open-sesame";
  static constexpr const char* ChatChannel = "#syndicate";

  GameServer();
  ~GameServer();
  void Give(int credits, int experience);  // to the player; cheats are refused here

  // What the next request to a path gets, instead of an answer: {"do/batch", {.Status = 500}}.
  std::map<std::string, HttpServer::Answer> NextAnswers;
  // The next request to one of these endpoints is refused, or is carried out and its answer lost.
  std::set<std::string> RefuseNext, LoseNextAnswer;
  std::string RefusalCode = "1";
  int FramesToAnswer = 1;               // more make it slow
  std::vector<std::string> Endpoints;   // what was asked for, those of a batch one by one
  std::map<std::string, int> Versions;  // of the game's tables
  std::uint16_t ChatPort = 0;           // of an IRC server on the loopback address; without one nobody may chat
  int64_t Lead = 0;                     // seconds before this device's clock

  HttpServer Http{HttpServer::Mode::ByHand};
  const Ptr<backend::mock::MockServer> Rules = New<backend::mock::MockServer>();

 private:
  using Request = backend::mock::MockRequest;
  struct Account {
    std::string Token;
    std::string Password;  // on the companion platform
    int Id = 0;            // likewise
  };

  HttpServer::Answer Respond(const HttpServer::Request& request);
  bool IsKnown(const HttpServer::Request& request) const;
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
  std::map<std::string, Account> accounts;      // by name
  std::map<std::string, std::string> networks;  // the accounts' names, by player on other networks
  static const std::map<std::string, nlohmann::json (GameServer::*)(const Request&)> ownEndpoints;
};

}  // namespace vantor::test
