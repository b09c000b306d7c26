#pragma once
#include "engine/Core/Core.h"

namespace vantor::backend::auth {

// The social platform that belongs to the device. Its integration sets the instance; devices without one have none.
class ISocialPlatform : public Object {
 public:
  static inline Ref<ISocialPlatform> Instance;

  virtual std::string GetName() const = 0;
  virtual void Authenticate(std::function<void(bool isAuthenticated)> onDone) = 0;

  std::string UserId, UserName;  // of the signed-in user
};

}  // namespace vantor::backend::auth
