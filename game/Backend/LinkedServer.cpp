#include "game/Backend/LinkedServer.h"

#include "engine/Storage/Preferences.h"
#include "game/Backend/Auth/SecretPreference.h"
#include "game/Backend/ServerSettings.h"
#include "game/Core/StartOptions.h"

namespace vantor::backend {

static constexpr const char* linkedServiceKey = "Vantor.ServiceApiUrl";
static constexpr auth::SecretPreference linkedService{linkedServiceKey}, linkedPlatform{"Vantor.PathQsr"};

void LinkedServer::Store(const std::string& serviceApiUrl, const std::string& companionPlatform) {
  linkedService.Set(serviceApiUrl);
  linkedPlatform.Set(companionPlatform);
}

void LinkedServer::Forget() {
  linkedService.Delete();
  linkedPlatform.Delete();
}

bool LinkedServer::IsUnreadable() { return Preferences::Has(linkedServiceKey) && !linkedService.Find(); }

void LinkedServer::Apply() {
  const auto service = linkedService.Find(), platform = linkedPlatform.Find();
  if (!service || !platform) return;
  StartOptions::Current().Server = *service;
  ServerSettings::Current().CompanionPlatform = *platform;
}

}  // namespace vantor::backend
