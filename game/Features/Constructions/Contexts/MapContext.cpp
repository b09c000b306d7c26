#include "game/Features/Constructions/Contexts/MapContext.h"

#include "engine/Scene/World.h"
#include "game/Camera/Events/CameraEvents.h"
#include "game/Core/TypeIdComparator.h"
#include "game/Core/VectorExtensions.h"
#include "game/Features/Building/Events/BuildEvents.h"
#include "game/Features/Constructions/Components/ConstructionComponents.h"
#include "game/Features/Constructions/Data/GridWorldConverter.h"
#include "game/Features/DecoBoost/Components/DecoBoostComponent.h"
#include "game/Features/DecoBoost/Events/DecoBoostEvents.h"
#include "game/Features/DecoBoost/Utils/DecoBoostUtils.h"
#include "game/Features/Demolishing/Contexts/DemolitionContext.h"
#include "game/Features/Ground/Contexts/GroundContext.h"
#include "game/Features/Ground/Events/GroundEvents.h"
#include "game/Features/Player/Contexts/PlayerStatusContext.h"
#include "game/Features/Player/Events/PlayerEvents.h"
#include "game/Features/Positioning/Contexts/PositioningContext.h"
#include "game/Features/Positioning/Data/GridRotationUtils.h"
#include "game/Features/Positioning/Events/PositioningEvents.h"
#include "game/Features/RealTimeOperations/Paths/SplineWindow.h"
#include "game/Features/Selection/Events/SelectionEvents.h"
#include "game/Features/Shop/Events/ShopUIEvent.h"
#include "game/Features/Tutorial/Data/TutorialState.h"
#include "game/Features/Upgrading/Components/UpgradeComponents.h"
#include "game/Features/Upgrading/Events/UpgradeEvents.h"
#include "game/Features/Visiting/Events/VisitingEvents.h"
#include "game/Shell/EntityGameObjectMap.h"
#include "game/Shell/Events/LoadingEvents.h"
#include "game/Shell/SceneManager.h"

