#pragma once
#include "game/Features/Units/Contexts/UnitProviderContext.h"

namespace vantor::constructions {

class ConstructionContext;

// Shows a depot's units: how many are at home, and how many are lent or borrowed.
class DepotUnits : public units::UnitProviderContext {
 public:
  explicit DepotUnits(Ref<ConstructionContext> depot);
  void Init(const Ptr<core::EventManager>& eventManager, const Ptr<core::EntityManager>& entityManager) override;
  void Update(float seconds) override;

 protected:
  void SetEventListeners() override;

 private:
  void OnAvailableUnitsChanged(int holderEntityId);
  void OnLoanUnitsChanged(int holderEntityId);
  void ShowLoanTime();
  void OnPlayerInitialized() { isPlayerLoaded = true; }
  void OnUnitSpawned();

  Ref<ConstructionContext> depot;
  Ptr<units::Loan> firstLoanToEnd;  // null without a loan
  bool isPlayerLoaded = false;      // until then, no vehicle is asked to drive out
};

}  // namespace vantor::constructions
