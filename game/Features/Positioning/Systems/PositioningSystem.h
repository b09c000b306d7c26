#pragma once
#include "game/Backend/BackendSystem.h"
#include "game/Core/PerGame.h"
#include "game/Features/Constructions/Events/ConstructionEvents.h"
#include "game/Features/Positioning/Data/GridTileUsage.h"
#include "game/Features/Positioning/Data/PositionedObject.h"
#include "game/Shell/Events/LoadingEvents.h"

namespace vantor::positioning {

class DecoBoostPreview;
class GridOccupancy;

// Puts one construction at a time on the HQ map: a new one, or one that is moved.
class PositioningSystem : public BackendSystemSingleton<PositioningSystem> {
 public:
  static inline PerGame<Ptr<positioning::GridTileUsage>> GridTileUsage;  // from MapInitialized on
  // Where it is now, on the HQ's land or on other land.
  static bool IsPositioningPossible(const PositionedObject& object, const positioning::GridTileUsage& land = *GridTileUsage);
  // What was confirmed stays in its place, whatever the player does next, until ClearTemporaryPositionedObject names it. For whoever asks
  // the server to build it; returns its entity, or 0 if there is none.
  static int KeepUntilAnswered();

  PositioningSystem();
  ~PositioningSystem() override;

  void Init(const Ptr<core::IAttributeTable>& configuration) override;
  FIELDS(PositioningSystem, BASE(BackendSystem))

 private:
  void OnConstructionRemoved(const Ptr<constructions::ConstructionRemovedData>& data);

  void OnStartPositioning(const Ptr<StartPositioningData>& request);
  Ptr<PositionedObject> TakeUp(const Ptr<StartPositioningData>& request);
  int CreateTemporaryEntity(const StartPositioningData& request);
  void AnnounceTemporaryEntity(const StartPositioningData& request);

  void OnSelectObject(int entityId);
  void OnDeselectObject();
  void OnMovePosition(const Ptr<MovePositionData>& data);
  void OnRotatePosition(const Ptr<RotatePositionData>& data);
  void OnChangePosition(const Ptr<ChangePositionData>& data);
  void OnChangeRotation();
  void Place(Vector2I position, GridRotation rotation);
  void AnnouncePlace(const PositionedObject& object, bool isValid);
  Ptr<PositioningObjectDeselectedData> DescribeDeselection() const;

  void OnConfirmPositioning();
  void Confirm();
  void MoveOnServer(const Ptr<PositionedObject>& object);
  void PutBack(const PositionedObject& object, Vector2I refusedPosition, GridRotation refusedRotation);
  void OnAbortPositioning();
  void OnCancelUseEmeralds();
  void OnClearTemporaryPositionedObject(int entityId);
  void OnVisitingPlayer();
  void RemoveTemporaryObject();
  void RemoveTemporaryEntity(int entityId);
  void EndPositioning();
  void ReportEnd();

  Ptr<PositionedObject> positionedObject;      // a new one stays until it is paid for
  std::vector<int> awaitedEntities;            // their answers are still to come
  std::vector<Ref<PositionedObject>> takenUp;  // also those whose move the server has not answered yet
  Ptr<DecoBoostPreview> decoBoostPreview;
  Ptr<GridOccupancy> occupancy;
};

}  // namespace vantor::positioning
