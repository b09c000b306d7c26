#include "game/Backend/RealTimeOperations/ServerRealTimeOperations.h"

#include <nlohmann/json.hpp>

#include "engine/Core/Json.h"
#include "engine/Core/TextValue.h"
#include "game/Backend/AutoMissions/IBackendAutoMissions.h"
#include "game/Backend/RealTimeOperations/OperationCatalogue.h"
#include "game/Backend/RealTimeOperations/RealTimeEventTypeUtil.h"

namespace vantor::backend::realtimeoperations {

using automissions::MissionAcceptResponseData;
using vantor::realtimeoperations::MedalType;
using AreaEvents = std::vector<Ptr<ServerRealTimeAreaEvent>>;
using FinishedEvents = std::map<RealTimeEventType, int>;

// Reads a table of the game registry. A missing one is reported as a server error, and still counts as done.
template <class Row>
static void FetchRows(IServerBackend& backend, const char* key, const char* ifMissing, auto read, auto onDone, OnError onError) {
  backend.GameRegistry->Get<std::vector<Row>>(
      key,
      [=, &backend](const std::optional<std::vector<Row>>& rows) {
        if (rows)
          read(*rows);
        else
          backend.OnServerErrorDefault(New<ErrorResponseData>("", ifMissing), MessageErrorCodes::BACKEND_GET_REGISTRY);
        onDone();
      },
      onError);
}

void ServerRealTimeOperations::FindAll(OnSuccess<Ptr<FindAllResponseData>> onSuccess, OnError onError) {
  const auto response = New<FindAllResponseData>();
  const auto missions = std::make_shared<std::vector<MissionsRegistryData>>();
  // The last of six responses completes the result; the first error aborts it.
  const auto missing = std::make_shared<int>(6);
  const auto arrived = [=, this] {
    if (--*missing != 0) return;
    response->Areas = CreateAreas(*missions, response->Objectives);
    SetNewerEventsAside(*missions, *response);
    onSuccess(response);
  };
  const auto failed = [=](const Ptr<ErrorResponseData>& error) {
    if (std::exchange(*missing, 0) > 0) onError(error);
  };
  const auto storeIn = [=](auto& field) {  // a field of the response, which arrived keeps alive
    return [=, &field](const auto& value) {
      field = value;
      arrived();
    };
  };

  backend->UserRegistry->GetOrDefault<AreaEvents>(
      "area_events",
      [=](const AreaEvents& areas) {
        response->AreaEvents = areas;
        for (const auto& area : areas)
          for (auto& event : area->Events) event.EventDifficulty = std::max(event.EventDifficulty, 1);
        arrived();
      },
      failed);
  GetLastTenSpawnedEvents(storeIn(response->LastTenSpawnedEvents), failed);
  GetLastTenPlayedEvents(storeIn(response->LastTenPlayedEvents), failed);
  backend->UserRegistry->GetOrDefault<std::map<std::string, float>>("event_best_times", storeIn(response->EventBestTimes), failed);
  FetchRows<MissionsRegistryData>(
      *backend, "missions", "Received no RTE events from server", [=](const auto& rows) { *missions = rows; }, arrived, failed);
  FetchRows<ObjectivesRegistryData>(
      *backend, "objectives", "Received no objectives from server",
      [=](const auto& rows) { response->Objectives = CreateObjectives(rows); }, arrived, failed);
}

// What a newer client has put on the map stays stored, though nobody here learns of it. So does everything if the table came empty.
void ServerRealTimeOperations::SetNewerEventsAside(const std::vector<MissionsRegistryData>& missions, FindAllResponseData& found) {
  const auto isOffered = [&](const std::string& id) {
    return std::ranges::any_of(found.Areas, [&](const auto& area) {
      return std::ranges::any_of(area->Events, [&](const auto& event) { return event->ServerId == id; });
    });
  };
  const auto isSeen = [&](const ServerRealTimeAreaEvent::EventValues& entry) {
    const auto& id = entry.EventIdentifier;
    return !missions.empty() && (isOffered(id) || std::ranges::count(missions, id, &MissionsRegistryData::MissionId) == 0);
  };
  newerEvents.clear();
  for (const auto& area : found.AreaEvents) {
    const auto newer = std::ranges::stable_partition(area->Events, isSeen);
    newerEvents[area->AreaIdentifier].assign(newer.begin(), newer.end());
    area->Events.erase(newer.begin(), newer.end());
  }
}

void ServerRealTimeOperations::FindFinishedEvents(int playerId, OnSuccess<Ptr<FindFinishedEventsResponseData>> onSuccess, OnError onError) {
  backend->GetPlayerRegistry(playerId)->GetOrDefault<FinishedEvents>(
      "finished_events",
      [=](const FinishedEvents& counts) {
        auto response = New<FindFinishedEventsResponseData>();
        for (const auto type : ValuesOf<RealTimeEventType>()) {
          const auto found = counts.find(type);
          const int count = found == counts.end() ? 0 : found->second;
          if (!RealTimeEventTypeUtil::IsShowable(type, count)) continue;
          const auto& finished = response->FinishedEventTypes.emplace_back(New<ServerFinishedRealTimeEventType>());
          finished->Type = type;
          finished->Count = count;
        }
        onSuccess(response);
      },
      onError);
}

void ServerRealTimeOperations::AddFinishedEventType(RealTimeEventType realTimeEventType) {
  AddToStored("finished_events." + ToName(realTimeEventType), 1);
}

// Touches only this number: what a newer client counts beside it, or in another way, stays as it is.
void ServerRealTimeOperations::AddToStored(const std::string& key, int gained) {
  const auto onError = [=](const Ptr<ErrorResponseData>& error) { Console::Error("Counting " + key + " failed: " + error->ToText()); };
  backend->UserRegistry->GetOrDefault<Value>(
      key,
      [=, this](const Value& stored) {
        if (const auto count = stored.IsNone() ? 0 : ParseNumber<int>(stored.ToText()))
          backend->UserRegistry->Put(key, *count + gained, {}, onError);
      },
      onError);
}

struct ServerRealTimeOperations::Victory : Object {
  int GameId = 0;
  Ptr<ServerOperationResult> Result;
  std::function<void()> StartNext;  // it waits for the answer
  FIELDS(Victory, GameId, Result)
};

void ServerRealTimeOperations::Start(const std::string& operationId, RealTimeOperationType operationType, int difficultiyLevel,
                                     OnSuccess<Ptr<StartResponseData>> onSuccess, OnError onError) {
  // The server knows one operation at a time: the next would take the place of a victory that still waits for its reward.
  if (backend->HurryKeptRequests()) {
    using Codes = ResponseError::Codes;
    const auto* reason = backend->IsLineAway() ? Codes::NoConnection : Codes::Throttled;
    return onError(New<ErrorResponseData>(reason, "the last victory has to be sent first"));
  }
  if (unanswered) {
    unanswered->StartNext = [=, this] { Start(operationId, operationType, difficultiyLevel, onSuccess, onError); };
    return;
  }
  backend->Change<Ptr<MissionAcceptResponseData>>(
      "mission/accept",
      {{"identifier", operationId},
       {"type", operationType == RealTimeOperationType::Event ? "event" : "mission"},
       {"difficulty", difficultiyLevel}},
      [=](const Ptr<MissionAcceptResponseData>& accepted) {
        auto response = New<StartResponseData>();
        response->ServerId = accepted->MissionId;
        response->TYP = accepted->TYP;
        onSuccess(response);
      },
      onError);
}

// --- Victories

void ServerRealTimeOperations::Finish(int gameId, const Ptr<ServerOperationResult>& result,
                                      OnSuccess<Ptr<MissionCompleteResponseData>> onSuccess, OnError onError) {
  const auto victory = New<Victory>();
  victory->GameId = gameId;
  victory->Result = result;
  unanswered = victory;
  const auto goOn = [=, this] {
    unanswered = nullptr;
    if (const auto start = std::exchange(victory->StartNext, nullptr)) start();
  };
  const auto onPaid = [=](const Ptr<MissionCompleteResponseData>& response) {
    goOn();
    onSuccess(response);
  };
  const auto onFailed = [=, this](const Ptr<ErrorResponseData>& error) {
    const bool isLost = error->Outcome == Outcome::Uncertain;
    if (isLost || error->FindPassingReason()) SendLateVictory(*victory);
    goOn();
    onError(isLost ? New<ErrorResponseData>(ResponseError::Codes::Throttled, "the answer was lost") : error);
  };
  SendVictory(*victory, onPaid, onFailed, Asking::Quietly);
}

// It goes out before anything is read, so the player finds his reward.
void ServerRealTimeOperations::FinishFromLastRun(const std::string& kept) {
  const auto victory = FromJson<Victory>(ParseJson(kept));
  if (!victory->Result) throw FormatError("a victory has no result");
  SendLateVictory(*victory);
}

void ServerRealTimeOperations::SendLateVictory(const Victory& victory) {
  const auto& result = victory.Result;
  const auto onDecided = [=, this](const Ptr<MissionCompleteResponseData>& answer) { LateDecision(result, answer); };
  const auto onError = [=, this](const Ptr<ErrorResponseData>& error) {
    if (error->Outcome == Outcome::Uncertain) return FindOutDecision(result);
    Console::Warn("Server | A late victory doesn't count: " + error->ToText());
    onDecided(nullptr);
  };
  SendVictory(victory, onDecided, onError, Asking::UntilAnswered);
}

// An answer was lost, so it has probably counted. The player's balance will show whether he was rewarded, but his medal is asked for only
// here.
void ServerRealTimeOperations::FindOutDecision(const Ptr<ServerOperationResult>& result) {
  Count(*result);
  const auto& id = result->OperationId;
  const auto onMedals = [=, this](const std::map<std::string, std::string>& medals) {
    const auto answer = New<MissionCompleteResponseData>();
    if (const auto won = medals.find(id); won != medals.end()) answer->AchievedMedal = won->second;
    LateDecision(result, answer);
  };
  backend->Read<std::map<std::string, std::string>>("mission/medals", {{"identifiers", Texts{id}}}, onMedals, {}, Asking::UntilAnswered);
}

void ServerRealTimeOperations::SendVictory(const Victory& victory, OnSuccess<Ptr<MissionCompleteResponseData>> onSuccess, OnError onError,
                                           Asking asking) {
  const auto& result = victory.Result;
  FormFields fields{{"game_id", victory.GameId}, {"time_spent", static_cast<int>(result->UsedTime)}, {"exp_bonus", result->ExpBonus}};
  for (const auto& [counter, value] : result->Counters)
    if (player::IsBackendCounter(counter)) fields.Add(player::CounterId::ToName(counter).c_str(), value);
  backend->Change<Ptr<MissionCompleteResponseData>>(
      "mission/complete_event", fields,
      [=, this](const Ptr<MissionCompleteResponseData>& response) {
        Count(*result);
        onSuccess(response);
      },
      onError, asking, WriteJson(victory).dump());
}

// In the statistics that the server leaves to the game.
void ServerRealTimeOperations::Count(const ServerOperationResult& victory) {
  AddFinishedEventType(victory.FinishedEventType);
  for (const auto& [counter, value] : victory.Counters)
    if (!player::IsBackendCounter(counter)) AddToStored("counters." + ToName(counter), value);
}

void ServerRealTimeOperations::Abort(int gameId, OnSuccess<> onSuccess, OnError onError) {
  // If the answer is lost, the next start ends it on the server at the latest.
  const auto onFailed = [=](const Ptr<ErrorResponseData>& error) { error->Outcome == Outcome::Uncertain ? onSuccess() : onError(error); };
  backend->Change("mission/abort", {{"game_id", gameId}}, onSuccess, onFailed, Asking::Quietly);
}

void ServerRealTimeOperations::Skip(int gameId, OnSuccess<> onSuccess, OnError onError) {
  backend->Change("mission/skip", {{"game_id", gameId}}, onSuccess, onError);
}

void ServerRealTimeOperations::UnitCallIn(int operationServerId, const std::string& unitType, bool useEmeralds,
                                          OnSuccess<Ptr<UnitCallInResponseData>> onSuccess, OnError onError) {
  backend->Change(
      "mission/call",
      {{"game_id", operationServerId}, {"identifier", unitType}, {"mode", "manual"}, {"units", 1}, {"use_emeralds", useEmeralds}},
      onSuccess, onError);
}

void ServerRealTimeOperations::PresetUnitCallIn(int operationServerId, bool useEmeralds, OnSuccess<Ptr<UnitCallInResponseData>> onSuccess,
                                                OnError onError) {
  backend->Change("mission/call", {{"game_id", operationServerId}, {"mode", "auto"}, {"use_emeralds", useEmeralds}}, onSuccess, onError);
}

void ServerRealTimeOperations::UnitCallBack(const std::string& unitType, OnSuccess<Ptr<UnitCallBackResponseData>> onSuccess,
                                            OnError onError) {
  const std::string message = "The server has no way to call a unit back.";
  Console::Error(message);
  onError(New<ErrorResponseData>("1", message));
}

void ServerRealTimeOperations::SaveAreaEvents(const AreaEvents& areaData, OnSuccess<> onSuccess, OnError onError) {
  AreaEvents stored;
  for (const auto& area : areaData) {
    auto& events = stored.emplace_back(New<ServerRealTimeAreaEvent>(*area))->Events;
    const auto& newer = newerEvents[area->AreaIdentifier];
    events.insert(events.end(), newer.begin(), newer.end());
  }
  backend->UserRegistry->Put("area_events", stored, [=](bool) { onSuccess(); }, onError);
}

void ServerRealTimeOperations::GetLastTenSpawnedEvents(OnSuccess<Texts> onSuccess, OnError onError) {
  backend->UserRegistry->GetOrDefault("last_ten_spawned", onSuccess, onError);
}

void ServerRealTimeOperations::SaveLastTenSpawnedEvents(const Texts& list, OnSuccess<> onSuccess, OnError onError) {
  backend->UserRegistry->Put("last_ten_spawned", list, [=](bool) { onSuccess(); }, onError);
}

void ServerRealTimeOperations::GetLastTenPlayedEvents(OnSuccess<Texts> onSuccess, OnError onError) {
  backend->UserRegistry->GetOrDefault("last_ten_played", onSuccess, onError);
}

void ServerRealTimeOperations::SaveLastTenPlayedEvents(const Texts& list, OnSuccess<> onSuccess, OnError onError) {
  backend->UserRegistry->Put("last_ten_played", list, [=](bool) { onSuccess(); }, onError);
}

void ServerRealTimeOperations::GetMedals(const Texts& operationIds, OnSuccess<Ptr<GetMedalsResponseData>> onSuccess, OnError onError) {
  backend->Read<std::map<std::string, std::string>>(
      "mission/medals", {{"identifiers", operationIds}},
      [=](const std::map<std::string, std::string>& medals) {
        auto response = New<GetMedalsResponseData>();
        for (const auto& [operation, name] : medals) {
          MedalType medal;
          if (!TryParseMedalName(name, medal))
            Console::Error("[ServerRealtimeOperations.GetMedals] Could not parse medal '" + name + "' from backend");
          response->Medals[operation] = {medal, operation};
        }
        onSuccess(response);
      },
      onError);
}

void ServerRealTimeOperations::GetRTECounters(const Texts& operationIds, OnSuccess<Ptr<RTECountersResponseData>> onSuccess,
                                              OnError onError) {
  backend->Read<std::map<std::string, std::string>>(
      "mission/rte_counters", {{"identifiers", operationIds}},
      [=](const std::map<std::string, std::string>& counters) {
        auto response = New<RTECountersResponseData>();
        for (const auto& [operation, text] : counters) {
          const auto count = ParseNumber<int>(text);
          response->Counters[operation] = count.value_or(0);
          if (!count) Console::Error("[ServerRealtimeOperations.GetRTECounters] Could not parse counter '" + text + "' from backend");
        }
        onSuccess(response);
      },
      onError);
}

}  // namespace vantor::backend::realtimeoperations
