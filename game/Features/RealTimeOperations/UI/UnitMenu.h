#pragma once
#include "game/Features/RealTimeOperations/Commands/Command.h"
#include "game/UI/RingMenu/RingMenuContext.h"

namespace vantor::realtimeoperations {

// The ring menu of a unit, with the commands that it can be given. The game pauses as soon as there is one to choose.
class UnitMenu : public ui::RingMenuContext {
 public:
  Event<const Ptr<Command>&> CommandChosen;  // the running operation carries it out

  void Update(float seconds) override;
  FIELDS(UnitMenu, BASE(ui::RingMenuContext))

 protected:
  void SetEventListeners() override;
  void OnClick(int button) override;
  void OnTapScene(glm::vec2 point) override;
  bool IsItsOwn(const Widget& touched) const override;

 private:
  void OnOpenRingMenu(const Ptr<AvailableCommandList>& available);
  void OnSetPosition(const Ptr<SceneObject>& unit) { OnSetCameraPosition(unit->GetPosition(), true); }
  void OnSetEntityName(const core::GameEvent& event) { EntityName = event.EventData.ToText(); }
  void OnSetEntityLevel(int level) { EntityLevel = level; }
  void Offer(const AvailableCommandList& available);
  void LookAgain();

  std::vector<AvailableCommandInfo> commands;
  bool hasAskedForOrder = false;  // it was opened by a tap on a target
  bool isWaiting = false;         // none can be chosen yet
  float secondsToLook = 0;        // until it asks again
};

}  // namespace vantor::realtimeoperations
