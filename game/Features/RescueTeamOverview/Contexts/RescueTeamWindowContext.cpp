#include "game/Features/RescueTeamOverview/Contexts/RescueTeamWindowContext.h"

#include "game/Features/RealTimeOperations/UI/UnitItemContext.h"
#include "game/UI/Events/MenuBarUIEvent.h"

namespace vantor::rescueteamoverview {

using realtimeoperations::UnitItemContext;

FIELDS_OF(RescueTeamWindowContext, BASE(GameWindowContext), UnitItemsAll, UnitItemsF, UnitItemsR, UnitItemsP, UnitItemsT, DisplayUnitItemsF,
          DisplayUnitItemsR, DisplayUnitItemsP, DisplayUnitItemsT, OnClose)

RescueTeamWindowContext::RescueTeamWindowContext() { IsFullscreen = true; }

RescueTeamWindowContext::~RescueTeamWindowContext() = default;

Ptr<UnitItemContext> RescueTeamWindowContext::GetUnitItemContext(const std::string& typeId) const {
  for (const auto& item : UnitItemsAll)
    if (item->Type.Get() == typeId) return item;
  return New<UnitItemContext>(typeId);
}

void RescueTeamWindowContext::Clear() {
  for (auto* items : {&UnitItemsAll, &UnitItemsF, &UnitItemsR, &UnitItemsP, &UnitItemsT, &DisplayUnitItemsF, &DisplayUnitItemsR,
                      &DisplayUnitItemsP, &DisplayUnitItemsT})
    items->Clear();
}

void RescueTeamWindowContext::OnClose() {
  Close();
  GetEventManager()->QueueEvent(ui::MenuBarUIEvent::ShowUI);
}

}  // namespace vantor::rescueteamoverview
