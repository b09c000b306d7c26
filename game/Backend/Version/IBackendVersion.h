#pragma once
#include "game/Backend/Callbacks.h"

namespace vantor::backend::version {

struct GetRequiredClientVersionData : Object {
  int RequiredClientVersion = 0;
};

class IBackendVersion : public Object {
 public:
  virtual void GetRequiredClientVersion(OnSuccess<Ptr<GetRequiredClientVersionData>> onSuccess, OnError onError) = 0;
};

}  // namespace vantor::backend::version
