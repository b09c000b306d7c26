/*
 * Starts, claims and discards errands by pressing the buttons that a player would, after looking
 * for a suitable one in the HQ's list. Starting and discarding consider only errands whose
 * Fullfiled flag is set, and then wait until it is cleared, so that the next search does not find
 * the same errand again.
 */
#include "tests/Support/Career/ErrandRunner.h"

#include "game/Features/AutoMissions/Contexts/AutoMissionsContext.h"
#include "tests/Support/Career/Hq.h"
#include "tests/Support/Career/PatientUi.h"
#include "tests/Support/Career/RewardCollector.h"

namespace vantor::test {

using Errand = Ptr<automissions::AutoMissionContext>;

static Errand FindErrand(const std::function<bool(const Errand&)>& test) {
  const auto& errands = Hq::GetScreen().AutoMissions->Missions;
  const auto found = std::ranges::find_if(errands, test);
  return found == errands.end() ? nullptr : *found;
}

static bool PressForErrand(const Errand& errand, const std::string& button) {
  // The callers pass on the result of their search unchecked, so null arrives here whenever no
  // errand suits.
  if (!errand) return false;
  PatientUi::Open("HUD_HQ/Errands", "AutoMissionOverview");
  PatientUi::TapItem("Missions/Mission", *errand);
  PatientUi::Tap(button);
  PatientUi::Until([&] { return !errand->Fullfiled; });
  PatientUi::Close("AutoMissionOverview");
  return true;
}

static bool StartErrand(const std::function<bool(const Errand&)>& suits) {
  const auto canStart = [&](const Errand& errand) { return errand->Fullfiled && !errand->IsLocked && suits(errand); };
  return PressForErrand(FindErrand(canStart), "Accept/Start");
}

bool ErrandRunner::StartWithSpareUnits() {
  constexpr int reserve = 2;
  // An errand that takes 1 vehicle of a type needs 3 of them at home, so that 2 stay behind.
  const auto isSpare = [](const auto& unit) { return Hq::CountUnitsAtHome(unit->TypeId) >= unit->Count + reserve; };
  return StartErrand([&](const Errand& errand) { return std::ranges::all_of(errand->RequiredUnits, isSpare); });
}

bool ErrandRunner::Start(int longestSeconds) {
  return StartErrand([=](const Errand& errand) { return errand->TotalDuration <= static_cast<float>(longestSeconds); });
}

bool ErrandRunner::Claim() {
  const auto errand = FindErrand([](const Errand& errand) { return errand->Claim.Get(); });
  if (!errand) return false;
  PatientUi::TapItem("Errand/Collect", *errand);
  // This must come before the wait: DismissNews does not close an "Information" window.
  RewardCollector::TakeWhatFits();
  // Compares by identity, so other errands that can be claimed don't prolong the wait.
  PatientUi::Until([&] { return !FindErrand([&](const Errand& other) { return other == errand; }); });
  return true;
}

bool ErrandRunner::Discard() {
  if (FindErrand([](const Errand& errand) { return errand->Deleted.Get(); })) return false;  // a second one costs emeralds
  // Uses CountUnits and not the units at home, so an errand whose vehicles are merely away is
  // kept.
  const auto isLacking = [](const auto& unit) { return Hq::CountUnits(unit->TypeId) < unit->Count; };
  const auto isOutOfReach = [&](const Errand& errand) {
    return errand->Fullfiled && std::ranges::any_of(errand->RequiredUnits, isLacking);
  };
  return PressForErrand(FindErrand(isOutOfReach), "Offer/Discard");
}

}  // namespace vantor::test
