#include "engine/Net/Browser.h"
#include "game/Backend/Auth/AuthStorage.h"
#include "game/Backend/ServerSettings.h"
#include "game/UI/Contexts/SupportContext.h"

namespace vantor::ui {

using backend::auth::AuthStorage;

TEST(SupportContextTest, TellsTheSupportWhoAsksUnlessTheNameIsASecret) {
  std::string opened;
  Browser::Opener = [&](const std::string& address) { opened = address; };
  backend::ServerSettings::Current().SupportPage = "https://example.com/help";
  AuthStorage::UserName.Set("Zoë & Co");
  SupportContext::OpenSupportURL();
  EXPECT_EQ(opened, "https://example.com/help?user=Zo%C3%AB%20%26%20Co");
  AuthStorage::UserName.Set(std::string(50, 's'));  // a guest's, also on a second device
  SupportContext::OpenSupportURL();
  EXPECT_EQ(opened, "https://example.com/help");
}

}  // namespace vantor::ui
