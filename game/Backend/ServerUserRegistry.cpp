#include "game/Backend/ServerUserRegistry.h"

#include "engine/Core/Json.h"
#include "engine/Storage/Preferences.h"
#include "game/Backend/PlayerStates.h"
#include "game/Backend/PlayerStatus/IBackendPlayerStatus.h"
#include "game/Backend/ResponseHandler.h"
#include "game/Backend/ServerBackend.h"
#include "game/Backend/ServerRegistryDataUtils.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Core/ServerTime.h"

namespace vantor::backend {

using Utils = ServerRegistryDataUtils;

ServerUserRegistry::ServerUserRegistry(ServerBackend* backend) : ServerRegistry(backend) {
  backend->AddDelayTime("put/index", 2, 2.5f, [this](const auto& requests) { return BatchRequests(requests); });
}

std::string ServerUserRegistry::GetFullKey() const { return "player." + std::to_string(backend->PlayerId); }

// A new player has no entry. A damaged answer must not pass for that, or a new player's states would replace the old ones.
static nlohmann::json FindStates(const nlohmann::json& data, int playerId) {
  const auto* states = &data;
  for (const auto& part : {std::string("player"), std::to_string(playerId)}) {
    if (states->empty()) break;
    states = &states->at(part);
  }
  if (states->empty()) return nlohmann::json::object();
  if (!states->is_object()) throw FormatError("a player's registry is no object");
  return *states;
}

static void StoreImpliedState(nlohmann::json& values, const std::string& key, const nlohmann::json& value) {
  if (const auto implied = FindImpliedState(key, value)) Utils::StoreRegistryData(values, implied->first, implied->second);
}

// --- From one run to the next

static std::string GetPreference(const char* name, const IBackend& backend) {
  return std::string(name) + " " + backend.GetServiceApiUrl() + " " + std::to_string(backend.PlayerId);
}
static std::string GetKeptName(const IBackend& backend) { return GetPreference("Kept.States", backend); }
static std::string GetMissedName(const IBackend& backend) { return GetPreference("Missed.States", backend); }

void ServerUserRegistry::Keep() const {
  nlohmann::json changes;
  for (const auto& [key, value] : values.items()) {
    const auto before = stored.value(key, nlohmann::json()), underWay = sent.value(key, nlohmann::json());
    if (value != before || value != underWay) changes[key] = std::array{before, underWay, value};
  }
  if (changes.empty())
    Preferences::Delete(GetKeptName(*backend));
  else
    Preferences::Set(GetKeptName(*backend), changes.dump());
}

ServerUserRegistry::Changes ServerUserRegistry::ReadKept() const {
  try {
    const auto kept = ParseJson(Preferences::Get(GetKeptName(*backend), "{}"));
    Changes changes;
    for (const auto& [key, change] : kept.items()) changes[key] = {change.at(0), change.at(1), change.at(2)};
    return changes;
  } catch (const std::exception& error) {
    Logger(this).LogWarning("What the last run has left to store can't be read: {0}", error.what());
    return {};
  }
}

// Returns on how many days a start has missed the states since one has last found them.
static int64_t AddMissedDay(const IBackend& backend) {
  const auto today = " " + std::to_string(ServerTime::UnixTimestamp() / (24 * 60 * 60));
  auto days = Preferences::Get(GetMissedName(backend), "");
  if (days.find(today) == std::string::npos) days += today;
  Preferences::Set(GetMissedName(backend), days);
  return std::ranges::count(days, ' ');
}

// --- Loading

void ServerUserRegistry::Load() {
  Logger(this).LogInfo("[ServerUserRegistry] preload player registry");
  const auto onError = Guarded(this, [this](const auto& error) { OnLoadError(error); });
  backend->PlayerStatus->GetPlayer(Guarded(this, [this](const auto& player) { Ask(player, 1); }), onError, true);
}

void ServerUserRegistry::OnLoadError(const Ptr<ErrorResponseData>& error) {
  Logger(this).LogError("[ServerUserRegistry] player registry load error\n\n{0}", error->ToText());
  Finish(error);
}

// Without his states, an experienced player would begin the tutorial again, which is stored from the end of its first operation on.
// Whoever lost that answer has at least other states, or this device still has to store it.
bool ServerUserRegistry::BelongTo(const playerstatus::UserGetResponseData& player, const nlohmann::json& states, const Changes& kept) {
  constexpr int highestInFirstOperation = 3;
  const auto has = [&](const char* key) { return !Utils::FetchRegistryData(states, key).is_null(); };
  const auto tutorial = kept.find("tutorial");
  const bool isNotYetStored = tutorial != kept.end() && tutorial->second.Before.is_null();
  const auto level = player.Account.Level;
  const bool isNew = level == 1 && player.Account.Experience == 0;
  return isNew || has("tutorial") || has("realm") || isNotYetStored || (!states.empty() && level >= 1 && level <= highestInFirstOperation);
}

// A server that has lost sight of the states for a moment finds them again.
void ServerUserRegistry::Ask(const Ptr<playerstatus::UserGetResponseData>& player, int attempt) {
  constexpr int mostAttempts = 3;
  const auto onAnswer = [=, this](const nlohmann::json& data, int) {
    const auto states = FindStates(data, backend->PlayerId);
    const auto kept = ReadKept();
    if (BelongTo(*player, states, kept))
      GoOnWith(states, kept);
    else if (attempt < mostAttempts)
      Ask(player, attempt + 1);
    else
      GoOnWithout(kept);
  };
  const auto onError = [this](const auto& error) { OnLoadError(error); };
  const FormFields fields{{"json", nlohmann::json::array({GetFullKey()}).dump()}};
  const auto request =
      New<ServerBackendWWW>(backend->GetServiceApiUrl(), "get/index", fields, Guarded(this, onAnswer), Guarded(this, onError));
  request->Kind = RequestKind::Read;
  if (attempt > 1) request->Attempts.Wait(Attempts::SecondsBetween);
  backend->Send(request);
}

// What another device has changed meanwhile stays as it is.
void ServerUserRegistry::GoOnWith(const nlohmann::json& states, const Changes& kept) {
  Preferences::Delete(GetMissedName(*backend));
  const auto implyTutorial = [](nlohmann::json& each) { StoreImpliedState(each, "realm", Utils::FetchRegistryData(each, "realm")); };
  stored = states;
  implyTutorial(stored);
  sent = values = stored;
  for (const auto& [key, change] : kept) {
    const auto now = stored.value(key, nlohmann::json());
    if (now == change.Before || now == change.UnderWay) values[key] = change.Wanted;
  }
  implyTutorial(values);
  Begin();
}

// The player goes on with what this device knows: the states that it still has to store. Unless these tell otherwise, he has finished the
// tutorial.
void ServerUserRegistry::GoOnWithout(const Changes& kept) {
  constexpr int daysUntilLost = 7;
  Logger(this).LogWarning("[ServerUserRegistry] the states of an experienced player are missing");
  onServer = AddMissedDay(*backend) < daysUntilLost ? OnServer::Missing : OnServer::Lost;
  stored["tutorial"]["IsTutorialActive"] = false;
  sent = values = stored;
  for (const auto& [key, change] : kept) {
    stored[key] = change.Before;
    sent[key] = change.UnderWay;
    values[key] = change.Wanted;
  }
  for (auto* each : {&stored, &sent, &values}) StoreImpliedState(*each, "tutorial", each->at("tutorial"));
  Begin();
}

void ServerUserRegistry::Begin() {
  Keep();
  if (values != stored || onServer == OnServer::Lost) SendChanges({}, {});
  Logger(this).LogInfo("[ServerUserRegistry] initialized");
  Finish(nullptr);
}

// --- Storing

void ServerUserRegistry::Write(const std::string& key, nlohmann::json value, OnSuccess<bool> onSuccess, OnError onError) {
  const auto write = [=, this] {
    StoreImpliedState(values, key, value);
    if (Utils::FetchRegistryData(values, key) == value) return onSuccess(true);
    Utils::StoreRegistryData(values, key, value);
    Keep();
    SendChanges(onSuccess, onError);
  };
  WhenLoaded(write, onError);
}

// They are filled in when the request is sent.
void ServerUserRegistry::SendChanges(OnSuccess<bool> onSuccess, OnError onError) {
  backend->Send(RequestKind::Store, "put/index", {}, [=](const nlohmann::json&) { onSuccess(true); }, std::move(onError));
}

void ServerUserRegistry::Remove(const std::string& key, OnSuccess<bool> onSuccess, OnError onError) {
  Write(key, nullptr, std::move(onSuccess), std::move(onError));
}

Ptr<ServerBackendWWW> ServerUserRegistry::BatchRequests(const DelayedNetworkRequestManager::Requests& requests) {
  const auto answerAll = [=, this](const auto& answer) {
    if (backend->IsFinishing()) return;  // those who wrote them are gone
    ErrorCollector errors;
    for (const auto& request : requests) errors.Run([&] { answer(*request); });
    errors.Finish();
  };
  const auto onSuccess = [=](const nlohmann::json& data, int version) {
    answerAll([&](const ServerBackendWWW& request) { request.OnSuccess(data, version); });
  };
  const auto difference = Utils::RemoveUnchangedTokens(values, onServer == OnServer::Lost ? nlohmann::json::object() : stored);
  if (difference.empty() || onServer == OnServer::Missing) {
    onSuccess(true, 0);
    return nullptr;
  }
  sent = values;
  Keep();
  nlohmann::json changes;
  Utils::StoreRegistryData(changes, GetFullKey(), difference);
  const auto onStored = [=, this](const nlohmann::json& data, int version) {
    onServer = OnServer::Found;
    stored = sent;
    Keep();
    onSuccess(data, version);
  };
  const auto onError = [=, this](const Ptr<ErrorResponseData>& error) {
    if (onServer == OnServer::Lost)
      onServer = OnServer::Missing;  // the next run tries again
    else
      TakeBack();
    Keep();
    answerAll([&](const ServerBackendWWW& request) { ResponseHandler::HandleError(request, error); });
  };
  const auto& first = *requests.front();
  const auto batch = New<ServerBackendWWW>(first.BaseUrl, first.Endpoint, FormFields{{"json", changes.dump()}}, onStored, onError);
  batch->Kind = RequestKind::Store;
  return batch;
}

// Values that have been written again since are kept, and will be sent.
void ServerUserRegistry::TakeBack() {
  for (const auto& [key, value] : sent.items())
    if (const auto old = stored.value(key, nlohmann::json()); value != old && values[key] == value) values[key] = old;
  sent = stored;
}

}  // namespace vantor::backend
