#pragma once
#include "game/Shell/GameContext.h"

namespace vantor::currency {
struct CurrencyActionData;
}
namespace vantor::operations {
struct OperationData;
struct RealTimeEventStartedData;
}  // namespace vantor::operations

namespace vantor::realtimeoperations {

class RealTimeContext;
struct CallinUnitData;
struct UnitPool;

// Calls units into the operation: checks the price, sends the request, and hands confirmed units to the spawner.
class UnitCallIn : public GameContext {
 public:
  explicit UnitCallIn(RealTimeContext* screen);
  ~UnitCallIn() override;

  void Begin(const operations::RealTimeEventStartedData& start, const operations::OperationData& operation);
  void Update(float seconds) override;

 protected:
  void SetEventListeners() override;

 private:
  void OnUnitCallInRequestType(const Ptr<CallinUnitData>& data);
  void CallInUnit(const Ptr<CallinUnitData>& data);
  void OnUnitCalledIn(const std::string& unitType);
  void OnResetLocalAvailableCount(const std::string& unitType);
  void OnUnitCallInPresetCheckBalance(int cost);
  void OnUnitCallInPresetPrepareRequest(const Ptr<currency::CurrencyActionData>& payment);
  void OnPresetUnitsCalledIn(const Ptr<List<std::string>>& unitTypes);
  void OnCheatAvailableUnitsEvent();
  void SpawnNextPreset();
  void ClearSpawnPresetList();  // spawns every waiting unit at once
  void HandToSpawner(const std::string& unitType);

  Ref<RealTimeContext> screen;
  Ptr<UnitPool> unitPool;
  std::deque<std::string> unitsToSpawn;
  float timerBeforeNextUnitSpawn = 0;
  int operationServerId = 0;
};

}  // namespace vantor::realtimeoperations
