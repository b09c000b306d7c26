#pragma once
#include "game/Features/Constructions/Systems/ConstructionSystem.h"

namespace vantor::backend::automissions {
struct MissionDepotClaimResponseData;
}
namespace vantor::backend::constructions {
struct DepotCreditsResponseData;
}

namespace vantor::constructions {

// What the depots earn: asks the server when their credits were last collected, and collects them for the player.
class DepotCredits : public core::SubSystem<ConstructionSystem> {
 public:
  using SubSystem::SubSystem;
  void Init() override;

 private:
  void OnRequestDepotCredits(const Ptr<core::EntityIdData>& data);
  void OnDepotCredits(const backend::constructions::DepotCreditsResponseData& data);
  void OnConstructionFinished(int entityId);
  bool AffectsCredits(int entityId) const;
  void OnClaim(int constructionId);
  void OnClaimed(int assumed, bool wasUpgradeEnding, const backend::automissions::MissionDepotClaimResponseData& answer);
  const Construction* Find(int constructionId) const;
};

}  // namespace vantor::constructions
