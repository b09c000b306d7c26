#pragma once
#include "game/Features/Leaderboards/Contexts/CommonEntryContext.h"

namespace vantor::leaderboards {

class PlayerLadderEntryContext : public CommonEntryContext {
 public:
  Property<int> MedalLevel, MedalId;
  Property<std::string> Region;
  FIELDS(PlayerLadderEntryContext, BASE(CommonEntryContext), MedalLevel, MedalId, Region)
};

class SyndicateLadderEntryContext : public CommonEntryContext {
 public:
  Property<int> MedalLevel, MedalId;
  Property<std::string> Region;
  FIELDS(SyndicateLadderEntryContext, BASE(CommonEntryContext), MedalLevel, MedalId, Region)
};

class PlayerLadderContext : public CommonContentContext {
 public:
  Collection<Ptr<PlayerLadderEntryContext>> PlayerLadderEntryContexts;
  Property<int> LadderModeId{1};
  Property<std::string> PlayerRegion;
  Property<bool> FilterButtonsEnabled, GlobalFilterButton{true}, RegionFilterButton, FriendsFilterButton;
  FIELDS(PlayerLadderContext, BASE(CommonContentContext), PlayerLadderEntryContexts, LadderModeId, PlayerRegion, FilterButtonsEnabled,
         GlobalFilterButton, RegionFilterButton, FriendsFilterButton)
};

class SyndicateLadderContext : public CommonContentContext {
 public:
  Collection<Ptr<SyndicateLadderEntryContext>> SyndicateLadderEntryContexts;
  Property<int> LadderModeId{1};
  Property<std::string> PlayerRegion;
  Property<bool> FilterButtonsEnabled, GlobalFilterButton{true}, RegionFilterButton;
  FIELDS(SyndicateLadderContext, BASE(CommonContentContext), SyndicateLadderEntryContexts, LadderModeId, PlayerRegion, FilterButtonsEnabled,
         GlobalFilterButton, RegionFilterButton)
};

}  // namespace vantor::leaderboards
