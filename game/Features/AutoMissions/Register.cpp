#include "game/Features/AutoMissions/Register.h"

#include "game/Core/Systems.h"
#include "game/Features/AutoMissions/Bindings/ScrollableBinding.h"
#include "game/Features/AutoMissions/Contexts/AutoMissionOverviewWindowContext.h"
#include "game/Features/AutoMissions/Contexts/AutoeventAlreadyLockedWindowContext.h"
#include "game/Features/AutoMissions/Contexts/CancelAutoMissionsWindowContext.h"
#include "game/Features/AutoMissions/Contexts/UnitsInUseContext.h"
#include "game/Features/AutoMissions/Systems/AutoMissionSystem.h"
#include "game/Features/RealTimeOperations/UI/OperationAlertingContext.h"
#include "game/Features/RealTimeOperations/UI/RealTimeContext.h"
#include "game/Features/RescueBase/Contexts/RescueBaseContext.h"
#include "game/Shell/GameRootContext.h"
#include "game/UI/WindowModels.h"

namespace vantor::automissions {

static Ptr<GameWindowContext> MakeOverview(const Ptr<shell::GameRootContext>& root, const Value&) {
  const auto window = New<AutoMissionOverviewWindowContext>();
  window->Init(root->RescueBase->AutoMissions);
  return window;
}

static Ptr<GameWindowContext> MakeCancelWindow(const Ptr<shell::GameRootContext>& root, const Value& request) {
  const auto window = New<CancelAutoMissionsWindowContext>();
  window->Init(root->RealTime->AlertingContext->CancelAutoMissions, request.As<Ptr<RequestedUnitItemsData>>());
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
