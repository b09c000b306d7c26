#include "game/Features/AutoMissions/Contexts/AutoeventAlreadyLockedWindowContext.h"

#include "game/Backend/Shop/CurrencyUtils.h"
#include "game/Core/Game.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Features/AutoMissions/Components/AutoMissionComponents.h"
#include "game/Features/AutoMissions/Events/AutoMissionEvents.h"
#include "game/Features/Currency/Contexts/ConfirmEmeraldsActionContext.h"

namespace vantor::automissions {

// 0 once the mission has been replaced.
static int GetReplacementPrice(int missionEntityId) {
  const auto timing = core::Game::Current->EntityManager->GetComponent<AutoMissionTimingComponent>(missionEntityId);
  return timing ? backend::shop::CurrencyUtils::GetEmeraldCosts(timing->GetRemainingSeconds()) : 0;
}

void AutoeventAlreadyLockedWindowContext::Update(float) {
  EmeraldsCost = GetReplacementPrice(LockedMissionEntityId);
  if (EmeraldsCost == 0) Close();
}

void AutoeventAlreadyLockedWindowContext::OnButtonClicked() {
  Logger(this).LogInfo("[AutoeventAlreadyLockedWindowContext.OnButtonClicked]");
  const auto data = New<DeleteAnotherAutoMissionData>();
  data->EmeraldsCost = EmeraldsCost;
  data->LockedMissionEntityId = LockedMissionEntityId;
  data->ClickedMissionEntityId = ClickedMissionEntityId;
  currency::ConfirmEmeraldsActionContext::ShowConfirmEmeraldsUsageDialog(
      "ConfirmEmeraldsAction.NextAutoMission.Question", "ConfirmEmeraldsAction.Title",
      [mission = LockedMissionEntityId] { return GetReplacementPrice(mission); },
      NewEvent(AutoMissionAction::DeleteFinishedImmediatelyAndDeleteAnother, data));
  Close();
}

}  // namespace vantor::automissions
