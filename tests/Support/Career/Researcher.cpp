#include "tests/Support/Career/Researcher.h"

#include "game/Backend/Mock/MockServer.h"
#include "game/Features/Research/Contexts/ResearchContext.h"
#include "tests/Support/Career/Hq.h"
#include "tests/Support/Career/PatientUi.h"

namespace vantor::test {

using research::ResearchUpgradeContext;

static bool CanBeResearched(const ResearchUpgradeContext& vehicle, int buildingLevel) {
  const auto depot = Hq::Find("B_DEPOT_" + vehicle.TypeId.Get());
  const auto& next = vehicle.NextLevel.Get();
  const auto& account = Hq::GetServer().State.PlayerStatus;
  return depot && depot->Level > 0 && !vehicle.AtMaxLevel && next->LockData <= buildingLevel && next->TYPCost <= account.TYP &&
         next->REPCost <= account.REP;
}

static void Research(const std::string& typeId) {
  static const std::map<char, std::string> tabs{{'F', "Fire"}, {'R', "Medical"}, {'P', "Police"}, {'T', "Technical"}};
  const auto building = Hq::Find("B_DEV");
  Hq::Select(building);
  Hq::ChooseInRingMenu("Research");
  PatientUi::Tap("Tabs/" + tabs.at(typeId.front()));
  for (const auto& vehicle : building->Research->FilteredUpgrades)
    if (vehicle->TypeId.Get() == typeId) PatientUi::TapItem("Vehicle", *vehicle);
  PatientUi::Tap("Idle/Start");
  PatientUi::Until([&] { return bool(building->Research->RunningUpgrade.Get()); });
  PatientUi::Close("Research");
}

void Researcher::ListPurchases(Purchases& purchases) {
  const auto building = Hq::Find("B_DEV");
  if (!building || building->BuildOrUpgradeInProgress || building->Research->RunningUpgrade.Get()) return;
  for (const auto& vehicle : building->Research->Upgrades)
    if (CanBeResearched(*vehicle, building->Level))
      purchases.push_back({"research", vehicle->NextLevel->Cost, 1, [typeId = vehicle->TypeId.Get()] { Research(typeId); }});
}

}  // namespace vantor::test
