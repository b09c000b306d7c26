#include "game/Shell/Checks/ApplicationOutdatedWindowContext.h"

#include "engine/Net/Browser.h"
#include "game/Backend/ServerSettings.h"

namespace vantor::shell {

void ApplicationOutdatedWindowContext::OnButtonClick() {
  const auto& page = backend::ServerSettings::Current().StorePage;
  if (page.empty())
    Console::Print("Running on Linux");
  else
    Browser::Open(page);
}

}  // namespace vantor::shell
