#include "game/Shell/Checks/ApplicationOutdatedWindowContext.h"

#include "engine/Net/Browser.h"
#include "engine/Scene/World.h"
#include "engine/Storage/Device.h"
#include "game/Backend/ServerSettings.h"

namespace vantor::shell {

void ApplicationOutdatedWindowContext::OnButtonClick() {
  const auto& page = backend::ServerSettings::Current().StorePage;
  if (!page.empty()) return Browser::Open(page);
  Console::Print("Running on " + Device::Current().Platform);
  World::Quit();  // without a page to go to, nothing is left to do
}

}  // namespace vantor::shell
