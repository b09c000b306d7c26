#include "game/Backend/Achievements/IBackendAchievements.h"
#include "game/Backend/Auth/AuthStorage.h"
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
#include "game/Backend/Inventory/IBackendInventory.h"
#include "game/Backend/Leagues/IBackendLeagues.h"
#include "game/Backend/PlayerStatus/IBackendPlayerStatus.h"
#include "game/Backend/RealTimeOperations/IBackendRealTimeOperations.h"
#include "game/Backend/Research/IBackendResearch.h"
#include "game/Backend/Scalings/IBackendScalings.h"
#include "game/Backend/ServerBackend.h"
#include "game/Backend/Settings/IBackendSettings.h"
#include "game/Backend/Shop/IBackendShop.h"
#include "game/Backend/SupplyCrate/IBackendSupplyCrate.h"
#include "game/Backend/Syndicate/IBackendSyndicate.h"
#include "game/Backend/Triggers/IBackendTrigger.h"
#include "game/Backend/Version/IBackendVersion.h"
#include "game/Backend/Visiting/IBackendVisiting.h"
#include "tests/Support/GameServer.h"

namespace vantor::test {

TEST(ServerServicesTest, EveryServiceGetsItsRecordsFromAServer) {
  GameServer server;
  const auto backend = New<backend::ServerBackend>(server.Http.Url());
  std::set<std::string> missing;
  std::vector<std::string> errors;
  const auto expect = [&](const char* service) {
    missing.insert(service);
    return [&missing, service](const auto&...) { missing.erase(service); };
  };
  const auto onError = [&](const Ptr<backend::ErrorResponseData>& error) { errors.push_back(error->ToText()); };
  const auto wait = [&] {
    for (int i = 0; i < 300 && !missing.empty(); ++i) {
      backend->Update();
      server.Http.Poll();
    }
    EXPECT_THAT(missing, testing::IsEmpty());
    EXPECT_THAT(errors, testing::IsEmpty());
  };

  backend->Auth->Play("en", "me", expect("Auth"), onError);
  wait();
  backend::auth::AuthStorage::PlayAnonymouslyAs("me");

  backend->ConstructionTypes->Init(expect("ConstructionTypes"), onError);
  backend->ConstructionAreas->Init(expect("ConstructionAreas"), onError);
  backend->HqLevel->Init(expect("HqLevel"), onError);
  backend->BackendSettings->Init(expect("BackendSettings"), onError);
  backend->Scalings->Init(expect("Scalings"), onError);
  backend->Triggers->FindAll(expect("Triggers"), onError);
  backend->DecoBoost->GetDecoBoosts(expect("DecoBoost"), onError);
  backend->Version->GetRequiredClientVersion(expect("Version"), onError);
  wait();

  backend->Achievements->FindAll(expect("Achievements"), onError);
  backend->AutoMissions->FindAll(expect("AutoMissions"), onError);
  backend->Constructions->FindAll(expect("Constructions"), onError, false);
  backend->DailyScore->GetDailyScoreTable(expect("DailyScore"), onError);
  backend->Friends->GetAllFriends(expect("Friends"), onError);
  backend->Inventory->GetAllItems(expect("Inventory"), onError);
  backend->Leagues->GetPlayerLadder(expect("Leagues"), onError);
  backend->PlayerStatus->GetOperationCounters(expect("PlayerStatus"), onError, false);
  backend->RealTimeOperations->FindAll(expect("RealTimeOperations"), onError);
  backend->Research->FindAll(expect("Research"), onError);
  backend->Shop->FindAll(expect("Shop"), onError);
  backend->SupplyCrate->GetData(expect("SupplyCrate"), onError);
  backend->Syndicate->GetSuggestions(expect("Syndicate"), onError);
  backend->Visiting->VisitPlayer(103, expect("Visiting"), onError);
  wait();
  backend->Cheats->ResetWorld(expect("Cheats"), onError);
  backend->Auth->Logout(expect("Auth"), onError);
  wait();
  EXPECT_FALSE(backend::auth::AuthStorage::Authenticated);
}

}  // namespace vantor::test
