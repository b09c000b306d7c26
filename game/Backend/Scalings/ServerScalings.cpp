#include "game/Backend/Scalings/ServerScalings.h"

namespace vantor::backend::scalings {

void ServerScalings::Init(OnSuccess<Ptr<vantor::scalings::ScalingFactors>> onSuccess, OnError onError) {
  backend->GameRegistry->GetOrDefault<std::vector<ScalingsRegistryData>>(
      "scalings",
      [=](const std::vector<ScalingsRegistryData>& entries) {
        auto response = New<vantor::scalings::ScalingFactors>();
        response->GetType().ForEachMember([&](const Member& member) {
          const auto entry = std::ranges::find(entries, member.Name, &ScalingsRegistryData::VarName);
          if (entry != entries.end()) *static_cast<std::vector<float>*>(member.Locate(*response)) = entry->VarValues;
        });
        onSuccess(response);
      },
      onError);
}

}  // namespace vantor::backend::scalings