namespace vantor::constructions {

using building::BuildEvent;
using decoboost::DecoBoostComponent;
using decoboost::DecoBoostEvent;
using positioning::GridRotationUtils;
using positioning::PositioningEvent;
using visiting::VisitPlayerEvent;

FIELDS_OF(MapContext, BASE(GameContext), Player, VisitingPlayer, LoadingFinished, Constructions, Buildings, Decorations, Boosters, Grounds,
          DecoBoostTexts, PositionedConstruction, ShowWaterDepotPlacement)

MapContext::MapContext() = default;
MapContext::~MapContext() = default;

void MapContext::SetEventListeners() {
  Listen(ConstructionEvent::ConstructionAdded, &MapContext::OnConstructionAdded);
  Listen(ConstructionEvent::ConstructionRemoved, &MapContext::OnConstructionRemoved);
  Listen(ConstructionEvent::UpdateConstruction, &MapContext::OnUpdateConstruction);
  Listen(ConstructionEvent::SceneLoaded, &MapContext::OnSceneLoaded);
  Listen(ConstructionEvent::SceneLoadedFromRoot, &MapContext::OnSceneLoaded);
  Listen(ConstructionEvent::EnableSelectionHighlight, &MapContext::OnEnableSelectionHighlight);
  Listen(ConstructionEvent::DisableSelectionHighlight, &MapContext::OnDisableSelectionHighlight);
  Listen(BuildEvent::ConstructionFinished, &MapContext::OnConstructionFinished);
  Listen(BuildEvent::FinishBuildServerResponseReceived, &MapContext::OnFinishBuildServerResponseReceived);
  Listen(upgrading::UpgradeEvent::ConstructionUpgraded, &MapContext::OnConstructionUpgraded);
  Listen(upgrading::UpgradeEvent::UpgradingDisabled, &MapContext::OnUpgradingDisabled);
  Listen(upgrading::UpgradeEvent::UpgradingEnabled, &MapContext::OnUpgradingEnabled);
  Listen(player::PlayerEvent::PlayerFlagUpdated, &MapContext::OnPlayerFlagUpdated);
  Listen(ground::GroundEvent::AddNewGround, &MapContext::OnGroundAdded);
  Listen(ground::GroundEvent::ClearGround, &MapContext::OnClearGround);
  Listen(selection::SelectionEvent::SelectionChanged, &MapContext::OnSelectionChanged);
  Listen(VisitPlayerEvent::VisitingPlayer, &MapContext::OnVisitingPlayer);
  Listen(VisitPlayerEvent::LeavingPlayer, &MapContext::OnLeavingPlayer);
  Listen(PositioningEvent::PositioningStarted, &MapContext::OnPositioningStarted);
  Listen(PositioningEvent::PositioningChanged, &MapContext::OnPositioningChanged);
  Listen(PositioningEvent::PositioningEnded, &MapContext::OnPositioningEnded);
  Listen(PositioningEvent::PositioningAborted, &MapContext::OnPositioningAborted);
  Listen(PositioningEvent::PositioningObjectSelected, &MapContext::ClosePositioningMenu);
  Listen(PositioningEvent::PositioningObjectDeselected, &MapContext::OnPositioningDeselected);
  Listen(DecoBoostEvent::AffectedConstructionsChanged, &MapContext::OnAffectedConstructionsChanged);
  Listen(DecoBoostEvent::ClearAffectedConstruction, &MapContext::OnClearAffectedConstruction);
  Listen(camera::FullScreenUiCameraEvent::Enable, &MapContext::OnDisableUpdate);
  Listen(camera::FullScreenUiCameraEvent::Disable, &MapContext::OnEnableUpdate);
  Listen(shell::LoadingEvent::RealTimeEventLoadingFinished, &MapContext::OnDisableUpdate);
  Listen(shell::LoadingEvent::RescueBaseLoadingFinished, &MapContext::OnEnableUpdateAndDisableDecoBoost);
  Listen(shop::ShopUIEvent::OperationMapOpened, &MapContext::OnDisableUpdate);
  Listen(shop::ShopUIEvent::OperationMapClosed, &MapContext::OnEnableUpdateAndDisableDecoBoost);
  if (shell::SceneManager::Instance) shell::SceneManager::Instance->SceneChanging.Add(this, &MapContext::OnSceneChanging);
}

void MapContext::DeInit() {
  GameContext::DeInit();
  if (shell::SceneManager::Instance) shell::SceneManager::Instance->SceneChanging.RemoveAll(this);
  if (const auto menu = std::exchange(positioningMenu, nullptr)) menu->DeInit();
  PositionedConstruction = nullptr;
  for (const auto& construction : Constructions) construction->DeInit();
  Constructions.Clear();
  Buildings.Clear();
  Decorations.Clear();
  Boosters.Clear();
  Grounds.Clear();
  DecoBoostTexts.Clear();
}

void MapContext::Update(float seconds) {
  GameContext::Update(seconds);
  UpdatePositioningMenu(seconds);
  constexpr float updatePeriod = .3f;
  secondsSinceConstructionUpdate += seconds;
  if (secondsSinceConstructionUpdate < updatePeriod) return;
  const float passed = std::exchange(secondsSinceConstructionUpdate, 0.f);
  for (int i = 0; i < Constructions.GetCount(); ++i) Ptr(Constructions[i])->Update(passed);
}

// --- Constructions

Ptr<ConstructionContext> MapContext::GetConstruction(int entityId) const {
  for (const auto& construction : Constructions)
    if (construction->EntityId == entityId) return construction;
  return nullptr;
}

Ptr<ConstructionContext> MapContext::GetConstruction(const std::string& typeId) const {
  for (const auto& construction : Constructions)
    if (construction->TypeId.Get() == typeId) return construction;
  return nullptr;
}

void MapContext::Forward(int entityId, ConstructionHandler handler) const {
  if (const auto construction = GetConstruction(entityId)) ((*construction).*handler)();
}

void MapContext::OnConstructionAdded(const Ptr<ConstructionAddedData>& data) {
  auto construction = New<ConstructionContext>();
  construction->Player = Player;
  construction->VisitingPlayer = VisitingPlayer;
  construction->Init(EventManager, EntityManager, data->EntityId, data->IsTemporary);
  construction->FlagTexture = flagName;
  construction->EmeraldCost = data->EmeraldCost;
  construction->TYPCost = data->TYPCost;
  construction->REPCost = data->REPCost;
  Constructions.Add(construction);

  const std::string& type = construction->TypeId;
  const bool isDecoration = TypeIdComparator::IsDecoration(type) || TypeIdComparator::IsConstructionArea(type);
  (isDecoration ? Decorations : Buildings).Add(construction);
  if (TypeIdComparator::IsAntennaOrStatue(type)) Boosters.Add(construction);
  const auto sceneObject = shell::EntityGameObjectMap::Instance ? shell::EntityGameObjectMap::Instance->Find(data->EntityId) : nullptr;
  if (sceneObject) sceneObject->Name = type;

  construction->ShowDecoBoostEffect = data->IsTemporary;
  if (const auto boost = EntityManager->GetComponent<DecoBoostComponent>(data->EntityId)) AddDecoBoostEffectRange(*construction, *boost);
  EventManager->FireImmediately(ConstructionEvent::ConstructionContextAdded, construction);
}

void MapContext::OnConstructionRemoved(const Ptr<ConstructionRemovedData>& data) {
  const auto construction = GetConstruction(data->EntityId);
  if (!construction) return;
  construction->DeInit();
  Constructions.Remove(construction);
  Buildings.Remove(construction);
  Decorations.Remove(construction);
  Boosters.Remove(construction);
}

void MapContext::OnUpdateConstruction(int entityId) {
  if (const auto construction = GetConstruction(entityId)) {
    construction->Position = EntityManager->GetComponent<PositionComponent>(entityId)->Position;
  }
}

void MapContext::OnFinishBuildServerResponseReceived(const Ptr<core::EntityIdData>& data) {
  Forward(data->EntityId, &ConstructionContext::OnFinishBuildServerResponseReceived);
}

void MapContext::OnPlayerFlagUpdated(const Ptr<player::PlayerFlagUpdatedData>& data) { flagName = data->FlagName; }

void MapContext::OnClearGround() { Grounds.Clear(); }

void MapContext::OnGroundAdded(const Ptr<ground::GroundData>& data) {
  auto ground = New<ground::GroundContext>();
  ground->Visualization = data->Visualization;
  ground->Position = data->Position;
  Grounds.Add(ground);
}

glm::vec3 MapContext::FindBuildingPosition(const std::string& typeId) const {
  const auto construction = GetConstruction(typeId);
  return construction ? CalculateBuildingWorldPosition(*construction) : glm::vec3(0);
}

glm::vec3 MapContext::CalculateBuildingWorldPosition(const ConstructionContext& construction) {
  const GridWorldConverter converter;
  const auto size = GridRotationUtils::RotateSize(construction.SizeInTiles, construction.Rotation);
  const Vector2I corner = construction.Position;
  return (converter.ToWorldPosition(corner) + converter.ToWorldPosition(corner + size)) / 2.f;
}

// --- Selection

void MapContext::OnSelectionChanged(const Ptr<selection::SelectionChangedData>& data) {
  if (const auto old = GetConstruction(data->OldEntityId)) {
    old->IsSelected = false;
    old->IsSelectionHighlight = false;
  }
  const auto chosen = GetConstruction(data->EntityId);
  if (!chosen || (!TutorialState::Allows(Gate::Demolition) && chosen->Demolish.Get() && chosen->Demolish->Allowed)) return;
  chosen->IsSelected = true;
  // The colour of one that is being placed tells whether there is room.
  if (!chosen->Positioning && !VisitingPlayer) chosen->IsSelectionHighlight = true;
}

void MapContext::SetHighlight(const List<int>& entityIds, bool isHighlighted) {
  for (const auto& decoration : Decorations)
    if (std::ranges::find(entityIds, decoration->EntityId.Get()) != entityIds.end()) decoration->IsSelectionHighlight = isHighlighted;
}

// --- What decorations boost

// The range is given for a decoration facing South, because it is drawn inside the decoration's rotating object.
void MapContext::AddDecoBoostEffectRange(ConstructionContext& decoration, DecoBoostComponent& boost) const {
  if (boost.EntireMap) return;
  const auto rotation = EntityManager->GetComponent<RotationComponent>(decoration.EntityId);
  const auto ownRotation = std::exchange(rotation->Rotation, GridRotation::South);
  GridRotationUtils::RotateDecoBoostEffectShape(decoration.EntityId, *EntityManager);
  rotation->Rotation = ownRotation;
  for (const auto& tiles : core::VectorExtensions::GetConnectedComponents(boost.Tiles)) {
    auto range = New<DecoBoostEffectRangeContext>();
    range->Position = core::VectorExtensions::GetTopLeftTile(tiles).value_or(Vector2I());
    range->Size = Vector2F(2.f * core::VectorExtensions::GetWidth(tiles), 2.f * core::VectorExtensions::GetHeight(tiles));
    decoration.DecoBoostEffectRange.Add(range);
  }
}

void MapContext::SetShowDecoBoostEffect(bool isShown) const {
  for (const auto& decoration : Decorations)
    if (!decoration->DecoBoostEffectRange.IsEmpty()) decoration->ShowDecoBoostEffect = isShown;
}

// A building's factor without what is being moved. A building that is moved itself leaves its factor behind.
static float GetRemainingFactor(int buildingId, const upgrading::ConstructionCreditComponent& credits, int movingEntityId) {
  if (movingEntityId == buildingId) return 1;
  const bool losesItsAntenna = movingEntityId && movingEntityId == credits.entityResponsableForCreditsPerHourFactor;
  return std::max(1.f, losesItsAntenna ? credits.creditsPerHourFactorWithoutEntity : credits.CreditsPerHourFactor);
}

void MapContext::OnAffectedConstructionsChanged(const Ptr<decoboost::AffectedConstructionsChangedData>& data) {
  if (data->MarkClearAllHighlights) {
    for (const auto& building : Buildings)
      for (const auto& range : building->DecoBoostEffectRange) range->markedInvalid = true;
    for (const auto& text : DecoBoostTexts) text->markedInvalid = true;
  }
  const int decoBoostId = data->DecoBoostEntityId;
  const auto boost = decoBoostId > 0 ? EntityManager->GetComponent<DecoBoostComponent>(decoBoostId) : nullptr;
  if (!boost) return;
  if (const auto decoration = GetConstruction(decoBoostId)) decoration->ShowDecoBoostEffect = true;
  const float factor =
      boost->CreditsGainFactor * decoboost::DecoBoostUtils::GetDecoBoostScalingFactor(data->DecoBoostEntityId, *EntityManager);
  for (const int entityId : data->AffectedConstructionEntityIds) {
    const auto building = GetConstruction(entityId);
    const auto credits = EntityManager->GetComponent<upgrading::ConstructionCreditComponent>(entityId);
    if (!building || !credits) continue;
    auto& text = ShowDecoBoost(*building);
    const float remaining = GetRemainingFactor(entityId, *credits, data->MovingEntityId), best = std::max(remaining, factor);
    const auto earn = [&](float withFactor) { return static_cast<int>(withFactor * static_cast<float>(credits->CreditsPerHour)); };
    text.bestCredits = std::max(text.bestCredits, earn(best) - credits->CreditsPerHour);
    if (data->MovingEntityId == decoBoostId || data->MovingEntityId == entityId)
      text.bestAdded = std::max(text.bestAdded, earn(best) - earn(remaining));
  }
}

DecoBoostTextContext& MapContext::ShowDecoBoost(ConstructionContext& building) {
  if (building.DecoBoostEffectRange.IsEmpty()) building.DecoBoostEffectRange.Add(New<DecoBoostEffectRangeContext>());
  const auto& range = building.DecoBoostEffectRange[0];
  const Vector2I size = building.SizeInTiles;
  range->ConstructionEntityId = building.EntityId;
  range->Size = Vector2F(2.f * static_cast<float>(size.X), 2.f * static_cast<float>(size.Y));
  range->markedInvalid = false;
  building.ShowDecoBoostEffect = true;

  const auto found = std::ranges::find(DecoBoostTexts, building.EntityId.Get(), &DecoBoostTextContext::ConstructionEntityId);
  const auto text = found == DecoBoostTexts.end() ? New<DecoBoostTextContext>() : *found;
  text->ConstructionEntityId = building.EntityId;
  text->ConstructionName = building.TypeId;
  text->ConstructionLevel = building.Level;
  text->Position = CalculateBuildingWorldPosition(building);
  if (std::exchange(text->markedInvalid, false)) text->bestCredits = text->bestAdded = 0;  // the first antenna of this preview
  if (!DecoBoostTexts.Contains(text)) DecoBoostTexts.Add(text);
  return *text;
}

template <class T>
static void RemoveMarked(Collection<Ptr<T>>& previews) {
  for (int i = previews.GetCount(); i-- > 0;)
    if (previews[i]->markedInvalid) previews.RemoveAt(i);
}

void MapContext::OnClearAffectedConstruction() {
  for (const auto& building : Buildings) RemoveMarked(building->DecoBoostEffectRange);
  RemoveMarked(DecoBoostTexts);
  for (const auto& text : DecoBoostTexts) {
    text->CreditsPerHour = text->bestCredits;
    text->AddedCreditsPerHour = text->bestAdded;
  }
}

// --- While something else covers the map

void MapContext::OnDisableUpdate() {
  UpdateDisabled = true;
  for (const auto& construction : Constructions) construction->ShowRewards = false;  // or they would float up again on the return
}

void MapContext::OnEnableUpdate() {
  UpdateDisabled = false;
  const auto scene = World::GetMainScene();
  const auto traffic = scene && scene->Name == shell::SceneManager::BaseSceneId ? World::FindObject("Civil Splines") : nullptr;
  if (!traffic) return;
  for (const auto& lane : traffic->GetAllBelow<realtimeoperations::SplineWindow>()) lane->Init();
}

void MapContext::OnEnableUpdateAndDisableDecoBoost() {
  SetShowDecoBoostEffect(false);
  OnEnableUpdate();
}

void MapContext::OnSceneChanging() { LoadingFinished = false; }

}  // namespace vantor::constructions
