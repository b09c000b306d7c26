#include "game/UI/Contexts/SupportContext.h"

#include "engine/Net/Browser.h"
#include "engine/Net/HttpClient.h"
#include "game/Backend/Auth/AuthStorage.h"
#include "game/Backend/ServerSettings.h"
#include "game/Features/Player/Data/PlayerConversion.h"

namespace vantor::ui {

using backend::auth::AuthStorage;

// A guest's user name is also their only credential, so it is never put into the URL.
void SupportContext::OpenSupportURL() {
  const auto name = AuthStorage::UserName.Get();
  const bool isPublic = !name.empty() && !player::PlayerConversion::IsGuest(name);
  Browser::Open(backend::ServerSettings::Current().SupportPage + (isPublic ? "?" + HttpClient::EncodeForm({{"user", name}}) : ""));
}

}  // namespace vantor::ui
