#include "game/Shell/Checks/VersionCheckSystem.h"

#include "game/Backend/Version/IBackendVersion.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Shell/Events/VersioningEvents.h"
#include "game/Shell/FatalError.h"

namespace vantor::shell {

void VersionCheckSystem::Init(const Ptr<core::IAttributeTable>& configuration) {
  BackendSystem::Init(configuration);
  Listen(VersioningAction::VerifyClientVersion, &VersionCheckSystem::OnVerifyClientVersion);
}

void VersionCheckSystem::OnVerifyClientVersion() {
  const auto onReceived = [this](const auto& data) { OnRequiredClientVersionReceived(data->RequiredClientVersion); };
  Backend->Version->GetRequiredClientVersion(Then(onReceived), {});
}

void VersionCheckSystem::OnRequiredClientVersionReceived(int requiredVersion) {
  if (Version >= requiredVersion) return EventManager->QueueEvent(VersioningEvent::ClientVersionVerified);
  Logger<VersionCheckSystem>().LogError("Client version is {0}, but requires {1}", Version, requiredVersion);
  FatalError::ShowOutdated();
}

}  // namespace vantor::shell
