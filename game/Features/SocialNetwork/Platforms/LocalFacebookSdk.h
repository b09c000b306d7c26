/*
 * Holds the sign-in as one optional token, which LogInWithReadPermissions sets, LogOut clears and
 * GetAccessToken exposes by reference, so a kept reference sees later changes.
 */
#pragma once

#include "game/Features/SocialNetwork/Platforms/IFacebookSdk.h"

namespace vantor::socialnetwork {

// Stands in for Facebook: it signs in the user from SocialSettings without using the network.
class LocalFacebookSdk : public IFacebookSdk {
 public:
  void Init(std::function<void()> onComplete) override;
  bool IsInitialized() const override { return isInitialized; }
  void ActivateApp() override {}

  void LogInWithReadPermissions(const std::vector<std::string>& permissions, OnResult onResult) override;
  void LogOut() override { token.reset(); }
  const std::optional<AccessToken>& GetAccessToken() const override { return token; }
  // Error stays empty and Cancelled false either way, so a refresh without a token can be told
  // only by its empty Raw.
  void RefreshAccessToken(OnResult onResult) override { onResult({.Raw = token ? "{}" : ""}); }

  void Get(const std::string& graphQuery, OnResult onResult) override;
  void AppInvite(const std::string&, const std::string&, OnResult onResult) override { onResult({}); }

 private:
  bool isInitialized = false;
  std::optional<AccessToken> token;
};

}  // namespace vantor::socialnetwork
