#include "game/Backend/DecoBoost/ServerDecoBoost.h"

namespace vantor::backend::decoboost {

using Boosts = std::vector<Ptr<DecoBoostResponse>>;

void ServerDecoBoost::GetDecoBoosts(OnSuccess<Boosts> onSuccess, OnError onError) {
  if (cachedDecoBoostResponse) return onSuccess(*cachedDecoBoostResponse);
  backend->GameRegistry->Get<Boosts>(
      "decoboost",
      [=, this](const std::optional<Boosts>& boosts) {
        cachedDecoBoostResponse = boosts;
        onSuccess(boosts.value_or(Boosts()));
      },
      onError);
}

Ptr<DecoBoostResponse> ServerDecoBoost::GetDecoBoost(const std::string& typeId) const {
  if (cachedDecoBoostResponse)
    for (const auto& boost : *cachedDecoBoostResponse)
      if (boost->Identifier == typeId) return boost;
  return nullptr;
}

}  // namespace vantor::backend::decoboost
