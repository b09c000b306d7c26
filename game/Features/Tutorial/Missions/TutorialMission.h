#pragma once
#include "game/Core/EventData.h"
#include "game/Features/RealTimeOperations/Game/RealTimeEvent.h"

namespace vantor::tutorial {

namespace rto = realtimeoperations;

// An operation of the tutorial: it opens with its cutscene, and reports what the player and the units do to the running step.
class TutorialMission : public rto::RealTimeEvent {
 public:
  enum class TutorialMissionType { Undefined = -1, Mission01, Mission02, Mission03 };
  TutorialMissionType MissionType = TutorialMissionType::Undefined;

  void SetOperationData(Ptr<operations::OperationData> data) override;
  void OnHudOpened() override;
  void Begin() override {}  // its objectives start when the cutscene has ended
  void SetupInstantiatedUnit(const Ptr<rto::VantorMobileObject>& instance) override;

  void OnReport(rto::OperationHook hook, const Ptr<rto::VantorGameObject>& unit, const Ptr<rto::VantorGameObject>& target) override;
  void OnCommandExecuted(const rto::CommandContext& context) override;
  void OnCmdChangeEquipment(rto::EquipmentType type) override;
  void OnChangeEquipment(rto::EquipmentType type) override;

 protected:
  void OnPostInit() override;
  void UpdateOperation(float timeElapsed) override;

 private:
  bool AllObjectivesAchieved() const;
  template <class... Data>
  void Queue(core::EventWith<std::type_identity_t<Data>...> event, Data... data) const;

  bool allObjectivesAchieved = false;  // which is reported once
};

}  // namespace vantor::tutorial
