#pragma once
#include "engine/Scene/Routine.h"
#include "game/Features/Operations/Systems/RealTimeOperationSystem.h"

namespace vantor::operations {

struct UnitCallInPresetRequest;
struct UnitCallInRequest;

// The HQ's side of calling units into an operation: tells the server, blocks them at once and frees them when it is over.
class UnitCallInSystem : public core::SubSystem<RealTimeOperationSystem> {
 public:
  static constexpr int MaximumNumberOfSpecialUnitsPerType = 3;

  using SubSystem::SubSystem;
  void Init() override;

 private:
  backend::OnError FailingOnlyDuringOperation() const;
  void OnUnitCallInRequest(const Ptr<UnitCallInRequest>& request);
  void ConfirmUnit(const std::string& unitType);
  void Block(const std::string& unitType);

  void OnUnitCallInPresetRequest(const Ptr<UnitCallInPresetRequest>& request);
  void OnPresetAnswered(const UnitCallInResponseData& answer);
  void OnUnitCallInPresetDoNotWaitForServer(const Ptr<UnitCallInResponseData>& prediction);
  void OnUnitCallInPresetCheated();
  Routine CallInCheatedPreset(std::map<std::string, int> units);

  void OnUnitCallBackRequest(const std::string& unitType);
  void OnResetCalledInUnitsCount();
  void OnCleanUpOperation();
  void OnCheatAvailableUnits() { cheatUnitMode = true; }

  std::map<std::string, int> calledInUnits;  // still blocked, by type
  std::map<std::string, int> calledSpecialUnitCountPerType;
  Ptr<UnitCallInResponseData> presetData;  // what the last quick call is expected to bring
  bool cheatUnitMode = false;              // call-ins are not sent to the server
};

}  // namespace vantor::operations
