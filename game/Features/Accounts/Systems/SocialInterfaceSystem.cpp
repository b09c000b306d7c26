#include "game/Features/Accounts/Systems/SocialInterfaceSystem.h"

#include "game/Backend/Auth/Events/AuthEvents.h"
#include "game/Backend/Auth/ISocialPlatform.h"
#include "game/Core/Logging/LogFactory.h"

namespace vantor::accounts {

using namespace backend::auth;

void SocialInterfaceSystem::Init(const Ptr<core::IAttributeTable>& configuration) {
  GameSystem::Init(configuration);
  if (const auto platform = ISocialPlatform::Instance.Lock())
    platform->Authenticate(Guarded(this, [this](bool isAuthenticated) { OnAuthenticated(isAuthenticated); }));
}

void SocialInterfaceSystem::OnAuthenticated(bool isAuthenticated) {
  const auto& platform = ISocialPlatform::Instance;
  if (!isAuthenticated)
    return Logger<SocialInterfaceSystem>().LogError("Unable to authenticate with social provider: {0}", platform->GetName());
  const auto data = New<SocialAuthenticationSuccessData>();
  data->Provider = platform;
  data->UserId = platform->UserId;
  data->UserName = platform->UserName;
  EventManager->QueueEvent(AuthEvent::SocialAuthenticationSuccess, data);
}

}  // namespace vantor::accounts
