#pragma once
#include "game/Backend/BackendSystem.h"
#include "game/Backend/SupplyCrate/IBackendSupplyCrate.h"
#include "game/Features/SupplyCrate/Data/SupplyCrateData.h"

namespace vantor::supplycrate {

// Reads the player's own crate and the one at visited HQs from the server, collects them, and waits for the next.
class SupplyCrateSystem : public BackendSystem {
 public:
  void Init(const Ptr<core::IAttributeTable>& configuration) override;
  void OnRegularSystemUpdate(float seconds) override;
  FIELDS(SupplyCrateSystem, BASE(BackendSystem))

 private:
  void OnInit();
  void AskForCrates();
  void OnGetDataSuccess(const Ptr<backend::supplycrate::SupplyCrateResponseData>& answer);
  void OnCollect();
  void OnCollectSuccess(int respawnSeconds);
  void OnSendSupplyCrateData();
  void SendSupplyCrateData();
  const Ptr<SupplyCrateData>& GetShownCrate() const;

  Ptr<SupplyCrateData> ownCrate, otherCrate;    // null until the first answer
  std::optional<int64_t> nextRequestTimestamp;  // server time in seconds; set once the HQ is loading
};

}  // namespace vantor::supplycrate
