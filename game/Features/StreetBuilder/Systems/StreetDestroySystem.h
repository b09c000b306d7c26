#pragma once
#include "game/Core/GameSystem.h"
#include "game/Features/StreetBuilder/Data/StreetMode.h"
#include "game/Features/StreetBuilder/Events/StreetBuilderEvents.h"

namespace vantor::streetbuilder {

// Lets the player mark streets with a finger, and removes them together.
class StreetDestroySystem : public core::GameSystem {
 public:
  void Init(const Ptr<core::IAttributeTable>& configuration) override;
  FIELDS(StreetDestroySystem, BASE(GameSystem))

 private:
  void OnStartStreetDestruction() { StreetMode::IsRemoving = true; }
  void OnStartStreetSelection(int streetId);
  void OnMarkStreet(int streetId);
  void OnDragFinish();
  void OnDestroyConfirm();
  void OnEndStreetDestruction();
  void MarkOrUnmark(int streetId);
  void Unmark(int streetId);
  void ReportChange();

  std::vector<int> markedStreets;  // in the order in which the finger met them
  int touchedAgain = 0;            // a marked street: a tap unmarks it, and a drag goes on from there
  bool isDragging = false;
  bool hasChanged = false;  // since the player was last asked
};

}  // namespace vantor::streetbuilder
