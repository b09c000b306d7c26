#pragma once
#include "game/Backend/BackendSystem.h"

namespace vantor::constructions {
struct AddConstructionData;
}

namespace vantor::demolishing {

struct DemolishData;
struct DemolitionComponent;

// Demolishes constructions: sends the request to the server and runs the countdown.
class DemolitionSystem : public BackendSystem {
 public:
  DemolitionSystem() { RegularUpdateRate = .2f; }
  void Init(const Ptr<core::IAttributeTable>& configuration) override;
  void OnRegularSystemUpdate(float seconds) override;
  FIELDS(DemolitionSystem, BASE(BackendSystem))

 private:
  void OnDemolish(const Ptr<DemolishData>& data);
  void OnDemolishAccepted(int entityId);
  void OnFinishDemolish(const Ptr<DemolishData>& data);
  void OnFinishedEarly(int entityId);
  void Complete(int entityId, DemolitionComponent& demolition);

  Ptr<DemolitionComponent> Find(int entityId) const;  // also null if the entity has been removed
  bool IsStreet(int entityId) const;

  int64_t updatedAt = 0;  // server time in milliseconds; 0 while nothing is torn down
};

}  // namespace vantor::demolishing
