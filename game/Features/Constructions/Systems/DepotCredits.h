#pragma once
#include "game/Features/Constructions/Systems/ConstructionSystem.h"

namespace vantor::backend::constructions {
struct DepotCreditsResponseData;
}

namespace vantor::constructions {

// Asks the server when each depot's credits were last collected.
class DepotCredits : public core::SubSystem<ConstructionSystem> {
 public:
  using SubSystem::SubSystem;
  void Init() override;

 private:
  void OnRequestDepotCredits(const Ptr<core::EntityIdData>& data);
  void OnDepotCredits(const backend::constructions::DepotCreditsResponseData& data);
  void OnConstructionFinished(int entityId);
  bool AffectsCredits(int entityId) const;
};

}  // namespace vantor::constructions
