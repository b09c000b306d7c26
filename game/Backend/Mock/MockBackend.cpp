#include "game/Backend/Mock/MockBackend.h"

#include <nlohmann/json.hpp>

#include "game/Backend/Mock/MockAuth.h"
#include "game/Backend/Mock/MockBackendVersion.h"
#include "game/Backend/Mock/MockCheats.h"
#include "game/Backend/Mock/MockFriends.h"
#include "game/Backend/Mock/MockRealTimeOperations.h"
#include "game/Backend/Mock/MockRegistry.h"
#include "game/Backend/Mock/MockRequest.h"
#include "game/Backend/PlayerStatus/ServerPlayerStatus.h"
#include "game/Backend/ServerServices.h"
#include "game/Backend/Shop/ServerShop.h"
#include "game/Core/Random.h"
#include "game/Core/Saving.h"
#include "game/Core/ServerTime.h"

namespace vantor::backend::mock {

MockBackend::MockBackend() {
  AddServerServices(*this);
  Auth = New<MockAuth>(this);
  Version = New<MockBackendVersion>(this);
  Cheats = New<MockCheats>(this);
  Friends = New<MockFriends>(this);
  PlayerStatus = New<playerstatus::ServerPlayerStatus>(this);
  Shop = New<shop::ServerShop>(this);
  RealTimeOperations = New<MockRealTimeOperations>(this);
  GameRegistry = New<MockGameRegistry>(this);
  UserRegistry = New<MockRegistry>(this, server->State.PlayerStatus.Id);
}

Ptr<IBackendRegistry> MockBackend::GetPlayerRegistry(int playerId) {
  if (playerId == server->State.PlayerStatus.Id) return UserRegistry;
  return New<MockRegistry>(this, playerId);
}

void MockBackend::Ask(std::function<nlohmann::json()> question, Receiver receiver, OnError onError, RequestKind kind) {
  const auto deal = [=]() -> Call {
    try {
      const auto answer = question();
      return [=] {
        try {
          receiver(answer);
        } catch (const Error& error) {
          onError(New<ErrorResponseData>("#", error.what(), kind == RequestKind::Read ? Outcome::Refused : Outcome::Uncertain));
        }
      };
    } catch (const MockRefusal& refusal) {
      const auto error = New<ErrorResponseData>(refusal.Code, refusal.what());
      return [=] { onError(error); };
    }
  };
  const int number = PlaceInQueue::GetNumber();
  waiting.insert(std::ranges::upper_bound(waiting, number, {}, &Waiting::Number),
                 {number, time + core::Random::Between(0.f, Latency), deal});
}

void MockBackend::Update(float dt) {
  const Ptr<MockBackend> keepAlive = this;  // an answer may end the game
  time += dt;
  server->GetMilliseconds();  // notices if the device's clock was set back
  ServerTime::Lead = server->State.PlayerStatus.ClockLead;
  const auto isDue = [&](const Waiting& entry) { return entry.DueAt <= time && !PlaceInQueue::IsKeptBefore(entry.Number); };
  const auto later = std::stable_partition(waiting.begin(), waiting.end(), isDue);
  const std::vector<Waiting> due(std::make_move_iterator(waiting.begin()), std::make_move_iterator(later));
  waiting.erase(waiting.begin(), later);

  std::vector<Call> answers;
  for (const auto& entry : due) answers.push_back(entry.Deal());
  Store(!answers.empty());
  ErrorCollector errors;
  for (const auto& answer : answers) errors.Run(answer);
  errors.Finish();
}

void MockBackend::Store(bool mayHaveChanged) {
  try {
    if (mayHaveChanged) server->Save();
    if (time < writeOutAt) return;
    writeOutAt = time + 1;
    if (isUnsaved) server->Save();
    isUnsaved = false;
    server->WriteOutOne();
  } catch (const std::exception& error) {  // retried each second
    isUnsaved = true;
    core::Saving::ReportFailure(error);
  }
}

// Among missions, only errands simulate failures.
void MockBackend::FailOnDemand(const std::string& asked, const MockRequest& request) const {
  if (MockResponse == ResponseType::Success) return;
  static const std::map<std::string, std::pair<const char*, const char*>> errors{
      {"user/get", {"playerError", "Failed to retrieve current player status"}},
      {"user/logout", {"logoutError", "Logout failed!"}},
      {"user/version", {"getRequiredClientVersionError", "Failed to get required client version"}},
      {"flag", {"playerFlagError", "Failed to retrieve current player flag"}},
      {"currency", {"shopFindAllError", "Failed to retrieve shop items"}},
      {"user/counters", {"operationPointsError", "Failed to retrieve current player operation points"}},
      {"mission/games", {"autoMissionsFindAllError", "Failed to retrieve auto missions"}},
      {"mission/accept", {"autoMissionsStartError", "Failed to start auto mission"}},
      {"mission/abort", {"autoMissionsCancelError", "Failed to cancel auto mission"}},
      {"mission/claim", {"autoMissionsClaimError", "Failed to claim auto mission reward"}}};
  if (asked == "shop/buy") throw MockRefusal("1", "Failed to buy item ", request.GetText("identifier"));
  if (asked == "mission/claim" && request.GetFlag("do_pay"))
    throw MockRefusal("autoMissionsCompleteError", "Failed to complete auto mission immediately");
  const bool isOperation = asked == "mission/accept"
                               ? request.GetText("type") != "auto"
                               : request.Has("game_id") && request.GetInt("game_id") == server->State.Operations.GameId;
  if (const auto error = errors.find(asked); error != errors.end() && !isOperation)
    throw MockRefusal(error->second.first, error->second.second);
}

void MockBackend::Send(RequestKind kind, const std::string& endpoint, FormFields fields, Receiver receiver, OnError onError, Asking asking,
                       std::string) {
  if (kind == RequestKind::Read && asking == Asking::UntilAnswered) onError = {};  // a failure on demand lasts
  const auto ask = [=, this] {
    FailOnDemand(endpoint, MockRequest(fields));
    return server->Answer(endpoint, fields);
  };
  Ask(ask, std::move(receiver), std::move(onError), kind);
}

}  // namespace vantor::backend::mock
