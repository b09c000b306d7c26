#include "game/Features/Constructions/Contexts/DepotUnits.h"

#include "game/Backend/ConstructionTypes/IBackendConstructionTypes.h"
#include "game/Backend/IBackend.h"
#include "game/Features/Constructions/Contexts/ConstructionContext.h"
#include "game/Features/Constructions/Events/ConstructionEvents.h"
#include "game/Features/Player/Contexts/PlayerStatusContext.h"
#include "game/Features/Player/Events/PlayerEvents.h"
#include "game/Features/Units/Events/UnitEvents.h"
#include "game/Features/Units/Utils/UnitUtils.h"

namespace vantor::constructions {

using units::UnitEvent;

DepotUnits::DepotUnits(Ref<ConstructionContext> owner) : depot(std::move(owner)) { EntityId = depot->EntityId; }

void DepotUnits::Init(const Ptr<core::EventManager>& eventManager, const Ptr<core::EntityManager>& entityManager) {
  UnitProviderContext::Init(eventManager, entityManager);
  Refresh();
  if (depot->VisitingPlayer) {  // the unit system counts only the player's own depots
    const auto provided =
        units::UnitUtils::GetTotalProvidedUnits(GetBackend()->ConstructionTypes->GetConstructionType(depot->TypeId), depot->Level);
    UnitTypeId = provided.UnitTypeId;
    UnitCount = provided.UnitCount;
  }
  depot->MaxUnitsInDepot = UnitCount;
  depot->UnitsInDepot = UnitCount;  // all are at home until reported otherwise
  if (!depot->Player.Get()) return;
  OnAvailableUnitsChanged(depot->Player->EntityId);
  OnLoanUnitsChanged(depot->Player->EntityId);
}

void DepotUnits::SetEventListeners() {
  Listen(UnitEvent::AvailableUnitsChanged, &DepotUnits::OnAvailableUnitsChanged);
  Listen(UnitEvent::LoanUnitsChanged, &DepotUnits::OnLoanUnitsChanged);
  Listen(player::PlayerEvent::Initialized, &DepotUnits::OnPlayerInitialized);
  ListenFor(EntityId, ConstructionAction::UnitSpawned, &DepotUnits::OnUnitSpawned);
}

void DepotUnits::Update(float seconds) {
  UnitProviderContext::Update(seconds);
  ShowLoanTime();
}

void DepotUnits::OnAvailableUnitsChanged(int holderEntityId) {
  const auto units = EntityManager->GetComponent<units::AvailableUnitsComponent>(holderEntityId);
  if (!units || depot->VisitingPlayer) return;
  Refresh();
  depot->UnitsInDepot = units->GetAvailableUnits(UnitTypeId);
  depot->MaxUnitsInDepot = units->GetExistingUnits(UnitTypeId);
  if (depot->UnitsInDepot > 0 && isPlayerLoaded) depot->SpawnUnit = true;
}

void DepotUnits::OnUnitSpawned() { depot->SpawnUnit = false; }

// The depot shows how many units it has more or less than its own, and when the first of these loans ends.
void DepotUnits::OnLoanUnitsChanged(int holderEntityId) {
  if (depot->VisitingPlayer) return;
  const auto loans = EntityManager->GetComponent<units::LoanUnitsComponent>(holderEntityId);
  firstLoanToEnd = nullptr;
  int count = 0;
  const auto add = [&](const std::vector<Ptr<units::Loan>>& some, int sign) {
    for (const auto& loan : some) {
      if (loan->UnitId != UnitTypeId.Get()) continue;
      count += sign * loan->UnitCount;
      if (!firstLoanToEnd || loan->ExpiresUnixTimestamp < firstLoanToEnd->ExpiresUnixTimestamp) firstLoanToEnd = loan;
    }
  };
  if (loans) {
    add(loans->UnitsRent, -1);
    add(loans->UnitsBorrowed, 1);
  }
  depot->LoanCount = count;
  ShowLoanTime();
}

void DepotUnits::ShowLoanTime() { depot->LoanTimeRemaining = firstLoanToEnd ? static_cast<float>(firstLoanToEnd->TimeRemaining()) : 0; }

}  // namespace vantor::constructions
