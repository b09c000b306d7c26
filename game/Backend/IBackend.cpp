#include "game/Backend/IBackend.h"

#include "game/Backend/Achievements/IBackendAchievements.h"
#include "game/Backend/Auth/IBackendAuth.h"
#include "game/Backend/AutoMissions/IBackendAutoMissions.h"
#include "game/Backend/Cheats/IBackendCheats.h"
#include "game/Backend/ConstructionAreas/IBackendConstructionAreas.h"
#include "game/Backend/ConstructionTypes/IBackendConstructionTypes.h"
#include "game/Backend/Constructions/IBackendConstructions.h"
#include "game/Backend/DailyScore/IBackendDailyScore.h"
#include "game/Backend/DecoBoost/IBackendDecoBoost.h"
#include "game/Backend/Friends/IBackendFriends.h"
#include "game/Backend/HqLevel/IBackendHqLevel.h"
#include "game/Backend/IBackendRegistry.h"
#include "game/Backend/Inventory/IBackendInventory.h"
#include "game/Backend/Leagues/IBackendLeagues.h"
#include "game/Backend/PlayerStatus/IBackendPlayerStatus.h"
#include "game/Backend/RealTimeOperations/IBackendRealTimeOperations.h"
#include "game/Backend/Research/IBackendResearch.h"
#include "game/Backend/Scalings/IBackendScalings.h"
#include "game/Backend/Settings/IBackendSettings.h"
#include "game/Backend/Shop/IBackendShop.h"
#include "game/Backend/SupplyCrate/IBackendSupplyCrate.h"
#include "game/Backend/Syndicate/IBackendSyndicate.h"
#include "game/Backend/Triggers/IBackendTrigger.h"
#include "game/Backend/Version/IBackendVersion.h"
#include "game/Backend/Visiting/IBackendVisiting.h"

namespace vantor::backend {

IBackend::IBackend() = default;
IBackend::~IBackend() = default;

}  // namespace vantor::backend
