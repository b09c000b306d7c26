#pragma once
#include "engine/Core/FieldsInSource.h"
#include "game/Features/Positioning/Data/GridRotation.h"
#include "game/Shell/GameContext.h"

namespace vantor::player {
class PlayerStatusContext;
struct PlayerFlagUpdatedData;
}  // namespace vantor::player
namespace vantor::syndicate {
struct SyndicateItem;
}

namespace vantor::demolishing {
class DemolitionContext;
}
namespace vantor::research {
class ResearchContext;
}
namespace vantor::units {
class UnitProviderContext;
}  // namespace vantor::units
namespace vantor::upgrading {
class ConstructionUpgradeContext;
}

namespace vantor::constructions {

class AutoMissionSignContext;
class DecoBoostEffectRangeContext;

struct SetLevelData;
struct StatueUpdateData;

// A construction on the HQ map.
class ConstructionContext : public GameContext {
 public:
  ConstructionContext();
  ~ConstructionContext() override;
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
  Property<float> Height;
  Property<std::string> Visualization, GridSprite, FlagTexture;
  Property<int> SyndicateFlagId;

  // Selecting, placing and moving.
  Property<bool> IsSelected, IsSelectionHighlight;
  Property<bool> Positioning, InvalidPosition;
  Property<bool> CanBeStored, ReadyToDestroy;
  Property<bool> ShowDecoBoostEffect{true};
  Collection<Ptr<DecoBoostEffectRangeContext>> DecoBoostEffectRange;

  // Building, upgrading, demolishing.
  Property<float> BuildTime, UpgradeTime;  // seconds left
  Property<bool> BuildOrUpgradeInProgress, UpgradingDisabled;
  Property<bool> UpgradeFromServerApprove;
  Property<bool> ShowUpgradeableIcon, WasUpgraded, UpgradeIconClicked;
  Property<Ptr<upgrading::ConstructionUpgradeContext>> Upgrade;
  Property<Ptr<demolishing::DemolitionContext>> Demolish;
  Property<Ptr<research::ResearchContext>> Research;

  // What it earns.
  Property<bool> HasReward, ShowRewards, SuppressRewardIcon;
  Property<bool> ShowOffers{true};  // what a tap collects or opens; false while something is placed or streets are changed
  Property<int> CreditsReward;
  Property<float> CreditsRewardPercent;
  Property<bool> IsCreditsRewardCollectable{true}, IsCreditsRewardRed;
  Property<std::string> CoinsValue;

  // Its streets and units.
  Property<bool> HasGate, ConnectedToStreet, NotConnectedToExit;
  Property<Ptr<units::UnitProviderContext>> UnitProvider;
  Property<int> UnitsInDepot, MaxUnitsInDepot;
  Property<bool> SpawnUnit;
  Property<int> LoanCount;
  Property<float> LoanTimeRemaining;  // seconds

  // The HQ's signs.
  Collection<Ptr<AutoMissionSignContext>> AutoMissionCount;

  // Commands.
  void OpenContextMenu();
  void OnCollectRewards();
  void OnUpgradeIconClicked();
  void OnMissingStreetClicked();

  using GameContext::Init;
  // Player and VisitingPlayer must be set first.
  void Init(const Ptr<core::EventManager>& eventManager, const Ptr<core::EntityManager>& entityManager, int entityId, bool isTemporary);
  void DeInit() override;
  void Update(float seconds) override;  // called a few times per second
  bool IsTemporary() const { return isTemporary; }
  bool HasFurtherLevel() const;   // that this version of the game opens
  bool IsUpgradable() const;      // now
  int GetConstructionId() const;  // the server's id
  std::string GetNameKey() const;
  int GetShownLevel() const;  // 0 for what has none

  // Events that MapContext forwards.
  void OnConstructionFinished();
  void OnFinishBuildServerResponseReceived() { WaitingForFinishBuildServerResponse = false; }
  void OnUpgradingDisabled() { UpgradingDisabled = true; }
  void OnUpgradingEnabled() { UpgradingDisabled = false; }
  void OnConstructionUpgraded();
  void OnPositioningStarted();
  void OnPositioningEnded();

  bool WaitingForFinishBuildServerResponse = false, WaitingForFinishUpgradeServerResponse = false;
  FIELDS_IN_SOURCE(ConstructionContext)

 protected:
  void SetEventListeners() override;

 private:
  void ListenAsStreet();
  void ListenAsBuilding();

  template <class T>
  Ptr<T> GetComponent() const {
    return EntityManager->GetComponent<T>(EntityId);
  }
  bool TypeIdContains(const std::string& partOfTypeId) const { return TypeId.Get().find(partOfTypeId) != std::string::npos; }
  template <class T, class... Arguments>
  Ptr<T> AddPart(Arguments&&... arguments) {
    auto part = AddSubContext<T>(std::forward<Arguments>(arguments)...);
    part->Init(EventManager, EntityManager);
    return part;
  }
  void ReadComponents();
  void AddParts();
  void CheckTimes();
  void UpdateLevel();

  void OnAddAEs(int count);

  void OnChangeStreetConstruction();
  void OnMarkAsReadyToDestroy() { ReadyToDestroy = true; }
  void OnUnmarkAsReadyToDestroy() { ReadyToDestroy = false; }
  void OnUnmarkAllAsReadyToDestroy() { ReadyToDestroy = false; }

  void IsCheckingUpgradeApprove() { UpgradeFromServerApprove = true; }
  void OnUpgradeServerApprove();
  void OnFinishingBuild();
  void OnFinishingUpgrade();
  void OnIsNotAddedToExit() { NotConnectedToExit = true; }
  void OnIsAddedToExit() { NotConnectedToExit = false; }
  void OnUpdateStreetConnection();
  void OnShowUpgradedIcon();
  void OnStatueUpdate(const Ptr<StatueUpdateData>& data);
  void OnSetLevel(const Ptr<SetLevelData>& data);

  void OnPlayerFlagUpdated(const Ptr<player::PlayerFlagUpdatedData>& data);
  void OnMySyndicateLoaded(const Ptr<syndicate::SyndicateItem>& item);

  void OnSetSelectable(const std::string& partOfTypeId) { IsSelectable |= TypeIdContains(partOfTypeId); }
  void OnSetNotSelectable(const std::string& partOfTypeId) { IsSelectable &= !TypeIdContains(partOfTypeId); }
  void OnSetMovable(const std::string& partOfTypeId) { IsMovable |= TypeIdContains(partOfTypeId); }
  void OnSetNotMovable(const std::string& partOfTypeId) { IsMovable &= !TypeIdContains(partOfTypeId); }

  bool isTemporary = false;
  float upgradedIconSeconds = 0;  // how long it has been shown
};

}  // namespace vantor::constructions
