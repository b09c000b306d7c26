#pragma once
#include <nlohmann/json.hpp>

#include "engine/Core/Json.h"
#include "game/Backend/ServerRegistryDataUtils.h"
#include "game/Backend/ServerServices.h"

namespace vantor::test {

// Registry values as JSON texts, by key. A dotted key names a member.
class RecordedRegistry : public backend::IBackendRegistry {
 public:
  std::map<std::string, std::string> Values;
  bool IsBroken = false;  // refuses every read

  void Remove(const std::string& key, backend::OnSuccess<bool> onSuccess, backend::OnError onError) override {
    Values.erase(key);
    onSuccess(true);
  }

 protected:
  void Read(const std::string& key, Receiver receiver, backend::OnError onError) override {
    if (IsBroken) return onError(New<backend::ErrorResponseData>("BROKEN", key));
    receiver(backend::ServerRegistryDataUtils::FetchRegistryData(GetTree(key), key));
  }
  void Write(const std::string& key, nlohmann::json value, backend::OnSuccess<bool> onSuccess, backend::OnError onError) override {
    auto tree = GetTree(key);
    backend::ServerRegistryDataUtils::StoreRegistryData(tree, key, std::move(value));
    Values[GetName(key)] = tree[GetName(key)].dump();
    onSuccess(true);
  }

 private:
  static std::string GetName(const std::string& key) { return key.substr(0, key.find('.')); }
  nlohmann::json GetTree(const std::string& key) const {
    const auto value = Values.find(GetName(key));
    return value == Values.end() ? nlohmann::json() : nlohmann::json{{value->first, ParseJson(value->second)}};
  }
};

// All live services on top of recorded answers, which come at once. Their requests are recorded.
class RecordedBackend : public backend::IServerBackend {
 public:
  RecordedBackend() {
    AddServerServices(*this);
    GameRegistry = Game;
    UserRegistry = User;
  }

  Ptr<RecordedRegistry> Game = New<RecordedRegistry>();
  Ptr<RecordedRegistry> User = New<RecordedRegistry>();
  std::map<int, Ptr<RecordedRegistry>> OtherPlayers;
  std::map<std::string, std::string> Answers;      // the data of each endpoint; others are refused
  std::vector<std::string> Requests;               // "hq/move item_id=7 x=1"
  std::vector<std::string> Delays;                 // the endpoints whose requests wait
  std::vector<backend::MessageErrorCodes> Errors;  // the errors shown to the player

  std::vector<std::string> TakeRequests() { return std::exchange(Requests, {}); }

  void AddDelayTime(const std::string& endpoint, float seconds) override { Delays.push_back(endpoint); }
  Ptr<backend::IBackendRegistry> GetPlayerRegistry(int playerId) override {
    return playerId == PlayerId ? User : OtherPlayers.at(playerId);
  }
  void OnServerErrorDefault(const Ptr<backend::ErrorResponseData>& error, backend::MessageErrorCodes code) override {
    Errors.push_back(code);
  }
  void ClearRequests() override {}
  bool IsWaiting() const override { return false; }
  std::string GetServiceApiUrl() const override { return ""; }
  void SetServiceApiUrl(const std::string& url) override {}

 protected:
  void Send(backend::RequestKind, const std::string& endpoint, backend::FormFields fields, Receiver receiver, backend::OnError onError,
            backend::Asking, std::string) override {
    auto& request = Requests.emplace_back(endpoint);
    for (const auto& [name, value] : fields) request += " " + name + "=" + value;
    const auto answer = Answers.find(endpoint);
    if (answer == Answers.end()) return onError(New<backend::ErrorResponseData>("REFUSED", endpoint));
    try {
      receiver(ParseJson(answer->second));
    } catch (const Error& error) {
      onError(New<backend::ErrorResponseData>("#1", error.what()));
    }
  }
};

// Captures an operation's result: service.Move(..., answer, answer.Error).
template <class T>
struct Answer {
  std::optional<T> Value;
  std::string Code;  // of the first error

  operator backend::OnSuccess<T>() {
    return [this](const T& value) { Value = value; };
  }
  backend::OnError GetError() {
    return [this](const Ptr<backend::ErrorResponseData>& error) { Code = error->Errors.at(0).Code; };
  }
  const T& operator*() const { return Value.value(); }
  auto operator->() const { return &*Value.value(); }
};

}  // namespace vantor::test
