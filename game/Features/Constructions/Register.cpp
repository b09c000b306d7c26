#include "game/Features/Constructions/Register.h"

#include "game/Core/Systems.h"
#include "game/Features/Constructions/Bindings/AutoMissionRetractLogic.h"
#include "game/Features/Constructions/Bindings/ConstructionModelBinding.h"
#include "game/Features/Constructions/Bindings/DepotVehicleSpawnPoint.h"
#include "game/Features/Constructions/Bindings/EntityGameObjectBinding.h"
#include "game/Features/Constructions/Bindings/GridPlacementBindings.h"
#include "game/Features/Constructions/Bindings/HighlightingBehaviour.h"
#include "game/Features/Constructions/Bindings/LightmapSetter.h"
#include "game/Features/Constructions/Bindings/LookAtCamera.h"
#include "game/Features/Constructions/Bindings/ModelNameBinding.h"
#include "game/Features/Constructions/Bindings/RemainingTimeBinding.h"
#include "game/Features/Constructions/Contexts/ConstructionContext.h"
#include "game/Features/Constructions/Contexts/DecoBoostContexts.h"
#include "game/Features/Constructions/Systems/ConstructionSystem.h"
#include "game/Features/Constructions/Systems/GridSystem.h"
#include "game/Features/Constructions/Systems/RoutingSystem.h"
#include "game/Features/Constructions/Systems/StatueUpdateSystem.h"
#include "game/Features/Constructions/Utils/ExitTilesInformation.h"

namespace vantor::constructions {

void Register() {
  Systems::Register<ConstructionSystem, GridSystem, RoutingSystem, StatueUpdateSystem>();
  Types::Register<ColorizeRenderers, ConstructionContext, ConstructionModelBinding, DecoBoostEffectRangeContext, DecoBoostTextContext,
                  DepotStatusLightBinding, DepotVehicleSpawnPoint, EntityGameObjectBinding, ExitTilesInformation, GridPositionBinding,
                  GridPositionFormatter, GridRotationBinding, GridRotationDisplacement, GridRotationFormatter, HighlightingBehaviour,
                  LastLanePart, LightmapScaleOffset, LightmapSetter, LookAtCamera, ModelNameBinding, RemainingTimeBinding,
                  ScenePositionBinding, TileAreaBinding>();
}

}  // namespace vantor::constructions
