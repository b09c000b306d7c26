#pragma once
#include <nlohmann/json_fwd.hpp>

#include "game/Backend/Mock/MockBackendDataSerializer.h"
#include "game/Backend/Mock/MockGameData.h"
#include "game/Backend/Mock/MockRefusal.h"
#include "game/Backend/Mock/MockRequest.h"
#include "game/Backend/Mock/MockState.h"

namespace vantor::backend::mock {

class MockService;
class MockAutoMissions;
class MockBackendConstructions;
class MockDailyScore;
class MockInventory;
class MockLeagues;
class MockOperations;
class MockPlayerStatus;
class MockUnits;

// A game server for one player, inside the program: it takes the same requests as the real one and judges them by the same rules.
// Each domain is a service that adds its endpoints.
class MockServer : public Object {
 public:
  static inline bool NewPlayersGetTutorial = true;  // process-wide, because most tests begin after the tutorial

  MockServer();

  // Returns the answer's data. A request that breaks a rule throws a MockRefusal and changes nothing.
  nlohmann::json Answer(const std::string& endpoint, const HttpFields& fields);
  // Saves all changes. Responses must be delivered only after this, so that a crash cannot undo what the player has seen.
  void Save() { serializer.Save(State); }
  void WriteOutOne() { serializer.WriteOutOne(); }
  // Resets to a new player, before or after the tutorial.
  void Reset(bool withTutorial = false);
  const NewPlayerData& GetStartingData() const { return startsWithTutorial ? GameData.TutorialPlayer : GameData.NewPlayer; }

  int64_t GetMilliseconds();  // Unix time; monotonic
  int64_t GetSeconds() { return GetMilliseconds() / 1000; }
  static std::string GetDateText(int64_t seconds);
  // Clients treat a timer as finished during its last second, and so does the server.
  int GetSecondsUntil(int64_t milliseconds) { return static_cast<int>(std::max<int64_t>(0, milliseconds - GetMilliseconds()) / 1000); }

  std::string GetName(int playerId) const;                                    // the player's own or a neighbour's; empty if there is none
  std::string GetFlag(int playerId);                                          // empty until the player has chosen one
  std::optional<NeighbourSyndicateData> FindSyndicateOf(int playerId) const;  // including the current state of the player's own

  // Small states that the features keep under keys, as JSON texts.
  using Registry = std::map<std::string, std::string>;
  Registry& GetRegistry(int playerId);

  // The method returns a described value.
  template <class Service, class Data>
  void Serve(const std::string& endpoint, Service* service, Data (Service::*method)(const MockRequest&)) {
    endpoints[endpoint] = [service, method](const MockRequest& request, const Receiver& receiver) {
      const Data data = (service->*method)(request);
      receiver(ValueTypeOf<Data>(), &data);
    };
  }

  const MockGameData GameData;
  MockState State;

  // The services that other services use.
  Ptr<MockBackendConstructions> Constructions;
  Ptr<MockPlayerStatus> PlayerStatus;
  Ptr<MockUnits> Units;
  Ptr<MockInventory> Inventory;
  Ptr<MockAutoMissions> AutoMissions;
  Ptr<MockOperations> Operations;
  Ptr<MockLeagues> Leagues;
  Ptr<MockDailyScore> DailyScore;

 private:
  using Receiver = std::function<void(const ValueType& type, const void* data)>;

  void Load();
  bool IsSound(const Member& member) const;
  bool ResetOnRequest(const MockRequest& request);

  bool startsWithTutorial = false;
  MockBackendDataSerializer serializer;
  std::vector<Ptr<MockService>> services;
  std::map<std::string, std::function<void(const MockRequest&, const Receiver&)>> endpoints;
  std::map<int, Registry> neighbourRegistries;
};

}  // namespace vantor::backend::mock
