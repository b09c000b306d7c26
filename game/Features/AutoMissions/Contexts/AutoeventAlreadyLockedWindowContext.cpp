#include "game/Features/AutoMissions/Contexts/AutoeventAlreadyLockedWindowContext.h"

#include "game/Core/Logging/LogFactory.h"
#include "game/Features/AutoMissions/Events/AutoMissionEvents.h"
#include "game/Features/Currency/Contexts/ConfirmEmeraldsActionContext.h"

namespace vantor::automissions {

void AutoeventAlreadyLockedWindowContext::OnButtonClicked() {
  Logger(this).LogInfo("[AutoeventAlreadyLockedWindowContext.OnButtonClicked]");
  const auto data = New<DeleteAnotherAutoMissionData>();
  data->EmeraldsCost = EmeraldsCost;
  data->LockedMissionEntityId = LockedMissionEntityId;
  data->ClickedMissionEntityId = ClickedMissionEntityId;
  currency::ConfirmEmeraldsActionContext::ShowConfirmEmeraldsUsageDialog(
      "ConfirmEmeraldsAction.NextAutoMission.Question", "ConfirmEmeraldsAction.Title", EmeraldsCost,
      NewEvent(AutoMissionAction::DeleteFinishedImmediatelyAndDeleteAnother, data));
  Close();
}

}  // namespace vantor::automissions
