#include "game/Shell/Checks/DeepLinkSystem.h"

#include "game/Core/Logging/LogFactory.h"
#include "game/Core/StartOptions.h"
#include "game/Shell/Events/LoadingEvents.h"

namespace vantor::shell {

void DeepLinkSystem::Init(const Ptr<core::IAttributeTable>& configuration) {
  GameSystemSingleton::Init(configuration);
  Listen(DeepLinkEvents::AttachDeepLinkListener, &DeepLinkSystem::OnAttachDeepLinkListener);
}

void DeepLinkSystem::OnAttachDeepLinkListener() {
  OnGetAppLinkUrl(StartOptions::Current().Link);
  EventManager->QueueEvent(DeepLinkEvents::DeepLinkListenerAttached);
}

void DeepLinkSystem::OnGetAppLinkUrl(const std::string& url) {
  // The query may hold a secret.
  Logger(this).LogDebug("[DeepLinkSystem OnGetAppLinkUrl] {0}", url.empty() ? "No URL given" : "URL = " + url.substr(0, url.find('?')));
  if (std::exchange(oldUrl, url) == url) return;
  const auto scheme = url.find("://");
  if (scheme != url.npos && url.substr(scheme + 3).starts_with("cheat.")) CheatLinkOpened(url);
}

}  // namespace vantor::shell
