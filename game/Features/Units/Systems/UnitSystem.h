#pragma once
#include "game/Backend/BackendSystem.h"
#include "game/Features/Units/Components/UnitComponents.h"

namespace vantor::units {

struct BlockUnitsData;
struct FreeUnitsData;

// Keeps the player's unit counts in step with the depots, and blocks and frees units for operations and errands.
class UnitSystem : public BackendSystem {
 public:
  // Queue the request for one unit of a running operation.
  static void AddBlockedUnit(core::EventManager& events, const std::string& unitType);
  static void RemoveBlockedUnit(core::EventManager& events, const std::string& unitType);

  void Init(const Ptr<core::IAttributeTable>& configuration) override;
  void DeInit() override;
  FIELDS(UnitSystem, BASE(BackendSystem))

 private:
  struct UnitProvider {
    int EntityId = 0;
    Ptr<UnitProviderComponent> Component;
  };

  void OnPlayerAdded(int entityId);

  void OnUnitProviderAdded(int entityId, const Ptr<UnitProviderComponent>& component);
  void OnUnitProviderRemoved(int entityId, const Ptr<UnitProviderComponent>& component);
  template <class Component>
  void OnDepotCompleted(int entityId, const Ptr<Component>& component);
  void OnConstructionFinished(int entityId);
  void OnConstructionUpgraded(int entityId);
  UnitProvider* GetUnitProvider(int entityId);
  void UpdateProvidedUnits(const UnitProvider& provider);
  void UpdateExistingUnits();

  void OnBlockUnits(const Ptr<BlockUnitsData>& data);
  void OnFreeUnits(const Ptr<FreeUnitsData>& data);
  void DecreaseBlockedUnits(const std::string& typeId, int count, bool autoMission);
  bool RequireUnits() const;

  std::vector<UnitProvider> unitProviders;
  Ptr<AvailableUnitsComponent> availableUnits;
  int playerEntityId = 0;
};

}  // namespace vantor::units
