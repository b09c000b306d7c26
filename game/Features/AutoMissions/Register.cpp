#include "game/Features/AutoMissions/Register.h"

#include "game/Core/Systems.h"
#include "game/Features/AutoMissions/Bindings/ScrollableBinding.h"
#include "game/Features/AutoMissions/Contexts/AutoMissionOverviewWindowContext.h"
#include "game/Features/AutoMissions/Contexts/AutoeventAlreadyLockedWindowContext.h"
#include "game/Features/AutoMissions/Contexts/CancelAutoMissionsWindowContext.h"
#include "game/Features/AutoMissions/Contexts/UnitsInUseContext.h"
#include "game/Features/AutoMissions/Systems/AutoMissionSystem.h"
#include "game/Features/RealTimeOperations/UI/OperationAlertingContext.h"
#include "game/Shell/GameContextBehaviour.h"
#include "game/UI/WindowModels.h"

namespace vantor::automissions {

static Ptr<GameWindowContext> MakeOverview(const Value&) {
  const auto window = New<AutoMissionOverviewWindowContext>();
  window->Init(shell::FindModel<AutoMissionsContext>());
  return window;
}

static Ptr<GameWindowContext> MakeCancelWindow(const Value& request) {
  const auto window = New<CancelAutoMissionsWindowContext>();
  window->Init(shell::FindModel<realtimeoperations::OperationAlertingContext>()->CancelAutoMissions,
               request.As<Ptr<RequestedUnitItemsData>>());
  return window;
}

void Register() {
  Systems::Register<AutoMissionSystem>();
  Types::Register<AutoeventAlreadyLockedWindowContext, AutoMissionContext, AutoMissionOverviewWindowContext, AutoMissionsContext,
                  CancelAutoMissionsWindowContext, CancelLoansContext, RequiredUnitContext, ScrollableBinding, UnitsInUseContext>();
  ui::WindowModels::Register(AutoMissionOverviewWindowContext::WindowId, MakeOverview);
  ui::WindowModels::Register(CancelAutoMissionsWindowContext::WindowId, MakeCancelWindow);
}

}  // namespace vantor::automissions
