#pragma once
#include "engine/Core/FieldsInSource.h"
#include "game/Features/Player/Contexts/PlayerStatisticsContext.h"

namespace vantor::constructionareas {
class PlayerConstructionAreasContext;
}
namespace vantor::flags {
class SelectFlagContext;
}
namespace vantor::backend::playerstatus {
struct CountersResponseData;
}
namespace vantor::shop {
struct BoosterActivationData;
}
namespace vantor::syndicate {
struct SyndicateItem;
}

namespace vantor::player {

// The player as all screens show them, or another player whose profile was fetched.
class PlayerStatusContext : public GameContext {
 public:
  PlayerStatusContext();
  ~PlayerStatusContext() override;

  int EntityId = 0;  // the player's

  Property<std::string> Name;
  Property<std::string> VisitedPlayerFlag;
  Property<bool> Loaded;  // a fetched profile

  Property<int> Level, ParagonLevel;
  Property<bool> HasParagonLevel, IsMaxLevel;
  Property<int> CurrentExperience, RequiredExperience, RequiredExperienceForSlider;
  Property<int> ViewCurrentExperience, AdditiveExperience;  // for the animated bar

  Property<bool> ExperienceBoostActive;
  Property<std::string> ActiveExperienceBoostIdentifier;
  Property<int> RemainingExperienceBoostMissions;
  Property<int64_t> DisabledExperienceBoostTimestamp;
  Property<float> RemainingExperienceBoostSeconds;

  Property<int> OperationPoints, SeasonOperationPoints;
  Property<int> LeagueLevel, MedalLevel, MedalId;
  Property<int> PlayerLeaguePreviousRank, PlayerLeaguePreviousTop;

  Property<bool> HasSyndicate;
  Property<std::string> SyndicateName;
  Property<int> SyndicateIconId, SyndicateLeagueLevel{1};
  Property<int> SyndicateLeaguePreviousRank, SyndicateLeaguePreviousTop;

  // Created once the player's data has arrived.
  Property<Ptr<constructionareas::PlayerConstructionAreasContext>> ConstructionAreas;
  Property<Ptr<PlayerStatisticsContext>> Statistics;
  Property<Ptr<flags::SelectFlagContext>> Flags;

  // These also update the dependent properties.
  void SetLevel(int level);
  void SetLeagueLevel(int leagueLevel);

  void Update(float seconds) override;
  FIELDS_IN_SOURCE(PlayerStatusContext)

 protected:
  void SetEventListeners() override;

 private:
  void OnPlayerAdded(int entityId);
  void OnPlayerNameUpdated(int entityId);
  void OnPlayerExperienceUpdated(int entityId);
  void OnPlayerExperienceBoostUpdated(int entityId);
  void OnOperationPointsChanged(int entityId);
  void OnPlayerLeagueUpdated(int entityId);
  void OnCountersReceived(const Ptr<backend::playerstatus::CountersResponseData>& counters);
  void OnUiCountersChanged(const Ptr<UiCountersData>& data);
  void OnAskForBoosterActivation(const Ptr<shop::BoosterActivationData>& booster);
  void OnMySyndicateLoaded(const Ptr<syndicate::SyndicateItem>& syndicate);
  void OnShownPlayerChanged(int entityId);

  void ChooseFirstFlag();
  void UpdateBoostTime();
  void CountExperienceUp(float seconds);

  int shownId = 0;  // whose name, experience and points are shown: the player's, or during a visit the host's
  bool firstExperienceUpdate = true;
  int experienceUpCountingValue = 0;  // per second
  float pastCountingTime = 0;         // since counting began
};

}  // namespace vantor::player
