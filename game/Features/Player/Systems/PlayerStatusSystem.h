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

// Mirrors the server's player record in the player's entity. During a visit, the entity shows the HQ's owner.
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
  void OnVisitingPlayer() { isVisiting = true; }
  void OnLeavePlayer();
  void OnPlayerVisited(const Ptr<visiting::PlayerVisitedData>& data);
  void OnPlayerLeft(const Ptr<visiting::PlayerLeftData>& data);
  void ShowCounters(const std::map<std::string, int>& counters);

  // Server requests, each with a callback for its response
  void GetPlayer(bool useCachedData, std::function<void(const PlayerRecord&)> onReceived);
  void GetCounters(bool useCachedData);
  void OnCountersReceived(const Ptr<backend::playerstatus::CountersResponseData>& counters);

  // Component setters; each raises an event
  void SetName(const std::string& username, const std::string& name);
  void SetOwnExperience(const PlayerRecord& player);
  void SetExperience(int level, int experience);
  void UpdateOwnLevel(int level, bool levelDiffers);
  void SetExperienceBoost(const PlayerRecord& player);
  void SetFlag(const std::string& flag);
  void SetLanguage(const std::string& language);
  void SetLeague(const PlayerRecord& player);
  void SetOperationPoints(int points, int leaguePoints);

  template <class T>
  Ptr<T> Get() const {  // null until the player is loaded
    return PlayerEntity::Id == 0 ? nullptr : EntityManager->GetComponent<T>(PlayerEntity::Id);
  }
  void Announce(EventWith<int> event) { EventManager->QueueEvent(event, int(PlayerEntity::Id)); }

  bool initialized = false;
  PlayerData loadedData = PlayerData::None;

  bool isVisiting = false;  // ends before Visit::IsOn: what the server tells on the way home is about the player
  bool isReturningToHq = false;
  int savedPlayerLevel = 0;                 // the player's last announced level
  bool isReceivedLevelUpAtOtherHQ = false;  // on the way back
  bool forceLevelUpEvent = false;           // so it is announced once more at home
};

}  // namespace vantor::player
