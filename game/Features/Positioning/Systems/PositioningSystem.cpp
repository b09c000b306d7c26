#include "game/Features/Positioning/Systems/PositioningSystem.h"

#include "game/Backend/ConstructionTypes/IBackendConstructionTypes.h"
#include "game/Backend/Constructions/IBackendConstructions.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Core/TypeIdComparator.h"
#include "game/Features/Building/Events/BuildEvents.h"
#include "game/Features/Constructions/Data/TypeIds.h"
#include "game/Features/DecoBoost/Events/DecoBoostEvents.h"
#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Features/Positioning/Data/Placing.h"
#include "game/Features/Positioning/Systems/DecoBoostPreview.h"
#include "game/Features/Positioning/Systems/FirstPlace.h"
#include "game/Features/Positioning/Systems/GridOccupancy.h"
#include "game/Features/Selection/Events/SelectionEvents.h"
#include "game/Features/Tutorial/Data/TutorialState.h"
#include "game/Features/Upgrading/Components/UpgradeComponents.h"
#include "game/Features/Visiting/Events/VisitingEvents.h"
#include "game/Shell/WindowUtils.h"

namespace vantor::positioning {

using namespace constructions;
using building::BuildingContextMenuEvent;

PositioningSystem::PositioningSystem() = default;
PositioningSystem::~PositioningSystem() = default;

void PositioningSystem::Init(const Ptr<core::IAttributeTable>& configuration) {
  GameSystemSingleton::Init(configuration);
  decoBoostPreview = New<DecoBoostPreview>(this);
  occupancy = New<GridOccupancy>(this);
  occupancy->Init();

  Listen(PositioningEvent::SelectObject, &PositioningSystem::OnSelectObject);
  Listen(PositioningEvent::DeselectObject, &PositioningSystem::OnDeselectObject);
  Listen(PositioningEvent::ClearTemporaryPositionedObject, &PositioningSystem::OnClearTemporaryPositionedObject);
  Listen(PositioningAction::StartPositioning, &PositioningSystem::OnStartPositioning);
  Listen(PositioningAction::ChangePosition, &PositioningSystem::OnChangePosition);
  Listen(PositioningAction::MovePosition, &PositioningSystem::OnMovePosition);
  Listen(PositioningAction::RotatePosition, &PositioningSystem::OnRotatePosition);
  Listen(BuildingContextMenuEvent::OnBuildRotate, &PositioningSystem::OnChangeRotation);
  Listen(BuildingContextMenuEvent::OnBuildAbort, &PositioningSystem::OnAbortPositioning);
  Listen(BuildingContextMenuEvent::OnBuildConfirm, &PositioningSystem::OnConfirmPositioning);
  Listen(operations::RealTimeOperationEvent::OperationStarted, &PositioningSystem::OnAbortPositioning);
  Listen(ConstructionEvent::ConstructionRemoved, &PositioningSystem::OnConstructionRemoved);
  Listen(currency::CurrencyAction::CancelUseEmeralds, &PositioningSystem::OnCancelUseEmeralds);
  Listen(visiting::VisitPlayerEvent::VisitingPlayer, &PositioningSystem::OnVisitingPlayer);
}

int PositioningSystem::KeepUntilAnswered() {
  if (!Instance || !Instance->positionedObject || !Instance->positionedObject->IsConfirmed) return 0;
  const int entityId = std::exchange(Instance->positionedObject, nullptr)->EntityId;
  Instance->occupancy->Take(entityId);
  Instance->occupancy->ReportChange();
  Instance->awaitedEntities.push_back(entityId);
  return entityId;
}

void PositioningSystem::OnConstructionRemoved(const Ptr<ConstructionRemovedData>& data) {
  if (!positionedObject || positionedObject->EntityId != data->EntityId) return occupancy->Leave(data->EntityId);
  positionedObject = nullptr;  // its tiles are free already
  ReportEnd();
}

// --- Beginning

void PositioningSystem::OnStartPositioning(const Ptr<StartPositioningData>& request) {
  if (request->EntityId < 1 && request->TypeId.empty()) {
    return Logger(this).LogError("[PositioningSystem.OnStartPositioning] No grid object specified to be positioned");
  }
  if (positionedObject && positionedObject->EntityId == request->EntityId) return;
  if (std::ranges::count(awaitedEntities, request->EntityId) > 0) return;
  if (positionedObject && positionedObject->IsConfirmed) RemoveTemporaryObject();
  if (positionedObject) {
    Logger(this).LogWarning("[PositioningSystem.OnStartPositioning] Still positioning another object: {0}", positionedObject->TypeId);
    OnAbortPositioning();
  }
  positionedObject = TakeUp(request);
  Placing::EntityId = positionedObject->EntityId;
  const auto& object = *positionedObject;
  if (object.IsTemporary) {
    New<FirstPlace>(this)->Choose(object);
    Logger(this).LogInfo("[PositioningSystem.OnStartPositioning] Using position {0}", Value(object.PositionComponent->Position));
    AnnounceTemporaryEntity(*request);
  }

  auto selection = New<selection::ChangeSelectionData>();
  selection->EntityId = object.EntityId;
  EventManager->QueueEvent(selection::SelectionAction::ChangeSelection, selection);
  auto started = New<PositioningStartedData>();
  started->EntityId = object.EntityId;
  started->IsValid = IsPositioningPossible(object);
  started->OpenRingMenu = request->OpenRingMenu;
  EventManager->FireImmediately(PositioningEvent::PositioningStarted, started);  // it may end within this step

  // A new construction waits with its ring menu open; any other follows the finger at once.
  if (!request->OpenRingMenu) {
    if (object.IsTemporary && TutorialState::Allows(Gate::Shop))
      EventManager->QueueEvent(PositioningEvent::PositioningObjectDeselected, DescribeDeselection());
    else
      OnSelectObject(object.EntityId);
  }
  decoBoostPreview->Show(object);
}

Ptr<PositionedObject> PositioningSystem::TakeUp(const Ptr<StartPositioningData>& request) {
  auto object = New<PositionedObject>();
  object->Request = request;
  object->IsTemporary = request->EntityId < 1;
  object->EntityId = object->IsTemporary ? CreateTemporaryEntity(*request) : request->EntityId;
  object->TypeId = EntityManager->GetComponent<TypeComponent>(object->EntityId)->TypeId;
  object->ConstructionComponent = EntityManager->GetComponent<ConstructionComponent>(object->EntityId);
  object->PositionComponent = EntityManager->GetComponent<PositionComponent>(object->EntityId);
  object->RotationComponent = EntityManager->GetComponent<RotationComponent>(object->EntityId);
  object->ShapeComponent = EntityManager->GetComponent<ShapeComponent>(object->EntityId);

  object->StartPosition = request->StartPosition.value_or(object->PositionComponent->Position);
  object->StartRotation = request->StartRotation.value_or(object->RotationComponent->Rotation);
  if (!object->IsTemporary) occupancy->Leave(object->EntityId);  // it must not block itself
  object->PositionComponent->Position = object->StartPosition;
  object->RotationComponent->Rotation = object->StartRotation;
  std::erase_if(takenUp, [](const auto& ended) { return !ended; });
  takenUp.push_back(object);
  return object;
}

int PositioningSystem::CreateTemporaryEntity(const StartPositioningData& request) {
  const int entityId = EntityManager->CreateEntity(request.TypeId);
  if (const auto level = EntityManager->GetComponent<upgrading::ConstructionLevelComponent>(entityId)) level->Level = request.Level;
  const auto type = Backend->ConstructionTypes->GetConstructionType(request.TypeId);
  if (const auto credits = EntityManager->GetComponent<upgrading::ConstructionCreditComponent>(entityId); credits && type) {
    credits->CreditsBuffer = type->GetCreditsBuffer(0);
    credits->CreditsPerHour = type->GetCreditsPerHour(0);
  }
  return entityId;
}

void PositioningSystem::AnnounceTemporaryEntity(const StartPositioningData& request) {
  auto added = New<ConstructionAddedData>();
  added->EntityId = positionedObject->EntityId;
  added->IsTemporary = true;
  added->EmeraldCost = request.EmeraldCost;
  added->TYPCost = request.TYPCost;
  added->REPCost = request.REPCost;
  EventManager->FireImmediately(ConstructionEvent::ConstructionAdded, added);
  constexpr float untilItIsShown = .05f;
  if (TutorialState::Allows(Gate::Shop)) EventManager->FireDelayed(untilItIsShown, PositioningEvent::PositioningForced, added->EntityId);
}

// Boats and seaplanes need the water along the upper edge.
static bool IsAtWater(Vector2I position, GridRotation rotation) {
  return rotation == GridRotation::East && position.Y == 101 && position.X >= 136 && position.X <= 183;
}

bool PositioningSystem::IsPositioningPossible(const PositionedObject& object, const positioning::GridTileUsage& land) {
  const auto position = object.PositionComponent->Position;
  const auto rotation = object.RotationComponent->Rotation;
  if (TypeIdComparator::IsWaterDepot(object.TypeId) && !IsAtWater(position, rotation)) return false;
  return land.IsFree(position, object.ShapeComponent->Tiles, rotation);
}

// --- Moving and turning

void PositioningSystem::OnSelectObject(int entityId) {
  if (!positionedObject || positionedObject->IsSelected || positionedObject->EntityId != entityId) return;
  positionedObject->IsSelected = true;
  EventManager->QueueEvent(PositioningEvent::PositioningObjectSelected, entityId);
}

void PositioningSystem::OnDeselectObject() {
  if (!positionedObject) return;
  positionedObject->IsSelected = false;
  EventManager->QueueEvent(PositioningEvent::PositioningObjectDeselected, DescribeDeselection());
}

Ptr<PositioningObjectDeselectedData> PositioningSystem::DescribeDeselection() const {
  auto data = New<PositioningObjectDeselectedData>();
  data->EntityId = positionedObject->EntityId;
  data->CreditsCost = positionedObject->Request->CreditsCost;
  data->ShowConsecutiveDecorationData = positionedObject->Request->ShowConsecutiveDecorationData;
  return data;
}

void PositioningSystem::OnMovePosition(const Ptr<MovePositionData>& data) {
  if (!positionedObject)
    return Logger(this).LogWarning("[PositioningSystem.OnMovePosition] Can't move object as there is no positioned object.");
  if (!positionedObject->IsSelected) return;
  const auto& object = *positionedObject;
  const auto step = object.TypeId == StreetTypeId ? data->MoveX4 : data->Move;
  Place(object.PositionComponent->Position + step, object.RotationComponent->Rotation);
  decoBoostPreview->Show(object);
}

void PositioningSystem::OnRotatePosition(const Ptr<RotatePositionData>& data) {
  if (!positionedObject)
    return Logger(this).LogWarning("[PositioningSystem.OnRotatePosition] Can't rotate object as there is no rotated object.");
  if (positionedObject->IsSelected) Place(positionedObject->PositionComponent->Position, data->Rotation);
}

void PositioningSystem::OnChangePosition(const Ptr<ChangePositionData>& data) {
  if (positionedObject) Place(data->Position, positionedObject->RotationComponent->Rotation);
}

void PositioningSystem::OnChangeRotation() {
  if (!positionedObject) return Logger(this).LogError("[PositioningSystem.OnChangeRotation] No positioned object to rotate.");
  const int next = (static_cast<int>(positionedObject->RotationComponent->Rotation) + 1) % 4;
  Place(positionedObject->PositionComponent->Position, static_cast<GridRotation>(next));
  decoBoostPreview->Show(*positionedObject);
}

void PositioningSystem::Place(Vector2I position, GridRotation rotation) {
  positionedObject->PositionComponent->Position = position;
  positionedObject->RotationComponent->Rotation = rotation;
  AnnouncePlace(*positionedObject, IsPositioningPossible(*positionedObject));
}

void PositioningSystem::AnnouncePlace(const PositionedObject& object, bool isValid) {
  auto changed = New<PositioningChangedData>();
  changed->EntityId = object.EntityId;
  changed->IsValid = isValid;
  changed->NewPosition = object.PositionComponent->Position;
  changed->NewRotation = object.RotationComponent->Rotation;
  EventManager->FireImmediately(PositioningEvent::PositioningChanged, changed);
}

// --- Confirming

void PositioningSystem::OnConfirmPositioning() {
  if (!positionedObject) return Logger(this).LogError("[PositioningSystem.OnConfirmPositioning] No positioned object");
  const auto& object = *positionedObject;
  if (object.IsConfirmed) return;  // already paid and sent to the server
  const auto position = object.PositionComponent->Position;
  if (!IsPositioningPossible(object)) {
    const auto onClosed = [this](const Value&) { EventManager->QueueEvent(PositioningAction::PositioningFailedInfoWindowClosed); };
    WindowUtils::ShowErrorDialog("Error.Title", "HQ.PlaceObject.AreaNotFree", Then(onClosed), true);
    Logger(this).LogError("[PositioningSystem.OnConfirmPositioning] Positioning at position {0} not possible", Value(position));
    return OnAbortPositioning();
  }
  const bool hasChanged = position != object.StartPosition || object.RotationComponent->Rotation != object.StartRotation;
  if (!hasChanged && !object.IsTemporary) return OnAbortPositioning();
  try {
    Confirm();
  } catch (const Error& error) {
    Logger(this).LogError("[PositioningSystem.OnConfirmPositioning] {0}", error.what());
  }
  EndPositioning();
}

void PositioningSystem::Confirm() {
  const auto object = positionedObject;
  object->IsConfirmed = true;
  decoBoostPreview->Clear(*object);
  if (const auto& createAction = object->Request->CreateAction) {
    EventManager->QueueEvent(*createAction(object->PositionComponent->Position, object->RotationComponent->Rotation));
  }
  if (object->ConstructionComponent->ConstructionId > 0) MoveOnServer(object);
}

void PositioningSystem::MoveOnServer(const Ptr<PositionedObject>& object) {
  const int constructionId = object->ConstructionComponent->ConstructionId;
  const auto position = object->PositionComponent->Position;
  const auto rotation = object->RotationComponent->Rotation;
  Do(
      {.Name = "move construction " + std::to_string(constructionId),
       .ErrorCode = backend::MessageErrorCodes::BACKEND_HQ_MOVE,
       .Refusals = {{"1", backend::Deed::DoneElsewhere}},
       .Undo = [=, this] { PutBack(*object, position, rotation); },
       .MayOverlap = true},
      [=, this](const auto& onDone, const auto& onError) {
        Backend->Constructions->Move(constructionId, position, rotation, onDone, onError);
      },
      [=, this](bool isMoved) {
        Logger(this).LogInfo("[PositioningSystem.OnMoveSuccess] Server construction moved: {0}", Value(isMoved));
        if (TypeIdComparator::IsAntenna(object->TypeId) || TypeIdComparator::IsDepot(object->TypeId))
          EventManager->FireImmediately(decoboost::DecoBoostEvent::RequestDepotCredits, New<core::EntityIdData>(object->EntityId));
      });
}

// The player may have moved it again meanwhile. That move must not return it to the refused place, if he gives up or is refused again.
void PositioningSystem::PutBack(const PositionedObject& object, Vector2I refusedPosition, GridRotation refusedRotation) {
  if (!EntityManager->EntityIsAlive(object.EntityId)) return;
  for (const auto& later : takenUp) {
    if (!later || later->EntityId != object.EntityId || later->StartPosition != refusedPosition || later->StartRotation != refusedRotation)
      continue;
    later->StartPosition = object.StartPosition;
    later->StartRotation = object.StartRotation;
  }
  if (positionedObject && positionedObject->EntityId == object.EntityId) return;
  if (object.PositionComponent->Position != refusedPosition || object.RotationComponent->Rotation != refusedRotation) return;
  occupancy->Leave(object.EntityId);
  object.PositionComponent->Position = object.StartPosition;
  object.RotationComponent->Rotation = object.StartRotation;
  occupancy->Take(object.EntityId);
  AnnouncePlace(object, true);
  EventManager->QueueEvent(ConstructionEvent::UpdateConstruction, object.EntityId);
  EventManager->QueueEvent(RoutingEvents::ConstructionRemoved);
  EventManager->QueueEvent(decoboost::DecoBoostEvent::RecalculateAllDecoBoostEffects);
  occupancy->ReportChange();
}

// --- Ending

void PositioningSystem::OnCancelUseEmeralds() { EventManager->QueueEvent(BuildingContextMenuEvent::OnBuildAbort); }

void PositioningSystem::OnAbortPositioning() {
  if (!positionedObject) return;
  const auto object = positionedObject;
  EventManager->FireImmediately(PositioningEvent::PositioningAborted, object->EntityId);
  decoBoostPreview->Clear(*object);
  Place(object->StartPosition, object->StartRotation);
  if (const auto& abortAction = object->Request->AbortAction) EventManager->QueueEvent(*abortAction());
  EventManager->QueueEvent(decoboost::DecoBoostEvent::RecalculateAllDecoBoostEffects);  // it may have been left out of them meanwhile
  RemoveTemporaryObject();
  EndPositioning();
}

// Another placement may be in progress.
void PositioningSystem::OnClearTemporaryPositionedObject(int entityId) {
  if (std::erase(awaitedEntities, entityId) == 0) return;
  RemoveTemporaryEntity(entityId);
  occupancy->ReportChange();
}

// The answers will find another HQ on the map. A placement may have begun while the visit was asked for.
void PositioningSystem::OnVisitingPlayer() {
  OnAbortPositioning();
  for (const int entityId : std::exchange(awaitedEntities, {})) RemoveTemporaryEntity(entityId);
}

// Removes its entity, which ends the positioning.
void PositioningSystem::RemoveTemporaryObject() {
  if (positionedObject && positionedObject->IsTemporary) RemoveTemporaryEntity(positionedObject->EntityId);
}

void PositioningSystem::RemoveTemporaryEntity(int entityId) {
  auto removed = New<ConstructionRemovedData>();
  removed->EntityId = entityId;
  EntityManager->RemoveEntity(entityId);
  EventManager->FireImmediately(ConstructionEvent::ConstructionRemoved, removed);
}

// A new construction stays where it is: it may still have to be paid for.
void PositioningSystem::EndPositioning() {
  if (positionedObject) {
    EventManager->FireImmediately(PositioningEvent::PositioningObjectDeselected, DescribeDeselection());
    if (!positionedObject->IsTemporary) occupancy->Take(std::exchange(positionedObject, nullptr)->EntityId);
    ReportEnd();
  }
  EventManager->QueueEvent(RoutingEvents::ConstructionRemoved);
}

void PositioningSystem::ReportEnd() {
  if (!Placing::IsOn()) return;  // it had been confirmed already
  auto ended = New<PositioningEndedData>();
  ended->EntityId = Placing::EntityId;
  Placing::EntityId = 0;
  EventManager->FireImmediately(PositioningEvent::PositioningEnded, ended);
}

}  // namespace vantor::positioning
