#pragma once
#include "game/Features/Constructions/Contexts/MapContext.h"
#include "game/UI/RingMenu/RingMenuContext.h"

namespace vantor::rescuebase {

// The ring menu of a construction.
class ContextMenuContext : public ui::RingMenuContext {
 public:
  explicit ContextMenuContext(Ptr<constructions::MapContext> map = nullptr) : map(std::move(map)) {}

  Property<Ptr<constructions::ConstructionContext>> SelectedConstruction;
  Property<bool> VisitingPlayer;
  FIELDS(ContextMenuContext, BASE(ui::RingMenuContext), SelectedConstruction, VisitingPlayer)

 protected:
  void OnOpenRingMenu(const Ptr<realtimeoperations::AvailableCommandList>&) override {}  // that is for units

 private:
  Ptr<constructions::MapContext> map;
};

}  // namespace vantor::rescuebase
