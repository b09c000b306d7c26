/*
 * Declares two registries with one interface: one reads and writes the states of the player given
 * at construction, the other reads the game's data and refuses changes. Both reach their data
 * through the backend and hold no values of their own.
 */
#pragma once
#include "game/Backend/Mock/MockBackend.h"

namespace vantor::backend::mock {

// A player's small states. Reads are answered immediately, as if cached; writes are answered once saved.
class MockRegistry : public IBackendRegistry {
 public:
  MockRegistry(MockBackend* backend, int playerId) : backend(backend), playerId(playerId) {}

  void Remove(const std::string& key, OnSuccess<bool> onSuccess, OnError onError) override;

 protected:
  void Read(const std::string& key, Receiver receiver, OnError onError) override;
  void Write(const std::string& key, nlohmann::json value, OnSuccess<bool> onSuccess, OnError onError) override;

 private:
  nlohmann::json GetTree(const std::string& key);
  void AnswerWhenStored(OnSuccess<bool> onSuccess, OnError onError);
  // Looked up at each use, because the id decides where the values live: the player's own are part
  // of the saved state, a neighbour's are kept apart from it.
  MockServer::Registry& GetValues() { return backend->GetServer()->GetRegistry(playerId); }

  Ref<MockBackend> backend;
  int playerId;
};

// The game's static data.
class MockGameRegistry : public IBackendRegistry {
 public:
  explicit MockGameRegistry(MockBackend* backend) : backend(backend) {}

  void Remove(const std::string& key, OnSuccess<bool> onSuccess, OnError onError) override;

 protected:
  void Read(const std::string& key, Receiver receiver, OnError onError) override;
  void Write(const std::string& key, nlohmann::json value, OnSuccess<bool> onSuccess, OnError onError) override;
  // Thrown on, so that Answer, which runs the receiver, reports the misfit as an error response.
  void OnMisfit(const std::string& key, const FormatError& error) override { throw error; }

 private:
  Ref<MockBackend> backend;
};

}  // namespace vantor::backend::mock
