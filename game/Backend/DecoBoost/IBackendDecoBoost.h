#pragma once
#include "game/Backend/Callbacks.h"

namespace vantor::backend::decoboost {

struct BuildCondition : Object {
  std::string Identifier;
  std::string Operator;
  int Operand = 0;
  FIELDS(BuildCondition, KEY(Identifier, "identifier"), KEY(Operator, "operator"), KEY(Operand, "operand"))
};

struct Boost : Object {
  std::string Identifier;  // the building type that it boosts
  float CreditsGainFactor = 0;
  float CreditsCapacityFactor = 0;
  std::string ObjectShape;  // the range; empty for the whole map
  int XOffset = 0;
  int YOffset = 0;
  FIELDS(Boost, KEY(Identifier, "identifier"), KEY(CreditsGainFactor, "credits_gain_factor"),
         KEY(CreditsCapacityFactor, "credits_capacity_factor"), KEY(ObjectShape, "object_shape"), KEY(XOffset, "x_offset"),
         KEY(YOffset, "y_offset"))
};

// What a decoration does for other buildings.
struct DecoBoostResponse : Object {
  std::string Identifier;  // the decoration's type
  std::vector<BuildCondition> BuildConditions;
  std::vector<Boost> Boosts;
  FIELDS(DecoBoostResponse, KEY(Identifier, "identifier"), KEY(BuildConditions, "build_conditions"), KEY(Boosts, "boosts"))
};

class IBackendDecoBoost : public Object {
 public:
  virtual void GetDecoBoosts(OnSuccess<std::vector<Ptr<DecoBoostResponse>>> onSuccess, OnError onError) = 0;
  virtual Ptr<DecoBoostResponse> GetDecoBoost(const std::string& typeId) const = 0;  // null before GetDecoBoosts has answered
};

}  // namespace vantor::backend::decoboost
