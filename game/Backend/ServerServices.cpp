#include "game/Backend/ServerServices.h"

#include "game/Backend/Achievements/ServerAchievements.h"
#include "game/Backend/AutoMissions/ServerAutoMissions.h"
#include "game/Backend/Cheats/ServerCheats.h"
#include "game/Backend/ConstructionAreas/ServerBackendConstructionAreas.h"
#include "game/Backend/ConstructionTypes/ServerConstructionTypes.h"
#include "game/Backend/Constructions/ServerBackendConstructions.h"
#include "game/Backend/DailyScore/ServerDailyScore.h"
#include "game/Backend/DecoBoost/ServerDecoBoost.h"
#include "game/Backend/Friends/ServerFriends.h"
#include "game/Backend/HqLevel/ServerBackendHQLevel.h"
#include "game/Backend/Inventory/ServerInventory.h"
#include "game/Backend/Leagues/ServerLeagues.h"
#include "game/Backend/PlayerStatus/ServerPlayerStatus.h"
#include "game/Backend/RealTimeOperations/ServerRealTimeOperations.h"
#include "game/Backend/Research/ServerResearch.h"
#include "game/Backend/Scalings/ServerScalings.h"
#include "game/Backend/Settings/ServerBackendSettings.h"
#include "game/Backend/Shop/ServerShop.h"
#include "game/Backend/SupplyCrate/ServerSupplyCrate.h"
#include "game/Backend/Syndicate/ServerSyndicate.h"
#include "game/Backend/Triggers/ServerTrigger.h"
#include "game/Backend/Visiting/ServerVisiting.h"

namespace vantor::backend {

void AddServerServices(IServerBackend& backend) {
  backend.Achievements = New<achievements::ServerAchievements>(&backend);
  backend.Triggers = New<triggers::ServerTrigger>(&backend);
  backend.DailyScore = New<dailyscore::ServerDailyScore>(&backend);
  backend.AutoMissions = New<automissions::ServerAutoMissions>(&backend);
  backend.Cheats = New<cheats::ServerCheats>(&backend);
  backend.ConstructionAreas = New<constructionareas::ServerBackendConstructionAreas>(&backend);
  backend.ConstructionTypes = New<constructiontypes::ServerConstructionTypes>(&backend);
  backend.Constructions = New<constructions::ServerBackendConstructions>(&backend);
  backend.Inventory = New<inventory::ServerInventory>(&backend);
  backend.Leagues = New<leagues::ServerLeagues>(&backend);
  backend.HqLevel = New<hqlevel::ServerBackendHQLevel>(&backend);
  backend.BackendSettings = New<settings::ServerBackendSettings>(&backend);
  backend.PlayerStatus = New<playerstatus::ServerPlayerStatus>(&backend);
  backend.RealTimeOperations = New<realtimeoperations::ServerRealTimeOperations>(&backend);
  backend.SupplyCrate = New<supplycrate::ServerSupplyCrate>(&backend);
  backend.Research = New<research::ServerResearch>(&backend);
  backend.Shop = New<shop::ServerShop>(&backend);
  backend.Scalings = New<scalings::ServerScalings>(&backend);
  backend.Friends = New<friends::ServerFriends>(&backend);
  backend.Syndicate = New<syndicate::ServerSyndicate>(&backend);
  backend.Visiting = New<visiting::ServerVisiting>(&backend);
  backend.DecoBoost = New<decoboost::ServerDecoBoost>(&backend);
}

}  // namespace vantor::backend
