#pragma once
#include "game/Features/Constructions/Contexts/AutoMissionSignContext.h"
#include "game/Features/Constructions/Contexts/DecoBoostContexts.h"
#include "game/Features/Demolishing/Contexts/DemolitionContext.h"
#include "game/Features/Player/Contexts/PlayerStatusContext.h"
#include "game/Features/Positioning/Data/GridRotation.h"
#include "game/Features/Research/Contexts/ResearchContexts.h"
#include "game/Features/Units/Contexts/UnitProviderContext.h"
#include "game/Features/Upgrading/Contexts/ConstructionUpgradeContext.h"

namespace vantor::constructions {

// A construction on the HQ map.
class ConstructionContext : public GameContext {
 public:
  bool IsMovable = false;
  bool IsSelectable = true;
  int EmeraldCost = 0, TYPCost = 0, REPCost = 0;  // while it is being placed

  Property<int> EntityId;
  Property<std::string> TypeId;
  Property<int> Level, MaxLevel;
  Property<Ptr<player::PlayerStatusContext>> Player;
  Property<bool> VisitingPlayer;

  // Where it stands and how it looks.
  Property<Vector2I> Position, SizeInTiles;
  Property<GridRotation> Rotation;
  Property<Ptr<List<Vector2I>>> Tiles;
  Property<glm::vec3> WorldPosition, VisualizationPosition;
  Property<float> Height;
  Property<std::string> Visualization, GridSprite, FlagTexture;
  Property<int> SyndicateFlagId;
  Property<bool> AmbientPersonsActive{true};

  // Choosing, placing and moving.
  Property<bool> IsSelected, IsSelectionHighlight;
  Property<bool> Positioning, InvalidPosition;
  Property<bool> TryToLift;
  Property<float> LiftUpTimePercent;
  Property<bool> CanBeStored, ReadyToDestroy;
  Property<bool> ShowDecoBoostEffect{true};
  Collection<Ptr<DecoBoostEffectRangeContext>> DecoBoostEffectRange;

  // Building, upgrading, demolishing.
  Property<float> BuildTime, UpgradeTime;  // seconds left
  Property<bool> BuildOrUpgradeInProgress, UpgradingDisabled;
  Property<int> RequestProgress{1};  // 0 while the server is asked
  Property<bool> UpgradeFromServerApprove, WaitingForStartBuildServerResponse;
  Property<bool> ShowUpgradeableIcon, WasUpgraded, UpgradeIconClicked;
  Property<Ptr<upgrading::ConstructionUpgradeContext>> Upgrade;
  Property<Ptr<demolishing::DemolitionContext>> Demolish;
  Property<Ptr<research::ResearchContext>> Research;

  // What it earns.
  Property<bool> HasReward, RewardsAvailable, ShowRewards, SuppressRewardIcon;
  Property<int> CreditsReward;
  Property<float> CreditsRewardPercent;
  Property<bool> IsCreditsRewardCollectable{true}, IsCreditsRewardRed;
  Property<std::string> CoinsValue, CoinsBaseValue, CoinsBonusValue, ExpValue;
  Property<int> RewardTextAlpha;

  // Its streets and units.
  Property<bool> ConnectedToStreet, NotConnectedToExit;
  Property<Ptr<units::UnitProviderContext>> UnitProvider;
  Property<int> UnitsInDepot, MaxUnitsInDepot;
  Property<bool> SpawnUnit;
  Property<int> LoanCount;
  Property<float> LoanTimeRemaining, LoanTimeDuration;  // seconds

  // The HQ's signs.
  Property<bool> MissionsAvailable, RealTimeEventAvailable;
  Collection<Ptr<AutoMissionSignContext>> AutoMissionCount;
  FIELDS(ConstructionContext, BASE(GameContext), EntityId, TypeId, Level, MaxLevel, Player, VisitingPlayer, Position, SizeInTiles, Rotation,
         Tiles, WorldPosition, VisualizationPosition, Height, Visualization, GridSprite, FlagTexture, SyndicateFlagId, AmbientPersonsActive,
         IsSelected, IsSelectionHighlight, Positioning, InvalidPosition, TryToLift, LiftUpTimePercent, CanBeStored, ReadyToDestroy,
         ShowDecoBoostEffect, DecoBoostEffectRange, BuildTime, UpgradeTime, BuildOrUpgradeInProgress, UpgradingDisabled, RequestProgress,
         UpgradeFromServerApprove, WaitingForStartBuildServerResponse, ShowUpgradeableIcon, WasUpgraded, UpgradeIconClicked, Upgrade,
         Demolish, Research, HasReward, RewardsAvailable, ShowRewards, SuppressRewardIcon, CreditsReward, CreditsRewardPercent,
         IsCreditsRewardCollectable, IsCreditsRewardRed, CoinsValue, CoinsBaseValue, CoinsBonusValue, ExpValue, RewardTextAlpha,
         ConnectedToStreet, NotConnectedToExit, UnitProvider, UnitsInDepot, MaxUnitsInDepot, SpawnUnit, LoanCount, LoanTimeRemaining,
         LoanTimeDuration, MissionsAvailable, RealTimeEventAvailable, AutoMissionCount)
};

}  // namespace vantor::constructions
