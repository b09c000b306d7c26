#include "game/Backend/ServerGameRegistry.h"

#include "engine/Core/Json.h"
#include "engine/Core/TextValue.h"
#include "engine/Storage/Files.h"
#include "engine/Storage/Resources.h"
#include "game/Backend/Auth/SecretPreference.h"
#include "game/Backend/ServerBackend.h"
#include "game/Backend/ServerSettings.h"
#include "game/Core/Logging/LogFactory.h"

namespace vantor::backend {

static constexpr const char* tableNames[] = {"settings",   "buildings",    "hqlevels", "presets",  "vehicles",  "forces",
                                             "autoevents", "ranks",        "currency", "credits",  "boosters",  "objectives",
                                             "gangster",   "achievements", "scalings", "missions", "decoboost", "triggers"};

static constexpr const char* filePrefix = "registry_";
static std::string FileOf(const std::string& table) { return filePrefix + ("game." + table); }

// A file holds the version, a line feed and the value.
static nlohmann::json ReadTable(const std::string& table, int version) {
  try {
    const auto content = Files::Persistent().Read(FileOf(table));
    if (!content) return {};
    const auto stored = ParseNumber<int>(content->substr(0, content->find('\n')));
    if (!stored) throw FormatError("there is no version in its first line");
    if (*stored < version) return {};
    return ParseJson(std::string_view(*content).substr(std::min(content->find('\n'), content->size())));
  } catch (const Error& error) {
    Logger<ServerGameRegistry>().LogWarning("{0}: {1}", FileOf(table), error.what());
    return {};
  }
}

// The files only save downloads, so the game goes on without them.
static void WriteTable(const std::string& table, int version, const nlohmann::json& value) {
  try {
    Files::Persistent().Write(FileOf(table), std::to_string(version) + "\n" + value.dump());
  } catch (const Error& error) {
    Logger<ServerGameRegistry>().LogWarning(error.what());
  }
}

// The live server's tables come with the game, as they were when it was made.
static nlohmann::json ReadShippedTable(const std::string& table, int version) {
  const auto read = [](const std::string& name) { return ParseJson(Resources::Read("server/" + name + ".json").value()); };
  return read("versions").at(table) < version ? nlohmann::json() : read(table);
}

// Another server's tables are of no use.
static void ForgetOtherServers(const std::string& url) {
  static constexpr auth::SecretPreference lastServer{"Vantor.RegistryServer"};
  if (lastServer.Get() == url) return;
  for (const auto& file : Files::Persistent().List(filePrefix)) Files::Persistent().Delete(file);
  lastServer.Set(url);
}

void ServerGameRegistry::Load() {
  Logger(this).LogInfo("[ServerGameRegistry] preload game registry");
  ForgetOtherServers(backend->GetServiceApiUrl());
  const auto onError = [this](const Ptr<ErrorResponseData>& error) {
    backend->OnServerErrorDefault(error, MessageErrorCodes::BACKEND_GET_VERSIONS);
    Finish(error);
  };
  backend->Read<Versions>("get/versions", {}, Guarded(this, [this](const Versions& versions) { Fetch(versions); }), Guarded(this, onError));
}

void ServerGameRegistry::Fetch(const Versions& versions) {
  const bool isLive = backend->GetServiceApiUrl() == ServerSettings::Current().LiveServer;
  std::string missing;
  for (const std::string table : tableNames) {
    const auto version = versions.find(table);
    if (version != versions.end()) values[table] = ReadTable(table, version->second);
    if (version != versions.end() && isLive && values[table].is_null()) values[table] = ReadShippedTable(table, version->second);
    if (values[table].is_null()) missing += (missing.empty() ? "game." : ",game.") + table;
  }
  if (missing.empty()) return Finish(nullptr);
  const auto onSuccess = Guarded(this, [=, this](const nlohmann::json& data, int) { Keep(versions, data.at("game")); });
  const auto onError = Guarded(this, [this](const auto& error) { OnPreloadError(error); });
  const auto request = New<ServerBackendWWW>(backend->GetServiceApiUrl(), "get/registry?ids=" + missing, FormFields(), onSuccess, onError);
  request->Type = RequestType::GET;
  request->Authorization = AuthorizationType::None;
  request->Kind = RequestKind::Read;
  backend->Send(request);
}

void ServerGameRegistry::Keep(const Versions& versions, const nlohmann::json& tables) {
  Store(versions, tables);
  std::vector<std::string> lacking;
  for (const std::string table : tableNames) {
    if (!values[table].is_null()) continue;
    Logger(this).LogWarning("The server's registry lacks game.{0}; asking for it by its key.", table);
    lacking.push_back("game." + table);
  }
  if (lacking.empty()) return Finish(nullptr);
  const auto onTables = [=, this](const nlohmann::json& data) {
    if (data.contains("game")) Store(versions, data["game"]);
    Finish(nullptr);
  };
  backend->Send(RequestKind::Read, "get/index", {{"json", nlohmann::json(lacking).dump()}}, Guarded(this, onTables),
                Guarded(this, [this](const auto& error) { OnPreloadError(error); }));
}

void ServerGameRegistry::OnPreloadError(const Ptr<ErrorResponseData>& error) {
  Logger(this).LogWarning("[ServerGameRegistry] preloading game registry data failed");
  Finish(error);
}

// A table without a version could not be checked for freshness later.
void ServerGameRegistry::Store(const Versions& versions, const nlohmann::json& tables) {
  for (const std::string table : tableNames) {
    const auto value = tables.find(table);
    if (value == tables.end() || value->is_null()) continue;
    values[table] = *value;
    if (const auto version = versions.find(table); version != versions.end()) WriteTable(table, version->second, *value);
  }
}

// The table is fetched again on the next start.
void ServerGameRegistry::OnMisfit(const std::string& key, const FormatError& error) {
  Files::Persistent().Delete(FileOf(key));
  throw error;
}

// Players can't change the game's data.
void ServerGameRegistry::Write(const std::string& key, nlohmann::json, OnSuccess<bool>, OnError onError) {
  onError(New<ErrorResponseData>("READ_ONLY", key));
}
void ServerGameRegistry::Remove(const std::string& key, OnSuccess<bool> onSuccess, OnError onError) {
  Write(key, nullptr, std::move(onSuccess), std::move(onError));
}

}  // namespace vantor::backend
