#pragma once

#include <functional>
#include <optional>

#include "engine/Core/Object.h"

namespace vantor::socialnetwork {

// The part of Facebook's library that the game uses. Callbacks run on the main thread.
class IFacebookSdk : public Object {
 public:
  struct Result {
    std::string Error;  // empty on success
    bool Cancelled = false;
    std::string Raw;  // JSON
  };
  struct AccessToken {
    std::string UserId, Text;
    std::vector<std::string> Permissions;
  };
  using OnResult = std::function<void(const Result& result)>;

  virtual void Init(std::function<void()> onComplete) = 0;
  virtual bool IsInitialized() const = 0;
  virtual void ActivateApp() = 0;

  virtual void LogInWithReadPermissions(const std::vector<std::string>& permissions, OnResult onResult) = 0;
  virtual void LogOut() = 0;
  virtual const std::optional<AccessToken>& GetAccessToken() const = 0;  // set while signed in
  virtual void RefreshAccessToken(OnResult onResult) = 0;

  virtual void Get(const std::string& graphQuery, OnResult onResult) = 0;
  virtual void AppInvite(const std::string& appLink, const std::string& previewImage, OnResult onResult) = 0;
};

}  // namespace vantor::socialnetwork
