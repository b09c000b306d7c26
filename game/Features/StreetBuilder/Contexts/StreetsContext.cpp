/*
 * Mirrors the street being drawn as a list of TempStreetContext entries and runs the build and
 * destroy menus. AddTempStreet adds an entry, and later events find it by entity id to change or
 * remove it. The show and hide events are passed on to the menus.
 */
#include "game/Features/StreetBuilder/Contexts/StreetsContext.h"

#include "game/Features/Positioning/Events/PositioningEvents.h"
#include "game/Features/StreetBuilder/Contexts/BuildStreetContext.h"
#include "game/Features/StreetBuilder/Contexts/DestroyStreetContext.h"
#include "game/Features/StreetBuilder/Events/StreetBuilderEvents.h"

namespace vantor::streetbuilder {

// The header only forward-declares both menus, so the constructor and destructor are defined here,
// where the full types are included.
StreetsContext::StreetsContext() : buildMenu(AddSubContext<BuildStreetContext>()), destroyMenu(AddSubContext<DestroyStreetContext>()) {}
StreetsContext::~StreetsContext() = default;

void StreetsContext::SetEventListeners() {
  // Each handler's parameter has to match what CARRIES declares for its event. Events without a
  // payload, such as HideBuildingContext, get handlers without parameters.
  Listen(StreetBuildingEvent::AddTempStreet, &StreetsContext::OnTempStreetAdded);
  Listen(StreetBuildingEvent::RemoveLastTempStreet, &StreetsContext::OnTempStreetRemoveLast);
  Listen(StreetBuildingEvent::SelectedHandelMoved, &StreetsContext::OnTempStreetPositionChanged);
  Listen(StreetBuildingEvent::ChangeVisualization, &StreetsContext::OnChangeVisualization);
  Listen(StreetBuildingEvent::StreetInvalid, &StreetsContext::OnStreetInvalid);
  Listen(StreetBuildingEvent::ShowBuildingContext, &StreetsContext::ShowTempStreetContext);
  Listen(StreetBuildingEvent::HideBuildingContext, &StreetsContext::HideTempStreetContext);
  Listen(StreetDestroyBuilderEvent::ShowDestroyStreetContext, &StreetsContext::OnShowDestroyStreetContext);
  Listen(StreetDestroyBuilderEvent::HideDestroyContext, &StreetsContext::HideDestroyStreetContext);
}

void StreetsContext::DeInit() {
  GameContext::DeInit();
  TempStreet.Clear();
}

Ptr<TempStreetContext> StreetsContext::GetTempStreet(int id) const {
  // Returns the first match in list order. With entity ids 5 and 8 in the list, 8 gives the second
  // entry and 9 gives null.
  const auto found = std::ranges::find(TempStreet, id, [](const auto& street) { return street->EntityId.Get(); });
  return found == TempStreet.end() ? nullptr : *found;
}

void StreetsContext::OnTempStreetAdded(const Ptr<StreetData>& data) {
  auto street = New<TempStreetContext>();
  street->EntityId = data->EntityId;
  street->Position = data->Position;
  street->Visualization = data->Visualization;
  street->HandelFlagActive = data->Handel;
  TempStreet.Add(street);
}

void StreetsContext::OnTempStreetPositionChanged(const Ptr<positioning::PositioningChangedData>& data) {
  // A move of an entity that is not in the list is ignored.
  if (const auto street = GetTempStreet(data->EntityId)) street->Position = data->NewPosition;
}

void StreetsContext::OnChangeVisualization(const Ptr<StreetBuilderVisualizationData>& data) {
  if (const auto street = GetTempStreet(data->Id)) street->Visualization = data->Visualization;
}

void StreetsContext::OnStreetInvalid(bool isInvalid) {
  // The street is valid or invalid as a whole, so every piece and handle gets the same flag.
  // Entries added later keep their default until the next event.
  for (const auto& street : TempStreet) street->InvalidPosition = isInvalid;
}

void StreetsContext::ShowTempStreetContext(const Ptr<StreetMenuOpenData>& data) { buildMenu->OnOpenMenu(data->Position, data->IsInvalid); }
// OnCloseRingMenu would also queue EndStreetBuilding, while Close only hides the menu.
void StreetsContext::HideTempStreetContext() { buildMenu->Close(); }
void StreetsContext::OnShowDestroyStreetContext(int streetId) { destroyMenu->OnOpenMenu(streetId); }
void StreetsContext::HideDestroyStreetContext() { destroyMenu->Close(); }

}  // namespace vantor::streetbuilder
