#pragma once
#include "game/Backend/Callbacks.h"
#include "game/Features/Scalings/Data/ScalingFactors.h"

namespace vantor::backend::scalings {

// One list of factors in the game registry's "scalings".
struct ScalingsRegistryData : Object {
  std::string VarName;
  std::vector<float> VarValues;
  FIELDS(ScalingsRegistryData, KEY(VarName, "var_name"), KEY(VarValues, "var_values"))
};

class IBackendScalings : public Object {
 public:
  virtual void Init(OnSuccess<Ptr<vantor::scalings::ScalingFactors>> onSuccess, OnError onError) = 0;
};

}  // namespace vantor::backend::scalings
