#pragma once

#include "engine/Core/FieldsInSource.h"
#include "game/Features/Leaderboards/Contexts/CommonContentContext.h"

namespace vantor::backend::leagues {
struct LeagueLevelUpDownData;
}

namespace vantor::leaderboards {

class LeagueLevelContext;
struct PlayerLeagueHqLevelData;
struct PlayerLeagueInitializedData;

// The group in which the player or the syndicate competes this season.
class LeagueContext : public CommonContentContext {
 public:
  LeagueContext();
  ~LeagueContext() override;

  Ptr<LeagueLevelContext> League;
  Property<bool> IsEmpty;  // there is no group to show; the rows are those of an earlier one
  Property<std::string> WhyEmpty;
  FIELDS_IN_SOURCE(LeagueContext)

 protected:
  void ExplainEmptiness(bool isLost, const char* otherwise);  // lost: the server did not tell the group
};

class PlayerLeagueContext : public LeagueContext {
 public:
  Property<bool> EmptyBecauseHQTooLow;
  Property<int> LeagueMinHqLevel;
  Property<std::string> PlayerName, PlayerFlag;
  FIELDS(PlayerLeagueContext, BASE(LeagueContext), EmptyBecauseHQTooLow, LeagueMinHqLevel, PlayerName, PlayerFlag)

 private:
  void SetEventListeners() override;
  void OnGetHqData(const Ptr<PlayerLeagueHqLevelData>& data);
  void OnLeagueInitialized(const Ptr<PlayerLeagueInitializedData>& data);
  void ShowNextLeague(const Ptr<backend::leagues::LeagueLevelUpDownData>& rules);
  void PopulatePlayerLeague(const Ptr<PlayerLeagueInitializedData>& data);
};

class SyndicateLeagueContext : public LeagueContext {
 public:
  Property<bool> HasSyndicate;
  FIELDS(SyndicateLeagueContext, BASE(LeagueContext), HasSyndicate)

 private:
  void SetEventListeners() override;
  void OnLeagueInitialized(const GameEvent& event);
};

}  // namespace vantor::leaderboards
