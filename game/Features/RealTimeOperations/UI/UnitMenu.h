#pragma once
#include "game/Features/RealTimeOperations/Commands/Command.h"
#include "game/UI/RingMenu/RingMenuContext.h"

namespace vantor::realtimeoperations {

// The ring menu of a unit, with the commands that it can be given. The game pauses meanwhile.
class UnitMenu : public ui::RingMenuContext {
 public:
  Event<const Ptr<Command>&> CommandChosen;  // the running operation carries it out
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

  std::vector<AvailableCommandInfo> commands;
};

}  // namespace vantor::realtimeoperations
