#include "game/Features/Constructions/Register.h"

#include "game/Features/Building/Systems/BuildSystem.h"
#include "game/Features/Constructions/Bindings/AutoMissionRetractLogic.h"
#include "game/Features/Constructions/Bindings/ConstructionModelBinding.h"
#include "game/Features/Constructions/Bindings/DepotVehicleSpawnPoint.h"
#include "game/Features/Constructions/Bindings/EntityGameObjectBinding.h"
#include "game/Features/Constructions/Bindings/GridPlacementBindings.h"
#include "game/Features/Constructions/Bindings/HighlightingBehaviour.h"
#include "game/Features/Constructions/Bindings/RemainingTimeBinding.h"
#include "game/Features/Constructions/Contexts/ConstructionContext.h"
#include "game/Features/Constructions/Systems/ConstructionSystem.h"
#include "game/Features/Constructions/Systems/GridSystem.h"
#include "game/Features/Constructions/Systems/RoutingSystem.h"
#include "game/Features/Constructions/Systems/StatueUpdateSystem.h"
#include "game/Features/Constructions/Utils/ExitTilesInformation.h"
#include "game/Features/DecoBoost/Systems/DecoBoostSystem.h"
#include "game/Features/Positioning/Input/GridDrag.h"
#include "game/Features/Positioning/Input/StartPositioningAction.h"
#include "game/Features/Positioning/Systems/PositioningSystem.h"
#include "game/Features/Scalings/Systems/ScalingSystem.h"
#include "game/Features/Selection/Input/ReleaseFinger.h"
#include "game/Features/Selection/Input/SelectOnTap.h"
#include "game/Features/Selection/Systems/SelectionSystem.h"
#include "game/Features/Upgrading/Systems/UpgradeSystem.h"
#include "game/Shell/Systems.h"

namespace vantor::constructions {

void Register() {
  Types::Register<ColorizeRenderers>();
  Types::Register<ConstructionContext>();
  Types::Register<ConstructionModelBinding>();
  Types::Register<DecoBoostEffectRangeContext>();
  Types::Register<DecoBoostTextContext>();
  Types::Register<DepotStatusLightBinding>();
  Types::Register<DepotVehicleSpawnPoint>();
  Types::Register<EntityGameObjectBinding>();
  Types::Register<ExitTilesInformation>();
  Types::Register<GridPositionBinding>();
  Types::Register<GridRotationBinding>();
  Types::Register<GridRotationDisplacement>();
  Types::Register<HighlightingBehaviour>();
  Types::Register<LastLanePart>();
  Types::Register<RemainingTimeBinding>();
  Types::Register<ScenePositionBinding>();
  Types::Register<TileAreaBinding>();
  Types::Register<positioning::GridDrag>();
  Types::Register<positioning::StartPositioningAction>();
  Types::Register<selection::AutoMissionSign>();
  Types::Register<selection::EducationCenter>();
  Types::Register<selection::MapSign>();
  Types::Register<selection::ReleaseFinger>();
  Types::Register<selection::SelectOnTap>();

  shell::Systems::Register<ConstructionSystem>();
  shell::Systems::Register<building::BuildSystem>();
  shell::Systems::Register<GridSystem>();
  shell::Systems::Register<RoutingSystem>();
  shell::Systems::Register<StatueUpdateSystem>();
  shell::Systems::Register<decoboost::DecoBoostSystem>();
  shell::Systems::Register<positioning::PositioningSystem>();
  shell::Systems::Register<scalings::ScalingSystem>();
  shell::Systems::Register<selection::SelectionSystem>();
  shell::Systems::Register<upgrading::UpgradeSystem>();
}

}  // namespace vantor::constructions
