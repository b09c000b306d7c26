#include "game/Backend/ServerUserRegistry.h"

#include "game/Backend/PlayerStates.h"
#include "game/Backend/PlayerStatus/IBackendPlayerStatus.h"
#include "game/Backend/ResponseHandler.h"
#include "game/Backend/ServerBackend.h"
#include "game/Backend/ServerRegistryDataUtils.h"
#include "game/Core/Logging/LogFactory.h"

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

void ServerUserRegistry::Load() {
  Logger(this).LogInfo("[ServerUserRegistry] preload player registry");
  const auto onError = Guarded(this, [this](const Ptr<ErrorResponseData>& error) {
    Logger(this).LogError("[ServerUserRegistry] player registry load error\n\n{0}", error->ToText());
    Finish(error);
  });
  const auto onStates = Guarded(this, [this](const nlohmann::json& data) {
    values = known = stored = FindStates(data, backend->PlayerId);
    GoOnWithLastRun();
    Logger(this).LogInfo("[ServerUserRegistry] initialized");
    StoreImpliedState(values, "realm", Utils::FetchRegistryData(values, "realm"));
    Finish(nullptr);
  });
  const auto onPlayer = Guarded(this, [=, this](const auto&) {
    backend->Send(RequestKind::Read, "get/index", {{"json", nlohmann::json::array({GetFullKey()}).dump()}}, onStates, onError);
  });
  backend->PlayerStatus->GetPlayer(onPlayer, onError, true);
}

void ServerUserRegistry::Write(const std::string& key, nlohmann::json value, OnSuccess<bool> onSuccess, OnError onError) {
  const auto write = [=, this] {
    StoreImpliedState(values, key, value);
    if (Utils::FetchRegistryData(values, key) == value) return onSuccess(true);
    Utils::StoreRegistryData(values, key, value);
    SendChanges(onSuccess, onError);
  };
  WhenLoaded(write, onError);
}

// They are filled in when the request is sent.
void ServerUserRegistry::SendChanges(OnSuccess<bool> onSuccess, OnError onError) {
  backend->Send(
      RequestKind::Store, "put/index", {}, [=](const nlohmann::json&) { onSuccess(true); }, std::move(onError));
}

void ServerUserRegistry::Remove(const std::string& key, OnSuccess<bool> onSuccess, OnError onError) {
  Write(key, nullptr, std::move(onSuccess), std::move(onError));
}

Ptr<ServerBackendWWW> ServerUserRegistry::BatchRequests(const DelayedNetworkRequestManager::Requests& requests) {
  const auto before = std::exchange(known, values);
  const auto difference = Utils::RemoveUnchangedTokens(values, before);
  nlohmann::json changes;
  Utils::StoreRegistryData(changes, GetFullKey(), difference);

  const auto answerAll = [requests](const auto& answer) {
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
  const auto onStored = [=, this, sent = values](const nlohmann::json& data, int version) {
    stored = sent;
    onSuccess(data, version);
  };
  const auto onError = [=, this, sent = values](const Ptr<ErrorResponseData>& error) {
    TakeBack(sent, before);
    answerAll([&](const ServerBackendWWW& request) { ResponseHandler::HandleError(request, error); });
  };
  const auto& first = *requests.front();
  const auto batch = New<ServerBackendWWW>(first.BaseUrl, first.Endpoint, FormFields{{"json", changes.dump()}}, onStored, onError);
  batch->Kind = RequestKind::Store;
  return batch;
}

// Values that have been written again since are kept, and will be sent.
void ServerUserRegistry::TakeBack(const nlohmann::json& refused, const nlohmann::json& before) {
  for (const auto& [key, value] : refused.items()) {
    const auto old = before.value(key, nlohmann::json());
    if (value == old) continue;
    if (values[key] == value) values[key] = old;
    known[key] = old;
  }
}

// --- From one run to the next

static std::string DescribePlayer(const IBackend& backend) { return backend.GetServiceApiUrl() + std::to_string(backend.PlayerId); }

void ServerUserRegistry::KeepForNextRun() {
  if (values != stored) LastRun[DescribePlayer(*backend)] = {stored, values};
}

// What another device has changed meanwhile stays as it is.
void ServerUserRegistry::GoOnWithLastRun() {
  const auto last = LastRun.extract(DescribePlayer(*backend));
  if (!last) return;
  const auto& [before, now] = last.mapped();
  for (const auto& [key, value] : now.items()) {
    const auto old = before.value(key, nlohmann::json());
    if (value != old && stored.value(key, nlohmann::json()) == old) values[key] = value;
  }
  SendChanges({}, {});
}

}  // namespace vantor::backend
