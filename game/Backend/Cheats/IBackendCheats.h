#pragma once
#include "game/Backend/Callbacks.h"

namespace vantor::backend::cheats {

struct AddCreditsResponseData : Object {};
struct AddEmeraldsResponseData : Object {};
struct AddXPResponseData : Object {};

class IBackendCheats : public Object {
 public:
  virtual void AddCredits(int amount, OnSuccess<Ptr<AddCreditsResponseData>> onSuccess, OnError onError) = 0;
  virtual void AddEmeralds(int amount, OnSuccess<Ptr<AddEmeraldsResponseData>> onSuccess, OnError onError) = 0;
  virtual void AddXP(int amount, OnSuccess<Ptr<AddXPResponseData>> onSuccess, OnError onError) = 0;
  virtual void ResetWorld(OnSuccess<bool> onSuccess, OnError onError) = 0;
};

}  // namespace vantor::backend::cheats
