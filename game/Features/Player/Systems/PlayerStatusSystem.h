#pragma once
#include "game/Backend/BackendSystem.h"
#include "game/Backend/PlayerStatus/UserGetResponseData.h"
#include "game/Core/PerGame.h"
#include "game/Features/Player/Data/PlayerEntity.h"
#include "game/Features/Player/Events/PlayerEvents.h"

namespace vantor::backend::playerstatus {
struct CountersResponseData;
}
namespace vantor::currency {
struct UpdateBalanceData;
}
namespace vantor::visiting {
struct PlayerLeftData;
struct PlayerVisitedData;
}  // namespace vantor::visiting

namespace vantor::player {

// The parts of the player's record that must have arrived before the player is complete.
ENUM(PlayerData, None, Name = 1, Experience = 2, ExperienceBoost = 4, Flag = 8, OperationPoints = 16, Language = 32, All = 63)

// Mirrors the server's player record in the player's entity. The host of a visit has an entity of his own, which screens then show.
class PlayerStatusSystem : public BackendSystemSingleton<PlayerStatusSystem> {
 public:
  static constexpr const char* DefaultFlag = "deutschland";

  // "1.3.0" is 10300. Parts that are not numbers count as 0.
  static int versionToNumber(const std::string& version);
  static std::string numberToVersion(int number);
  static bool IsMaxLevel(int level);

  void Init(const Ptr<core::IAttributeTable>& configuration) override;
  void DeInit() override;
  FIELDS(PlayerStatusSystem, BASE(BackendSystem))

 private:
  using PlayerRecord = backend::playerstatus::UserGetResponseData;

  // Loading
  void OnInit();
  void OnPlayerReceived(const PlayerRecord& player);
  void OnPlayerDataLoaded(PlayerData part);
  void OnAccountVersionReceived(const std::string& storedVersion);
  int UpdateAccountVersion(const std::string& storedVersion);

  // Requests of other features
  void OnChangeFlag(const std::string& flag);
  void OnGetFlag();
  void OnUpdateCredits(const core::GameEvent& event);
  void OnUpdateCreditsAndExperience(const core::GameEvent& event);
  void OnUpdateExperience();
  void OnUpdateExperienceBoost();
  void OnUpdateLeague();
  void OnUpdateAfterRTE();
  void OnGetProfile(const Ptr<GetProfileData>& request);
  void OnRequestPlayerEntityId() { Announce(PlayerEvent::ReceivePlayerEntityId); }
  void OnSceneLoaded();
  void OnLanguageChanged(const std::string& language);

  // Visits
  void OnPlayerVisited(const Ptr<visiting::PlayerVisitedData>& data);
  void OnPlayerLeft(const Ptr<visiting::PlayerLeftData>& data);
  void Show(int entityId, const std::map<std::string, int>& counters);

  // Server requests, each with a callback for its response
  void GetPlayer(bool useCachedData, std::function<void(const PlayerRecord&)> onReceived);
  void GetCounters(bool useCachedData);
  void OnCountersReceived(const Ptr<backend::playerstatus::CountersResponseData>& counters);

  // Setters of the components of the player or the host; each raises an event
  void SetName(int entityId, const std::string& username, const std::string& name);
  void SetExperience(int entityId, int level, int experience);
  void SetFlag(int entityId, const std::string& flag);
  void SetOperationPoints(int entityId, int points, int leaguePoints);
  void SetOwnExperience(const PlayerRecord& player) { SetExperience(PlayerEntity::Id, player.Account.Level, player.Account.Experience); }
  void SetExperienceBoost(const PlayerRecord& player);
  void SetLanguage(const std::string& language);
  void SetLeague(const PlayerRecord& player);

  template <class T>
  Ptr<T> Get() const {  // null until the player is loaded
    return PlayerEntity::Id == 0 ? nullptr : EntityManager->GetComponent<T>(PlayerEntity::Id);
  }
  void Announce(EventWith<int> event) { EventManager->QueueEvent(event, int(PlayerEntity::Id)); }

  bool initialized = false;
  PlayerData loadedData = PlayerData::None;

  int hostId = 0, shownId = 0;  // the second is the first during a visit, else the player
  int announcedLevel = 0;       // the player's highest
};

}  // namespace vantor::player
