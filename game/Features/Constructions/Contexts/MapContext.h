#pragma once
#include "game/Features/Constructions/Contexts/ConstructionContext.h"
#include "game/Features/Constructions/Contexts/DecoBoostContexts.h"
#include "game/Features/Constructions/Events/ConstructionEvents.h"

namespace vantor::decoboost {
struct AffectedConstructionsChangedData;
struct DecoBoostComponent;
}  // namespace vantor::decoboost
namespace vantor::ground {
class GroundContext;
struct GroundData;
}  // namespace vantor::ground
namespace vantor::positioning {
class PositioningContext;
struct PositioningStartedData;
struct PositioningChangedData;
struct PositioningEndedData;
struct PositioningObjectDeselectedData;
}  // namespace vantor::positioning
namespace vantor::selection {
struct SelectionChangedData;
}

namespace vantor::constructions {

// The HQ map with all that stands on it.
class MapContext : public GameContext {
 public:
  Property<Ptr<player::PlayerStatusContext>> Player;
  Property<bool> VisitingPlayer, LoadingFinished;

  Collection<Ptr<ConstructionContext>> Constructions;
  Collection<Ptr<ConstructionContext>> Buildings, Decorations;  // the same, sorted
  Collection<Ptr<ConstructionContext>> Boosters;                // the decorations with signs over them
  Collection<Ptr<ground::GroundContext>> Grounds;
  Collection<Ptr<DecoBoostTextContext>> DecoBoostTexts;

  Property<Ptr<ConstructionContext>> PositionedConstruction;  // the one being placed, or null
  Property<bool> ShowWaterDepotPlacement;

  MapContext();
  ~MapContext() override;
  // The first match, or null.
  Ptr<ConstructionContext> GetConstruction(int entityId) const;
  Ptr<ConstructionContext> GetConstruction(const std::string& typeId) const;
  // The centre of the first construction of this type, or the origin if there is none.
  glm::vec3 FindBuildingPosition(const std::string& typeId) const;
  static glm::vec3 CalculateBuildingWorldPosition(const ConstructionContext& construction);

  void DeInit() override;
  void Update(float seconds) override;
  FIELDS_IN_SOURCE(MapContext)

 protected:
  void SetEventListeners() override;

 private:
  using ConstructionHandler = void (ConstructionContext::*)();
  void Forward(int entityId, ConstructionHandler handler) const;

  void OnConstructionAdded(const Ptr<ConstructionAddedData>& data);
  void OnConstructionRemoved(const Ptr<ConstructionRemovedData>& data);
  void OnUpdateConstruction(int entityId);
  void OnSceneLoaded() { LoadingFinished = true; }
  void OnSceneChanging();
  void OnSelectionChanged(const Ptr<selection::SelectionChangedData>& data);
  void OnEnableSelectionHighlight(const Ptr<List<int>>& entityIds) { SetHighlight(*entityIds, true); }
  void OnDisableSelectionHighlight(const Ptr<List<int>>& entityIds) { SetHighlight(*entityIds, false); }
  void SetHighlight(const List<int>& entityIds, bool isHighlighted);

  void OnConstructionFinished(int entityId) { Forward(entityId, &ConstructionContext::OnConstructionFinished); }
  void OnFinishBuildServerResponseReceived(const Ptr<core::EntityIdData>& data);
  void OnConstructionUpgraded(int entityId) { Forward(entityId, &ConstructionContext::OnConstructionUpgraded); }
  void OnUpgradingDisabled(int entityId) { Forward(entityId, &ConstructionContext::OnUpgradingDisabled); }
  void OnUpgradingEnabled(int entityId) { Forward(entityId, &ConstructionContext::OnUpgradingEnabled); }
  void OnPlayerFlagUpdated(const Ptr<player::PlayerFlagUpdatedData>& data);
  void OnGroundAdded(const Ptr<ground::GroundData>& data);
  void OnClearGround();
  void OnVisitingPlayer() { VisitingPlayer = true; }
  void OnLeavingPlayer() { VisitingPlayer = false; }

  void OnPositioningStarted(const Ptr<positioning::PositioningStartedData>& data);
  void OnPositioningChanged(const Ptr<positioning::PositioningChangedData>& data);
  void OnPositioningEnded(const Ptr<positioning::PositioningEndedData>& data);
  void OnPositioningAborted(int entityId);
  void OnPositioningDeselected(const Ptr<positioning::PositioningObjectDeselectedData>& data);
  void UpdatePositioningMenu(float seconds);
  void ClosePositioningMenu();
  void HideWaterDepotPlacement();
  static void ShowPlace(ConstructionContext& construction, bool isValid);
  static void SetLocalPositionHeight(float height, int entityId);

  void AddDecoBoostEffectRange(ConstructionContext& decoration, decoboost::DecoBoostComponent& boost) const;
  void OnAffectedConstructionsChanged(const Ptr<decoboost::AffectedConstructionsChangedData>& data);
  void OnClearAffectedConstruction();
  DecoBoostTextContext& ShowDecoBoost(ConstructionContext& building);
  void SetShowDecoBoostEffect(bool isShown) const;  // for all antennas

  void OnDisableUpdate();
  void OnEnableUpdate();
  void OnEnableUpdateAndDisableDecoBoost();

  std::string flagName;  // the player's flag
  float secondsSinceConstructionUpdate = 0;
  Ptr<positioning::PositioningContext> positioningMenu;
  float secondsToPositioningMenu = 0;  // for a menu that was requested when placing began
};

}  // namespace vantor::constructions
