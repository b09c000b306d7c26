/*
 * Answers Facebook requests from SocialSettings and runs each callback before the call returns, so
 * callers must be ready for the result at once.
 */
#include "game/Features/SocialNetwork/Platforms/LocalFacebookSdk.h"

#include <nlohmann/json.hpp>

#include "game/Features/SocialNetwork/Data/SocialSettings.h"

namespace vantor::socialnetwork {

void LocalFacebookSdk::Init(std::function<void()> onComplete) {
  isInitialized = true;
  onComplete();
}

void LocalFacebookSdk::LogInWithReadPermissions(const std::vector<std::string>& permissions, OnResult onResult) {
  const auto& userId = SocialSettings::Current().LocalUserId;
  // The token is set before onResult runs, so the callback can read it. With no local user and no
  // earlier token, the login counts as cancelled, not as an error.
  if (!userId.empty()) token = AccessToken{userId, "local-" + userId, permissions};
  onResult({.Cancelled = !token});
}

// The game asks for one thing only: the player with picture and friends.
void LocalFacebookSdk::Get(const std::string&, OnResult onResult) {
  const auto& settings = SocialSettings::Current();
  nlohmann::json me{{"id", settings.LocalUserId}, {"first_name", settings.LocalUserName}};
  me["picture"]["data"]["url"] = settings.LocalUserPicture;
  // Assigning an array first makes an empty friend list appear as [] in the JSON instead of null.
  auto& friends = me["friends"]["data"] = nlohmann::json::array();
  for (const auto& id : settings.LocalFriendIds) friends.push_back({{"id", id}, {"first_name", id}});
  onResult({.Raw = me.dump()});
}

}  // namespace vantor::socialnetwork
