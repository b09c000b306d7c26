#pragma once
#include "game/Backend/AutoMissions/IBackendAutoMissions.h"
#include "game/Backend/Constructions/IBackendConstructions.h"
#include "game/Backend/Mock/MockPlayerStatus.h"

namespace vantor::backend::mock {

class MockDecoBoost;

// The player's HQ: everything that stands on its map or lies in the inventory.
class MockBackendConstructions : public MockService {
 public:
  using MockService::MockService;

  int GetHqLevel() const;
  int GetHighestLevel(const std::string& prefix) const;  // among the types with this prefix; 0 if there are none
  int CountDepots() const;                               // those that are finished, also from the start
  MockConstruction& Find(int constructionId);            // throws a MockRefusal if not found
  std::vector<constructions::HQItemData> GetItems() const;
  void CountDecorations();  // updates the record of most decorations placed

  void AddEndpoints() override;
  void Reset() override;
  void FinishTimers() override;

 private:
  using BuildingData = constructiontypes::BuildingData;
  using BuildingLevelData = constructiontypes::BuildingLevelData;

  constructions::HQGetResponseData GetHq(const MockRequest& request);
  constructions::BuildResponseData Build(const MockRequest& request);
  constructions::UpgradeResponseData Upgrade(const MockRequest& request);
  constructions::FinishBuildResponseData FinishBuild(const MockRequest& request);
  bool Demolish(const MockRequest& request);
  bool Move(const MockRequest& request);
  std::vector<constructions::DepotCreditsData> GetDepotCredits(const MockRequest& request);
  automissions::MissionDepotClaimResponseData Collect(const MockRequest& request);
  std::vector<std::string> DumpMap(const MockRequest& request);

  MockConstructionsData& GetData() const { return server->State.Constructions; }
  const BuildingData& GetConstructionType(const MockConstruction& construction, const char* code) const;
  void CheckRequirements(const BuildingLevelData& level) const;
  MockAmounts GetBuildPrice(const BuildingData& type, int count) const;
  int CountClearedAreas() const;  // including those being cleared
  int Add(const std::string& typeId, Vector2I position, GridRotation rotation, int buildTime);
  void StartTimer(int constructionId, int seconds);
  void FinishTimer(int constructionId);
  // What a depot has earned by that time, computed exactly as the client does.
  int GetCredits(int constructionId, const MockConstruction& depot, const MockDecoBoost& boosts, int64_t until) const;
};

}  // namespace vantor::backend::mock
