/*
 * Keeps the list of drawn pieces and the two street menus, with private handlers that
 * SetEventListeners connects to the street events.
 */
#pragma once
#include "game/Features/StreetBuilder/Contexts/TempStreetContext.h"

namespace vantor::positioning {
struct PositioningChangedData;
}

namespace vantor::streetbuilder {

// Forward declarations are enough, as these types appear here only behind Ptr and references.
class BuildStreetContext;
class DestroyStreetContext;
struct StreetBuilderVisualizationData;
struct StreetData;
struct StreetMenuOpenData;

// What the HQ map shows while streets are drawn or removed.
class StreetsContext : public GameContext {
 public:
  StreetsContext();
  ~StreetsContext() override;

  Collection<Ptr<TempStreetContext>> TempStreet;

  void DeInit() override;
  FIELDS(StreetsContext, BASE(GameContext), TempStreet)

 protected:
  void SetEventListeners() override;

 private:
  void OnTempStreetAdded(const Ptr<StreetData>& data);
  // Removes the piece with the given entity id, wherever it stands in the list.
  void OnTempStreetRemoveLast(int id) { TempStreet.Remove(GetTempStreet(id)); }
  void OnTempStreetPositionChanged(const Ptr<positioning::PositioningChangedData>& data);
  void OnChangeVisualization(const Ptr<StreetBuilderVisualizationData>& data);
  void OnStreetInvalid(bool isInvalid);
  Ptr<TempStreetContext> GetTempStreet(int id) const;  // null if not found

  void ShowTempStreetContext(const Ptr<StreetMenuOpenData>& data);
  void HideTempStreetContext();
  void OnShowDestroyStreetContext(int streetId);
  void HideDestroyStreetContext();

  // Both menus are created once, in the constructor, and reused. Each opening rebuilds their
  // buttons.
  Ptr<BuildStreetContext> buildMenu;
  Ptr<DestroyStreetContext> destroyMenu;
};

}  // namespace vantor::streetbuilder
