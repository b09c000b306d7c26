#include "game/Backend/ServerUserRegistry.h"

#include "engine/Core/Json.h"
#include "engine/Scene/Time.h"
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

// Without his states, an experienced player would begin the tutorial again, which is stored from the end of its first operation on.
// Whoever lost that answer has at least other states.
static bool BelongTo(const playerstatus::UserGetResponseData& player, const nlohmann::json& stored, const nlohmann::json& continued) {
  constexpr int highestInFirstOperation = 3;
  const auto has = [&](const char* key) { return !Utils::FetchRegistryData(continued, key).is_null(); };
  const auto level = player.Account.Level;
  const bool isNew = level == 1 && player.Account.Experience == 0;
  return isNew || has("tutorial") || has("realm") || (!stored.empty() && level >= 1 && level <= highestInFirstOperation);
}

static std::string GetKeptName(const IBackend& backend) {
  return "Kept.States " + backend.GetServiceApiUrl() + " " + std::to_string(backend.PlayerId);
}

// What earlier runs had no time to store: each state with what the server had, may have had by then, and should have.
static nlohmann::json ReadKept(const IBackend& backend) {
  const auto text = Preferences::Get(GetKeptName(backend), "");
  return text.empty() ? nlohmann::json::object() : ParseJson(text);
}

// Whether the server shows nothing although it had states before.
static bool HasForgotten(const nlohmann::json& states, const nlohmann::json& kept) {
  return states.empty() && std::ranges::any_of(kept, [](const auto& changes) { return !changes.at(0).is_null(); });
}

static std::string GetMissedName(const IBackend& backend) {
  return "Missed.States " + backend.GetServiceApiUrl() + " " + std::to_string(backend.PlayerId);
}

// Returns on how many days a start has missed the states since one has last found them.
static int64_t AddMissedDay(const IBackend& backend) {
  const auto today = " " + std::to_string(ServerTime::UnixTimestamp() / (24 * 60 * 60));
  auto days = Preferences::Get(GetMissedName(backend), "");
  if (!days.ends_with(today)) days += today;
  Preferences::Set(GetMissedName(backend), days);
  return std::ranges::count(days, ' ');
}

void ServerUserRegistry::Load() {
  Logger(this).LogInfo("[ServerUserRegistry] preload player registry");
  const auto onError = Guarded(this, [this](const auto& error) { OnLoadError(error); });
  backend->PlayerStatus->GetPlayer(Guarded(this, [this](const auto& player) { Ask(player, 1); }), onError, true);
}

void ServerUserRegistry::OnLoadError(const Ptr<ErrorResponseData>& error) {
  Logger(this).LogError("[ServerUserRegistry] player registry load error\n\n{0}", error->ToText());
  Finish(error);
}

// A server that has lost sight of the states for a moment finds them again. Whoever plays without his has finished the tutorial; what he
// does is kept on this device, and is stored once the server must have lost them for good.
void ServerUserRegistry::Ask(const Ptr<playerstatus::UserGetResponseData>& player, int attempt) {
  constexpr int mostAttempts = 3, daysUntilLost = 7;
  const auto onAnswer = [=, this](const nlohmann::json& data, int) {
    auto states = FindStates(data, backend->PlayerId);
    auto continued = GoOnWithLastRun(states);
    const bool areFound = BelongTo(*player, states, HasForgotten(states, ReadKept(*backend)) ? states : continued);
    if (!areFound && attempt < mostAttempts) return Ask(player, attempt + 1);
    if (areFound) {
      Preferences::Delete(GetMissedName(*backend));
    } else {
      Logger(this).LogWarning("[ServerUserRegistry] the states of an experienced player are missing");
      areMissing = AddMissedDay(*backend) < daysUntilLost;
      continued["realm"] = "main";
      if (areMissing) states["realm"] = "main";  // so that this isn't stored either
    }
    Begin(std::move(states), std::move(continued));
  };
  const auto onError = [this](const auto& error) { OnLoadError(error); };
  const FormFields fields{{"json", nlohmann::json::array({GetFullKey()}).dump()}};
  const auto request =
      New<ServerBackendWWW>(backend->GetServiceApiUrl(), "get/index", fields, Guarded(this, onAnswer), Guarded(this, onError));
  request->Kind = RequestKind::Read;
  if (attempt > 1) request->NotBefore = Time::RealNow() + ServerBackend::SecondsBetweenRepeats;
  backend->Send(request);
}

void ServerUserRegistry::Begin(nlohmann::json states, nlohmann::json continued) {
  for (auto* each : {&states, &continued}) StoreImpliedState(*each, "realm", Utils::FetchRegistryData(*each, "realm"));
  sent = stored = std::move(states);
  values = std::move(continued);
  Keep();
  if (values != stored) SendChanges({}, {});
  Logger(this).LogInfo("[ServerUserRegistry] initialized");
  Finish(nullptr);
}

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
  if (areMissing) return onSuccess(true);
  backend->Send(RequestKind::Store, "put/index", {}, [=](const nlohmann::json&) { onSuccess(true); }, std::move(onError));
}

void ServerUserRegistry::Remove(const std::string& key, OnSuccess<bool> onSuccess, OnError onError) {
  Write(key, nullptr, std::move(onSuccess), std::move(onError));
}

Ptr<ServerBackendWWW> ServerUserRegistry::BatchRequests(const DelayedNetworkRequestManager::Requests& requests) {
  sent = values;
  Keep();
  const auto difference = Utils::RemoveUnchangedTokens(sent, stored);
  nlohmann::json changes;
  Utils::StoreRegistryData(changes, GetFullKey(), difference);

  const auto answerAll = [=, this](const auto& answer) {
    if (backend->IsFinishing()) return;  // those who wrote them are gone
    ErrorCollector errors;
    for (const auto& request : requests) errors.Run([&] { answer(*request); });
    errors.Finish();
  };
  const auto onSuccess = [=](const nlohmann::json& data, int version) {
    answerAll([&](const ServerBackendWWW& request) { request.OnSuccess(data, version); });
  };
  if (difference.empty()) {
    onSuccess(true, 0);
    return nullptr;
  }
  const auto onStored = [=, this](const nlohmann::json& data, int version) {
    stored = sent;
    Keep();
    onSuccess(data, version);
  };
  const auto onError = [=, this](const Ptr<ErrorResponseData>& error) {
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

// --- From one run to the next

// What was kept before the states went missing goes on once they are found.
void ServerUserRegistry::Keep() const {
  auto kept = areMissing ? ReadKept(*backend) : nlohmann::json::object();
  for (const auto& [key, value] : values.items()) {
    const auto before = stored.value(key, nlohmann::json()), underWay = sent.value(key, nlohmann::json());
    if (value != before || value != underWay) kept[key] = nlohmann::json::array({before, underWay, value});
  }
  if (kept.empty())
    Preferences::Delete(GetKeptName(*backend));
  else
    Preferences::Set(GetKeptName(*backend), kept.dump());
}

// What another device has changed meanwhile stays as it is.
nlohmann::json ServerUserRegistry::GoOnWithLastRun(nlohmann::json states) const {
  try {
    auto continued = states;
    const auto kept = ReadKept(*backend);
    for (const auto& [key, changes] : kept.items()) {
      const auto now = states.value(key, nlohmann::json());
      if (now == changes.at(0) || now == changes.at(1)) continued[key] = changes.at(2);
    }
    return continued;
  } catch (const std::exception& error) {
    Logger(this).LogWarning("What the last run has left to store can't be read: {0}", error.what());
    Preferences::Delete(GetKeptName(*backend));
    return states;
  }
}

}  // namespace vantor::backend
