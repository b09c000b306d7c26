#pragma once
#include "engine/Scene/Routine.h"
#include "game/Features/Operations/Systems/RealTimeOperationSystem.h"

namespace vantor::automissions {
struct RequestedUnitItemsData;
}
namespace vantor::core {
struct GameEvent;
}
namespace vantor::realtimeoperations {
struct CallinUnitData;
struct FastAlarmData;
}  // namespace vantor::realtimeoperations

namespace vantor::operations {

struct RealTimeEventStartedData;

// Calls units into the running operation: has them paid, tells the server, blocks them at once and frees them when it is over.
class UnitCallInSystem : public core::SubSystem<RealTimeOperationSystem> {
 public:
  static constexpr int MaximumNumberOfSpecialUnitsPerType = 3;

  using SubSystem::SubSystem;
  void Init() override;
  bool AllowsFlight(const std::string& helicopter) const;  // one more in this operation; "S_CAR_RH" or "S_CAR_RH_10"

 private:
  void OnOperationStarted(const Ptr<RealTimeEventStartedData>& start);
  void AskForPayment(int credits, const Ptr<core::GameEvent>& call);
  backend::Deed MakeCall(const std::string& units, const Ptr<currency::CurrencyActionData>& payment);

  void OnUnitRequested(const Ptr<realtimeoperations::CallinUnitData>& call);
  void OnUnitPaid(const Ptr<realtimeoperations::CallinUnitData>& call);
  void ConfirmUnit(const std::string& unitType);
  void Block(const std::string& unitType);
  void BlockSpecialUnit(const std::string& unitType, bool isBlocked);

  void OnFastAlarmRequested(const Ptr<automissions::RequestedUnitItemsData>& units);
  void OnFastAlarmPaid(const Ptr<realtimeoperations::FastAlarmData>& alarm);
  Routine CallInRequiredUnits();

  void OnUnitCallBackRequest(const std::string& unitType);
  void OnResetCalledInUnitsCount();
  void OnCleanUpOperation();
  void OnCheatAvailableUnits();

  std::map<std::string, int> calledInUnits;  // still blocked, by type
  std::map<std::string, int> calledSpecialUnitCountPerType;
  Ptr<RealTimeEventStartedData> running;
  bool cheatUnitMode = false;  // call-ins are not sent to the server
};

}  // namespace vantor::operations
