#include "game/Features/RescueBase/Contexts/ServerDisplayContext.h"

#include "game/Backend/IBackend.h"
#include "game/Backend/LinkedServer.h"
#include "game/Backend/ServerSettings.h"
#include "game/Features/RescueBase/Events/ServerDisplayEvents.h"
#include "game/Shell/Events/LoadingEvents.h"

namespace vantor::rescuebase {

void ServerDisplayContext::SetEventListeners() {
  Listen(shell::LoadingEvent::SystemsInitialized, &ServerDisplayContext::SetServerDisplay);
  Listen(ServerDisplayEvents::ServerChanged, &ServerDisplayContext::OnServerChanged);
}

void ServerDisplayContext::SetServerDisplay() {
  const auto address = GetBackend()->GetServiceApiUrl();
  if (address.empty())
    ServerName = backend::LinkedServer::IsUnreadable() ? "No Server" : "";
  else
    ServerName = address == backend::ServerSettings::Current().LiveServer ? "Live Server" : address;
}

void ServerDisplayContext::OnServerChanged(const core::GameEvent& event) { ServerName = event.EventData.AsOr(std::string()); }

}  // namespace vantor::rescuebase
