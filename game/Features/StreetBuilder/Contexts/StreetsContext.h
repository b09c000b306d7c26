#pragma once
#include "game/Features/StreetBuilder/Contexts/BuildStreetContext.h"
#include "game/Features/StreetBuilder/Contexts/DestroyStreetContext.h"
#include "game/Features/StreetBuilder/Contexts/TempStreetContext.h"

namespace vantor::positioning {
struct PositioningChangedData;
}

namespace vantor::streetbuilder {

struct StreetBuilderVisualizationData;
struct StreetData;
struct StreetMenuOpenData;

// What the HQ map shows while streets are drawn or removed.
class StreetsContext : public GameContext {
 public:
  Collection<Ptr<TempStreetContext>> TempStreet;

  void DeInit() override;
  FIELDS(StreetsContext, BASE(GameContext), TempStreet)

 protected:
  void SetEventListeners() override;

 private:
  void OnTempStreetAdded(const Ptr<StreetData>& data);
  void OnTempStreetRemoveLast(int id) { TempStreet.Remove(GetTempStreet(id)); }
  void OnTempStreetPositionChanged(const Ptr<positioning::PositioningChangedData>& data);
  void OnChangeVisualization(const Ptr<StreetBuilderVisualizationData>& data);
  void OnStreetInvalid(bool isInvalid);
  void OnClearTempStreet() { TempStreet.Clear(); }
  Ptr<TempStreetContext> GetTempStreet(int id) const;  // null if not found

  void ShowTempStreetContext(const Ptr<StreetMenuOpenData>& data);
  void HideTempStreetContext() { buildMenu->Close(); }
  void OnShowDestroyStreetContext(int streetId) { destroyMenu->OnOpenMenu(streetId); }
  void HideDestroyStreetContext() { destroyMenu->Close(); }

  Ptr<BuildStreetContext> buildMenu = AddSubContext<BuildStreetContext>();
  Ptr<DestroyStreetContext> destroyMenu = AddSubContext<DestroyStreetContext>();
};

}  // namespace vantor::streetbuilder
