#pragma once
#include "engine/Core/FieldsInSource.h"
#include "game/Shell/GameContext.h"

namespace vantor::inventory {
struct ItemUpdateData;
}

namespace vantor::realtimeoperations {

class VantorGameObject;
struct HelicopterKind;

// The button of one of the two special helicopters. The player holds their calls in the inventory, and chooses a target for each.
class HelicopterButtonContext : public GameContext {
 public:
  explicit HelicopterButtonContext(const HelicopterKind& kind) : kind(kind) {}

  Property<int> Count, FreeCount;  // the calls, and those among them that were given away
  Property<bool> HasTarget;        // it could be sent to one
  Property<int> WarningCount;      // targets that need it now
  Property<bool> Interactable{true}, Blocked, Hidden;
  Property<bool> IsChoosing;  // the player is choosing its target

  void Update(float seconds) override;
  void OnPressed();

  FIELDS_IN_SOURCE(HelicopterButtonContext)

 protected:
  void SetEventListeners() override;

 private:
  void OnInventoryItemUpdated(const Ptr<inventory::ItemUpdateData>& item);
  void OnSetInteractable(bool isInteractable) { Interactable = isInteractable; }
  void OnBlock(bool isBlocked);
  void OnHide(bool isHidden) { Hidden = isHidden; }
  void OnTargetAnnounced(const Ptr<VantorGameObject>& target);
  void OnFlightChosen(const std::string& typeId);  // in the inventory
  void OnUsed();
  void StopChoosing() { IsChoosing = false; }

  const HelicopterKind& kind;
  std::map<std::string, int> amounts;  // of the inventory's items, by type id
  std::vector<Ref<VantorGameObject>> announced;
};

}  // namespace vantor::realtimeoperations
