#include "game/Backend/ServerRegistry.h"

#include <nlohmann/json.hpp>

#include "engine/Core/Json.h"
#include "engine/Storage/Files.h"
#include "game/Backend/Auth/SecretPreference.h"
#include "game/Backend/ServerBackend.h"
#include "game/Shell/Logging/LogFactory.h"

namespace vantor::backend {

// Gives the reader its value. One that does not fit, or a reader that fails, is an error of this read alone.
static void Deliver(const std::string& key, const nlohmann::json& value, const std::function<void(const nlohmann::json&)>& receiver,
                    const OnError& onError) {
  try {
    receiver(value);
  } catch (const Error& error) {
    LogFactory::Create<IBackendRegistry>().LogError("Code | Exception in onSuccess method after request: " + key + ": " + error.what());
    onError(New<ErrorResponseData>("1", error.what()));
  }
}

// --- Players

std::string ServerPlayerRegistry::GetId() const { return std::to_string(playerId == Myself ? backend->PlayerId : playerId); }

void ServerPlayerRegistry::Read(const std::string& key, Receiver receiver, OnError onError) {
  const auto id = GetId();
  const auto onData = [=](const nlohmann::json& data, int) {
    const nlohmann::json::json_pointer path = nlohmann::json::json_pointer() / "player" / id / key;
    Deliver(key, data.contains(path) ? data[path] : nlohmann::json(), receiver, onError);
  };
  const auto keys = nlohmann::json::array({"player." + id + "." + key}).dump();
  backend->SendRequest(New<ServerBackendWWW>(backend->GetServiceApiUrl(), "get/index", FormFields{{"json", keys}}, onData, onError));
}

void ServerPlayerRegistry::Write(const std::string& key, nlohmann::json value, OnSuccess<bool> onSuccess, OnError onError) {
  nlohmann::json wrapped;
  wrapped["player"][GetId()][key] = std::move(value);
  backend->SendRequest<bool>("put/index", {{"json", wrapped.dump()}}, std::move(onSuccess), std::move(onError));
}

void ServerPlayerRegistry::Remove(const std::string& key, OnSuccess<bool> onSuccess, OnError onError) {
  Write(key, nullptr, std::move(onSuccess), std::move(onError));
}

Ptr<ServerBackendWWW> ServerPlayerRegistry::BatchRequests(const std::vector<Ptr<ServerBackendWWW>>& requests) {
  auto merged = nlohmann::json::object();
  for (const auto& request : requests) {
    const auto written = ParseJson(request->Fields.at(0).second);
    for (const auto& [id, values] : written.at("player").items()) merged["player"][id].update(values);
  }
  const auto onSuccess = [=](const nlohmann::json& data, int version) {
    ErrorCollector errors;
    for (const auto& request : requests) errors.Run([&] { request->OnSuccess(data, version); });
    errors.Finish();
  };
  const auto onError = [=](const Ptr<ErrorResponseData>& error) {
    for (const auto& request : requests) request->OnError(error);
  };
  const auto& first = *requests.front();
  return New<ServerBackendWWW>(first.BaseUrl, first.Endpoint, FormFields{{"json", merged.dump()}}, onSuccess, onError);
}

// --- The game

static constexpr const char* tableNames[] = {"settings",   "buildings",    "hqlevels", "presets",  "vehicles",  "forces",
                                             "autoevents", "ranks",        "currency", "credits",  "boosters",  "objectives",
                                             "gangster",   "achievements", "scalings", "missions", "decoboost", "triggers"};

static constexpr const char* filePrefix = "registry_";
static std::string FileOf(const std::string& table) { return filePrefix + ("game." + table); }

// A file holds the version, a line feed and the value.
static nlohmann::json ReadTable(const std::string& table, int version) {
  const auto content = Files::Persistent().Read(FileOf(table));
  if (!content || std::atoi(content->c_str()) < version) return {};
  try {
    return ParseJson(std::string_view(*content).substr(std::min(content->find('\n'), content->size())));
  } catch (const Error& error) {
    LogFactory::Create<ServerGameRegistry>().LogWarning(FileOf(table) + ": " + error.what());
    return {};
  }
}

// Another server's tables are of no use.
static void ForgetOtherServers(const std::string& url) {
  static constexpr auth::SecretPreference lastServer{"Vantor.ServiceApiUrl"};
  if (lastServer.Get() == url) return;
  for (const auto& file : Files::Persistent().List(filePrefix)) Files::Persistent().Delete(file);
  lastServer.Set(url);
}

void ServerGameRegistry::Read(const std::string& key, Receiver receiver, OnError onError) {
  const Reader reader{key, std::move(receiver), std::move(onError)};
  if (isLoaded) return Answer(reader);
  waiting.push_back(reader);
  if (waiting.size() == 1) Load();
}

void ServerGameRegistry::Answer(const Reader& reader) const {
  const auto table = tables.find(reader.Key);
  Deliver(reader.Key, table == tables.end() ? nlohmann::json() : table->second, reader.Receiver, reader.OnError);
}

void ServerGameRegistry::Load() {
  ForgetOtherServers(backend->GetServiceApiUrl());
  backend->SendRequest<std::map<std::string, int>>("get/versions", {}, Guarded(this, [this](const auto& versions) { Fetch(versions); }),
                                                   Guarded(this, [this](const auto& error) { Finish(error); }));
}

void ServerGameRegistry::Fetch(const std::map<std::string, int>& versions) {
  std::string missing;
  for (const std::string table : tableNames) {
    const auto version = versions.find(table);
    if (version != versions.end()) tables[table] = ReadTable(table, version->second);
    if (tables[table].is_null()) missing += (missing.empty() ? "game." : ",game.") + table;
  }
  if (missing.empty()) return Finish(nullptr);

  const auto onData = [=, this](const nlohmann::json& data, int) {
    for (const auto& [table, value] : data.at("game").items()) {
      const auto version = versions.find(table);
      if (std::ranges::find(tableNames, table) == std::end(tableNames)) continue;
      if (version != versions.end()) Files::Persistent().Write(FileOf(table), std::to_string(version->second) + "\n" + value.dump());
      tables[table] = value;
    }
    Finish(nullptr);
  };
  const auto request = New<ServerBackendWWW>(backend->GetServiceApiUrl(), "get/registry?ids=" + missing, FormFields(),
                                             Guarded(this, onData), Guarded(this, [this](const auto& error) { Finish(error); }));
  request->Type = RequestType::GET;
  request->Authorization = AuthorizationType::None;
  backend->SendRequest(request);
}

// After a failure the next read tries again.
void ServerGameRegistry::Finish(const Ptr<ErrorResponseData>& error) {
  isLoaded = !error;
  for (const auto& reader : std::exchange(waiting, {})) {
    if (error)
      reader.OnError(error);
    else
      Answer(reader);
  }
}

// Players can't change the game's data.
void ServerGameRegistry::Write(const std::string& key, nlohmann::json, OnSuccess<bool>, OnError onError) {
  onError(New<ErrorResponseData>("READ_ONLY", key));
}
void ServerGameRegistry::Remove(const std::string& key, OnSuccess<bool>, OnError onError) {
  onError(New<ErrorResponseData>("READ_ONLY", key));
}

}  // namespace vantor::backend
