#pragma once
#include "game/Backend/IBackendRegistry.h"
#include "game/Backend/ServerBackendWWW.h"

namespace vantor::backend {

class ServerBackend;

// The small states that the server keeps for one player. Whoever writes, reads it again at once: requests keep their order.
class ServerPlayerRegistry : public IBackendRegistry {
 public:
  static constexpr int Myself = 0;

  ServerPlayerRegistry(ServerBackend* backend, int playerId) : backend(backend), playerId(playerId) {}

  void Remove(const std::string& key, OnSuccess<bool> onSuccess, OnError onError) override;

  // Makes one write of several, where the latest value of a key counts. All writers get its answer.
  static Ptr<ServerBackendWWW> BatchRequests(const std::vector<Ptr<ServerBackendWWW>>& requests);

 protected:
  void Read(const std::string& key, Receiver receiver, OnError onError) override;
  void Write(const std::string& key, nlohmann::json value, OnSuccess<bool> onSuccess, OnError onError) override;

 private:
  std::string GetId() const;

  Ref<ServerBackend> backend;
  int playerId;
};

// The game's static data. The tables are kept in files on this device, and fetched again when the server has newer ones.
class ServerGameRegistry : public IBackendRegistry {
 public:
  explicit ServerGameRegistry(ServerBackend* backend) : backend(backend) {}

  void Remove(const std::string& key, OnSuccess<bool> onSuccess, OnError onError) override;

 protected:
  void Read(const std::string& key, Receiver receiver, OnError onError) override;
  void Write(const std::string& key, nlohmann::json value, OnSuccess<bool> onSuccess, OnError onError) override;

 private:
  struct Reader {
    std::string Key;
    IBackendRegistry::Receiver Receiver;
    backend::OnError OnError;
  };

  void Load();
  void Fetch(const std::map<std::string, int>& versions);
  void Finish(const Ptr<ErrorResponseData>& error);
  void Answer(const Reader& reader) const;

  Ref<ServerBackend> backend;
  std::map<std::string, nlohmann::json> tables;
  std::vector<Reader> waiting;  // until all tables are here
  bool isLoaded = false;
};

}  // namespace vantor::backend
