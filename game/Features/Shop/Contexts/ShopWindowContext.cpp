#include "game/Features/Shop/Contexts/ShopWindowContext.h"

#include "game/Camera/SceneStill.h"
#include "game/Core/Logging/StopwatchSystem.h"
#include "game/Features/Shop/Contexts/ShopContext.h"
#include "game/Features/Shop/Events/ShopEventData.h"
#include "game/Features/Shop/Events/ShopEvents.h"
#include "game/Features/Shop/Events/ShopUIEvent.h"
#include "game/Shell/GameContextBehaviour.h"
#include "game/Shell/WindowManager.h"

namespace vantor::shop {

FIELDS_OF(ShopWindowContext, BASE(GameWindowContext), ShopContext)

ShopWindowContext::ShopWindowContext() : ShopWindowContext(New<shop::ShopContext>()) {}

ShopWindowContext::ShopWindowContext(Ptr<shop::ShopContext> shop) : ShopContext(std::move(shop)) { IsFullscreen = true; }

ShopWindowContext::~ShopWindowContext() = default;

void ShopWindowContext::Open() {
  if (shell::WindowManager::Instance->IsWindowAlreadyOpen(WindowId)) return;
  const auto window = New<ShopWindowContext>(shell::FindModel<shop::ShopContext>());
  window->ShopContext->UpdateDisabled = false;
  window->CloseOn(ShopAction::CloseShop);
  shell::WindowManager::Instance->OpenWindow(WindowId, window, [] {
    core::StopwatchSystem::Stop("Shop loading");
    camera::SceneStill::Capture();  // the scene's camera goes on behind the shop, so nobody else does this
  });
}

void ShopWindowContext::OpenOverview() {
  Open();
  auto data = New<OpenShopData>();
  data->Category = ShopItemCategory::Overview;
  GetEventManager()->FireImmediately(ShopEvent::Prepare, data);
}

void ShopWindowContext::Close(const Value& returnValue) {
  if (const auto events = GetEventManager()) events->FireImmediately(ShopUIEvent::ShopWindowClosed);
  GameWindowContext::Close(returnValue);
}

}  // namespace vantor::shop
