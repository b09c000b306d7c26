#include "game/Features/Operations/Contexts/OperationMapWindowContext.h"

#include "engine/Storage/Device.h"
#include "game/Diagnostics/Data/CheatCallInPresets.h"
#include "game/Features/HintArrow/Events/HintArrowEvents.h"
#include "game/Features/Operations/Contexts/RealTimeOperationsContext.h"
#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Features/Player/Contexts/RegionStatusContext.h"
#include "game/Features/Shop/Events/ShopUIEvent.h"
#include "game/Features/Supervisors/Events/SupervisorsEvent.h"
#include "game/Features/Tutorial/Data/TutorialState.h"
#include "game/Features/Tutorial/Events/TutorialEvents.h"
#include "game/Shell/SceneManager.h"
#include "game/UI/Events/MenuBarUIEvent.h"

namespace vantor::operations {

FIELDS_OF(OperationMapWindowContext, BASE(GameWindowContext), RealTimeOperations, Region, RewardInformationVisible, StatisticsVisible,
          DebugOperationsVisible, HqButtonInteractable, IsDebug, IsBehindBriefing, IsBehindBackdrop, OnClose, OnRewardInformation,
          OnStatistics, OnRequestEvent, OnDebugOperationsToggle, CloseOperationDeleteWindow, OnDismissSelection)

OperationMapWindowContext::OperationMapWindowContext()
    : OperationMapWindowContext(New<RealTimeOperationsContext>(), New<player::RegionStatusContext>()) {}

OperationMapWindowContext::OperationMapWindowContext(Ptr<RealTimeOperationsContext> map, Ptr<player::RegionStatusContext> region)
    : RealTimeOperations(std::move(map)), Region(std::move(region)) {
  IsFullscreen = true;
  HasUpdate = true;
  IsDebug = Device::Current().IsDevelopmentBuild;
}

OperationMapWindowContext::~OperationMapWindowContext() = default;

void OperationMapWindowContext::Update(float) {
  const auto& loading = *shell::SceneManager::Instance->LoadingScreenManager;
  IsBehindBriefing = loading.IsShown();
  IsBehindBackdrop = IsBehindBriefing && loading.LoadingScreen->LoadingShowBackgroundImage;
}

void OperationMapWindowContext::OnClose() {
  Close(false);
  auto& events = *GetEventManager();
  events.QueueEvent(ui::MenuBarUIEvent::ShowUI);
  events.QueueEvent(shop::ShopUIEvent::OperationMapClosed);
  events.QueueEvent(supervisors::SupervisorsEvent::DismissHint);
  events.QueueEvent(hintarrow::HintArrowEvents::ShowRequestNewEventArrow, false);
  events.QueueEvent(tutorial::TutorialEvent::MapIsClosed);
}

void OperationMapWindowContext::OnRequestEvent() { GetEventManager()->QueueEvent(RealTimeOperationAction::BuyNewEvent); }

void OperationMapWindowContext::OnDebugOperationsToggle() {
  if (!IsDebug) return;
  diagnostics::CheatCallInPresets::Reset();
  DebugOperationsVisible = !DebugOperationsVisible;
}

void OperationMapWindowContext::CloseOperationDeleteWindow() { RealTimeOperations->CloseOperationDeleteWindow(); }

void OperationMapWindowContext::OnDismissSelection() { RealTimeOperations->OnDismissSelection(); }

void OperationMapWindowContext::OnCheckActiveBackToHQButton() { HqButtonInteractable = TutorialState::Allows(Gate::MapExit); }

}  // namespace vantor::operations
