/*
 * Extends the server-backed operations with two calls that the mock handles itself.
 * FindFinishedEvents lets the base class ask first and then appends the player's wins to its
 * response, while UnitCallBack makes up its response from the request alone.
 */
#include "game/Backend/Mock/MockRealTimeOperations.h"

#include <nlohmann/json.hpp>

namespace vantor::backend::mock {

// Credits each mission to the first of its maps only, and adds up missions that share it: 2 and 3
// wins on one map give 5. Records whose mission is not in the game data are skipped.
static std::map<std::string, int> CountWinsByMap(const MockServer& server) {
  std::map<std::string, int> wins;
  for (const auto& [id, record] : server.State.Operations.Records)
    if (const auto* mission = server.GameData.FindMission(id); mission && !mission->MapName.empty() && record.Wins > 0)
      wins[mission->MapName.front()] += record.Wins;
  return wins;
}

void MockRealTimeOperations::FindFinishedEvents(int playerId, OnSuccess<Ptr<realtimeoperations::FindFinishedEventsResponseData>> onSuccess,
                                                OnError onError) {
  // Runs when the base response arrives, so it counts the wins as they are then, not as they were
  // at the call.
  const auto addWins = [=, server = mockBackend->GetServer()](const Ptr<realtimeoperations::FindFinishedEventsResponseData>& response) {
    // The records belong to the local player, so the response for anyone else passes unchanged.
    if (playerId != server->State.PlayerStatus.Id) return onSuccess(response);
    for (const auto& [map, count] : CountWinsByMap(*server)) {
      const auto& finished = response->FinishedEvents.emplace_back(New<realtimeoperations::ServerFinishedEventData>());
      finished->EventType = map;
      finished->Count = count;
    }
    onSuccess(response);
  };
  ServerRealTimeOperations::FindFinishedEvents(playerId, addWins, onError);
}

void MockRealTimeOperations::UnitCallBack(const std::string& unitType,
                                          OnSuccess<Ptr<realtimeoperations::UnitCallBackResponseData>> onSuccess, OnError onError) {
  const auto answer = [=](const nlohmann::json&) {
    auto response = New<realtimeoperations::UnitCallBackResponseData>();
    response->UnitType = unitType;
    onSuccess(response);
  };
  // The work given to Ask is empty and its result is ignored, since no server state changes here.
  // Ask still decides between answer and onError.
  mockBackend->Ask([] { return nullptr; }, answer, onError);
}

}  // namespace vantor::backend::mock
