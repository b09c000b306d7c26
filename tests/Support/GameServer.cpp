#include "tests/Support/GameServer.h"

#include <ctime>
#include <nlohmann/json.hpp>

#include "engine/Core/Json.h"
#include "engine/Scene/Time.h"
#include "engine/Storage/Crypto.h"
#include "game/Backend/Mock/MockPlayerStatus.h"
#include "game/Backend/ServerBackend.h"
#include "game/Backend/ServerRegistryDataUtils.h"
#include "game/Backend/ServerSettings.h"
#include "game/Core/StartOptions.h"
#include "tests/Support/Ui.h"

namespace vantor::test {

using backend::ServerRegistryDataUtils;
using backend::ServerSettings;
using backend::mock::MockGameData;
using backend::mock::MockRefusal;
using nlohmann::json;

const std::map<std::string, json (GameServer::*)(const GameServer::Request&)> GameServer::ownEndpoints{
    {"get/versions", &GameServer::GetVersions}, {"get/registry", &GameServer::GetTables},
    {"get/index", &GameServer::GetIndex},       {"put/index", &GameServer::PutIndex},
    {"user/play", &GameServer::Play},           {"user/nw_start", &GameServer::Start},
    {"user/logout", &GameServer::Agree},        {"user/login", &GameServer::Agree},
    {"user/dolly", &GameServer::Agree},         {"user/reg_uid", &GameServer::RegisterId},
    {"user/gc_connect", &GameServer::Connect},  {"user/gp_connect", &GameServer::Connect},
    {"user/fb_connect", &GameServer::Connect},  {"platform/register", &GameServer::RegisterAccount},
    {"platform/login", &GameServer::LogIn},     {"syndicates/chat", &GameServer::GetChat}};

GameServer::GameServer() {
  Current = this;
  MockGameData::Read("versions").get_to(Versions);
  Http.On("*", [this](const HttpServer::Request& request) { return Respond(request); });
  Http.On("GET /online", [](const auto&) { return HttpServer::Answer{.Body = "Hello"}; });
  StartOptions::Current().Server = Http.Url();
  ServerSettings::Current().ConnectivityPages = {Http.Url("/online")};
  ServerSettings::Current().CompanionPlatform = Http.Url("/platform/");
  backend::ServerBackend::SecondsToFinish = 0;  // no frame runs while the game quits, so nothing would answer
  Ui::AfterFrame = [this] {
    if (Time::FrameCount() % FramesToAnswer == 0) Http.Poll();
  };
}

GameServer::~GameServer() {
  Current = nullptr;
  StartOptions::Current().Server.clear();
  Ui::AfterFrame = nullptr;
}

void GameServer::Give(int credits, int experience) {
  Rules->State.PlayerStatus.Credits += credits;
  Rules->PlayerStatus->AddExperience(experience);
}

// --- Transport

static std::string GetHttpDate(int64_t seconds) {
  const std::time_t time = seconds;
  std::tm date;
  char text[40];
  std::strftime(text, sizeof text, "%a, %d %b %Y %H:%M:%S GMT", gmtime_r(&time, &date));
  return text;
}

HttpServer::Answer GameServer::Respond(const HttpServer::Request& request) {
  const auto path = request.Path.substr(1);
  if (const auto next = NextAnswers.extract(path)) return next.mapped();
  const auto& fields = request.Method == "GET" ? request.Query : request.Fields;
  static const std::set<std::string> openToAll{"get/registry",    "user/play",      "user/reg_uid",
                                               "user/fb_connect", "platform/login", "platform/register"};
  // A device's game service proves who plays. From then on, the account is known by its name alone.
  const auto proof = Request(fields).GetText("Signature");
  const auto vouchedFor = networks.find(networks.contains(proof) ? proof : Request(fields).GetText("player_id"));
  const bool isVouchedFor = !proof.empty() && vouchedFor != networks.end();
  if (isVouchedFor) accounts[vouchedFor->second].Token.clear();
  player = isVouchedFor ? vouchedFor->second : FindPlayer(request);
  if (!openToAll.contains(path) && player.empty()) return {.Status = 401};

  json answer;
  if (path == "do/batch") {
    answer = {{"success", true}, {"data", json::array()}};
    std::set<std::string> busy;  // a throttled endpoint stays so for the rest of the batch
    for (const auto& entry : ParseJson(fields.at(0).second)) {
      const std::string endpoint = entry.at(0);
      if (busy.contains(endpoint)) RefuseNext.insert(endpoint);
      if (RefusalCode == "THROTTLED" && RefuseNext.contains(endpoint)) busy.insert(endpoint);
      engine::HttpFields inner;
      for (const auto& [name, value] : entry.at(1).items()) inner.emplace_back(name, value);
      answer["data"].push_back(Answer(endpoint, inner));
    }
  } else {
    answer = Answer(path, fields);
  }
  Rules->Save();
  if (std::exchange(isAnswerLost, false)) return LostAnswer;
  return {.Body = answer.dump(), .Headers = {{"DATE", GetHttpDate(Rules->GetSeconds() + Lead)}}};
}

// Empty if the request's credentials are wrong.
std::string GameServer::FindPlayer(const HttpServer::Request& request) const {
  const auto header = request.Headers.find("Authorization");
  if (header == request.Headers.end()) return "";
  const auto text = engine::Crypto::FromBase64(header->second.substr(std::string("Basic ").size()));
  const auto colon = text.find(':');
  const auto account = accounts.find(text.substr(0, colon));
  if (account == accounts.end() || !account->second.Plays) return "";
  const auto token = text.substr(colon + 1);
  const bool isGuest = account->second.Password.empty();  // whose name is enough
  return token == account->second.Token || (isGuest && token.empty()) ? account->first : "";
}

json GameServer::Answer(const std::string& endpoint, const engine::HttpFields& fields) {
  Endpoints.push_back(endpoint);
  if (LoseNextAnswer.erase(endpoint) > 0) isAnswerLost = true;
  try {
    if (RefuseNext.erase(endpoint) > 0) throw MockRefusal(RefusalCode, "Refused on purpose");
    const auto own = ownEndpoints.find(endpoint);
    return {{"success", true},
            {"data", own == ownEndpoints.end() ? Rules->Answer(endpoint, fields) : (this->*own->second)(Request(fields))}};
  } catch (const MockRefusal& refusal) {
    return {{"success", false}, {"errors", json::array({{{"code", refusal.Code}, {"error", refusal.what()}}})}};
  }
}

json GameServer::GetChat(const Request&) {
  return {{"server", "127.0.0.1"},
          {"port", ChatPort},
          {"passwd", ChatPassword},
          {"channel", ChatChannel},
          {"status", ChatPort ? "voice" : "ban"}};
}

// --- Registries

json GameServer::GetVersions(const Request&) { return Versions; }

json GameServer::GetTables(const Request& request) {
  json tables;
  for (const auto& key : request.GetList("ids"))
    ServerRegistryDataUtils::StoreRegistryData(tables, key, MockGameData::Read(key.substr(key.find('.') + 1)));
  return tables;
}

json GameServer::GetIndex(const Request& request) {
  const std::vector<std::string> keys = ParseJson(request.GetText("json"));
  const auto& key = keys.at(0);
  if (const std::string_view prefix = "game."; key.starts_with(prefix)) {
    json tables;
    for (const auto& table : keys) tables[table.substr(prefix.size())] = MockGameData::Read(table.substr(prefix.size()));
    return {{"game", tables}};
  }
  const auto playerId = std::stoi(key.substr(key.find('.') + 1));
  json states;
  for (const auto& [name, value] : Rules->GetRegistry(playerId)) states[name] = ParseJson(value);
  json all, found;
  ServerRegistryDataUtils::StoreRegistryData(all, "player." + std::to_string(playerId), states);
  ServerRegistryDataUtils::StoreRegistryData(found, key, ServerRegistryDataUtils::FetchRegistryData(all, key));
  return found;
}

// Members are never deleted; lists accept single elements keyed by index.
static void Merge(json& target, const json& source) {
  if (target.is_object() && source.is_object())
    for (const auto& [name, value] : source.items()) Merge(target[name], value);
  else if (target.is_array() && source.is_object())
    for (const auto& [place, value] : source.items()) Merge(target.at(std::stoul(place)), value);
  else if (target.is_array() && source.is_array() && target.size() == source.size())
    for (size_t i = 0; i < source.size(); ++i) Merge(target[i], source[i]);
  else
    target = source;
}

json GameServer::PutIndex(const Request& request) {
  const auto written = ParseJson(request.GetText("json"));
  for (const auto& [playerId, states] : written.at("player").items()) {
    auto& registry = Rules->GetRegistry(std::stoi(playerId));
    for (const auto& [key, change] : states.items()) {
      auto value = registry.contains(key) ? ParseJson(registry[key]) : json();
      Merge(value, change);
      registry[key] = value.dump();
    }
  }
  return true;
}

// --- Accounts

static constexpr std::string_view facebook = "fb ";  // begins the ids of its players

json GameServer::Play(const Request& request) {
  accounts[request.GetText("uid")].Plays = true;
  return true;
}

json GameServer::Start(const Request&) {
  auto linked = json::array();
  for (const auto& [id, owner] : networks)
    if (owner == player && id.starts_with(facebook)) linked.push_back({{"nw_type", "fb"}, {"nw_id", id.substr(facebook.size())}});
  return {{"networks", linked}};
}
json GameServer::Agree(const Request&) { return true; }

json GameServer::RegisterId(const Request& request) {
  auto& account = accounts[request.GetText("username")];
  account.Token = request.GetText("access_token");
  account.Plays = true;
  return networks.emplace("qsr " + request.GetText("nw_id"), request.GetText("username")).second;
}

// A network identity belongs to the first account that links it. Other accounts can only switch to that one.
json GameServer::Connect(const Request& request) {
  const auto name = request.GetText("username");
  const auto facebookId = request.GetText("fb_id");
  const auto id = facebookId.empty() ? request.GetText("player_id") + request.GetText("id_token") : std::string(facebook) + facebookId;
  const auto& owner = networks.emplace(id, name).first->second;
  if (owner != name && request.GetInt("force") < 1) throw MockRefusal("UID_DIFFER", "This player has another account.");
  if (owner == request.GetText("uid")) return {{"type", "link"}};  // a guest on his own device needs no token
  auto& token = accounts[owner].Token;
  if (token.empty()) token = "token of " + owner;
  return {{"type", "reg"}, {"screen_name", owner}, {"access_token", token}};
}

// The platform minds no capitals, the game's own endpoints do.
std::map<std::string, GameServer::Account>::iterator GameServer::FindOnPlatform(const std::string& name) {
  return std::ranges::find_if(accounts,
                              [&](const auto& entry) { return !entry.second.Password.empty() && ToUpper(entry.first) == ToUpper(name); });
}

json GameServer::RegisterAccount(const Request& request) {
  const auto name = request.GetText("screen_name");
  if (FindOnPlatform(name) != accounts.end()) throw MockRefusal("VALIDATION_ERROR_SCREEN_NAME_EXISTING", name);
  const int id = static_cast<int>(accounts.size()) + 1;
  accounts[name] = {"token of " + name, request.GetText("password"), id};
  return {{"Id", id}, {"Token", accounts[name].Token}, {"screen_Name", name}};
}

json GameServer::LogIn(const Request& request) {
  const auto typed = request.GetText("screen_name");
  const auto account = FindOnPlatform(typed);
  if (account == accounts.end()) throw MockRefusal("USER_LOGIN_BAD_USERNAME", typed);
  const auto& name = account->first;
  if (account->second.Password != request.GetText("password")) throw MockRefusal("USER_LOGIN_BAD_PASSWORD", name);
  return {{"Id", account->second.Id},
          {"Token", account->second.Token},
          {"screen_name", name},
          {"e_mail", name + "@example.com"},
          {"first_login", !networks.contains("qsr " + std::to_string(account->second.Id))}};
}

}  // namespace vantor::test
