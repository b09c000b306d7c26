#include "game/Features/InfoScreen/Contexts/InfoScreenWindowContext.h"

#include "engine/Core/TextFormat.h"
#include "engine/Net/Browser.h"
#include "game/Backend/ServerSettings.h"
#include "game/Features/Options/Events/GameOptionsEvents.h"
#include "game/UI/Events/MenuBarUIEvent.h"

namespace vantor::infoscreen {

using options::GameOptionsEvents;
using ui::MenuBarUIEvent;

InfoScreenWindowContext::InfoScreenWindowContext() : HasStoreReview(!backend::ServerSettings::Current().ReviewPage.empty()) {}

std::string InfoScreenWindowContext::GetWindowId() const { return Format("InfoScreen{0:00}", Number); }

void InfoScreenWindowContext::OpenShop() {
  GetEventManager()->QueueEvent(MenuBarUIEvent::ShopButtonClicked);
  Close();
}

void InfoScreenWindowContext::OpenBuildingShop() {
  GetEventManager()->QueueEvent(MenuBarUIEvent::BuildingShopButtonClicked);
  Close();
}

void InfoScreenWindowContext::OpenSettingsAccountQsr() {
  GetEventManager()->FireImmediately(GameOptionsEvents::JumpToAccountQsr);
  GetEventManager()->QueueEvent(MenuBarUIEvent::OpenSettings);
  Close();
}

void InfoScreenWindowContext::OpenSettingsAccountFacebook() {
  GetEventManager()->FireImmediately(GameOptionsEvents::JumpToAccountFacebook);
  GetEventManager()->QueueEvent(MenuBarUIEvent::OpenSettings);
  Close();
}

void InfoScreenWindowContext::OpenStoreReview() {
  if (const auto& page = backend::ServerSettings::Current().ReviewPage; !page.empty()) Browser::Open(page);
  Close();
}

}  // namespace vantor::infoscreen
