/*
 * Offers the next level of each vehicle type that has a depot, and starts the research through the
 * building's window when a purchase is made. Only one runs at a time: nothing is offered while the
 * server has a timer for any vehicle, or while the research building is missing or unfinished.
 */
#include "tests/Support/Career/Researcher.h"

#include "game/Backend/Mock/MockServer.h"
#include "game/Backend/Mock/MockUnits.h"
#include "game/Features/Research/Contexts/ResearchContext.h"
#include "game/Features/Units/Contexts/UnitProviderContext.h"
#include "tests/Support/Career/Hq.h"
#include "tests/Support/Career/PatientUi.h"
#include "tests/Support/Story.h"

namespace vantor::test {

static void Research(const std::string& typeId) {
  // The first letter of the type chooses the tab, so a type that begins with 'P' opens
  // "Tabs/Police". Any other letter than these makes the lookup throw.
  static const std::map<char, std::string> tabs{{'F', "Fire"}, {'R', "Medical"}, {'P', "Police"}, {'T', "Technical"}};
  const auto building = Hq::Find("B_DEV");
  Hq::Select(building);
  Hq::ChooseInRingMenu("Research");
  PatientUi::Tap("Tabs/" + tabs.at(typeId.front()));
  for (const auto& vehicle : building->Research->FilteredUpgrades)
    if (vehicle->TypeId.Get() == typeId) PatientUi::TapItem("Vehicle", *vehicle);
  PatientUi::Tap("Idle/Start");
  // Waits until the server has the timer, so that the next ListPurchases sees the research and
  // offers no second one.
  PatientUi::Until(Researcher::IsBusy);
  PatientUi::Close("Research");
}

bool Researcher::IsBusy() {
  return std::ranges::any_of(Story::Server().State.Research, [](const auto& vehicle) { return vehicle.second.ReadyAt > 0; });
}

void Researcher::ListPurchases(Purchases& purchases) {
  const auto building = Hq::Find("B_DEV");
  if (!building || !Hq::IsFinished(building) || IsBusy()) return;
  const auto& server = Story::Server();
  const auto& account = server.State.PlayerStatus;
  for (const auto& depot : Hq::FindAll("B_DEPOT")) {
    if (depot->Level == 0) continue;
    const std::string typeId = depot->UnitProvider->UnitTypeId;
    const auto& levels = server.GameData.FindForce(typeId)->Levels;
    // The current level serves as the index of the next one: with 3 entries, level 2 leads to the
    // third, and level 3 to the end, where nothing is left to offer.
    const auto next = levels.begin() + server.Units->GetLevel(typeId);
    if (next != levels.end() && next->AvailableFromDevLevel <= building->Level && next->CostTYP <= account.TYP &&
        next->CostREP <= account.REP)
      purchases.push_back({"research", next->CostCredits, 1, [=] { Research(typeId); }});
  }
}

}  // namespace vantor::test
