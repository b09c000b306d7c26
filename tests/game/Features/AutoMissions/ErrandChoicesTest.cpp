#include <gmock/gmock.h>

#include "game/Features/AutoMissions/Systems/AutoMissionChooser.h"
#include "game/Features/AutoMissions/Utils/LoanChoice.h"
#include "game/Features/AutoMissions/Utils/RequestedUnitItemsData.h"
#include "game/Features/RealTimeOperations/UI/UnitItemContext.h"

namespace vantor::automissions {

static AutoMissionChooser::Record Errand(int seconds, const std::string& unitType = "owned", int count = 1) {
  const auto record = New<backend::automissions::ServerAutoMission>();
  record->TotalDuration = seconds;
  auto& units = record->RequiredUnits.emplace_back();
  units.TypeId = unitType;
  units.Count = count;
  return record;
}

static AutoMissionChooser::Record ErrandForAtMost(int vehicles, int seconds) {
  const auto record = Errand(seconds);
  auto& most = record->MaxUnits.emplace_back();
  most.TypeId = "owned";
  most.Count = vehicles;
  return record;
}

TEST(ErrandChoices, TheOfferTemptsWithOneDepotAndMixesDurations) {
  const struct {
    const char* Why;
    int HqLevel;
    AutoMissionChooser::Records Offered, Candidates;
    int Chosen;  // seconds; 0 for none
  } cases[] = {
      {"beginners get short ones", 1, {}, {Errand(900), Errand(45), Errand(14400)}, 45},
      {"a long one is missing", 2, {}, {Errand(900), Errand(14400)}, 14400},
      {"the bound counts", 4, {}, {Errand(5000), Errand(1860)}, 1860},
      {"a depot of the next level tempts", 2, {}, {Errand(60), Errand(700, "level3")}, 700},
      {"one of this level comes first", 2, {}, {Errand(60, "level3"), Errand(500, "owned", 3)}, 500},
      {"a depot that can't grow at the next level tempts nobody", 2, {}, {Errand(60), Errand(700, "full", 3)}, 60},
      {"only one tempts at a time", 2, {Errand(30, "level3")}, {Errand(60), Errand(700, "level3")}, 60},
      {"one that waits for a distant depot is enough", 1, {Errand(30, "level3")}, {Errand(60), Errand(50, "owned", 3)}, 60},
      {"a small one is outgrown", 1, {}, {ErrandForAtMost(1, 50), ErrandForAtMost(2, 55)}, 55},
      {"out of reach", 1, {}, {Errand(60, "level3"), Errand(60, "owned", 4)}, 0},
  };
  for (const auto& example : cases) {
    AutoMissionChooser chooser;
    chooser.HqLevel = example.HqLevel;
    chooser.Offered = example.Offered;
    chooser.GetOwnedUnits = [](const std::string& type) { return type == "level3" ? 0 : 2; };
    chooser.GetDepotHqLevel = [](const std::string& type, int count) { return type == "level3" ? 3 : type == "full" && count > 2 ? 4 : 1; };
    const auto chosen = chooser.Choose(example.Candidates);
    EXPECT_EQ(chosen ? chosen->TotalDuration : 0, example.Chosen) << example.Why;
  }
}

TEST(ErrandChoices, TheLoansWithTheLeastTimeLeftAreCalledBack) {
  const struct {
    int Missing;
    std::vector<std::pair<int, int>> UnitsAndSeconds;
    std::vector<int> Chosen;
  } cases[] = {
      {3, {{2, 100}, {2, 50}, {3, 200}}, {0, 1}},
      {3, {{2, 100}, {2, 150}, {3, 200}}, {2}},
      {2, {{2, 60}, {2, 60}}, {0}},
      {6, {{2, 60}, {3, 60}}, {}},
  };
  for (const auto& example : cases) {
    std::vector<Ptr<units::Loan>> loans;
    const auto now = ServerTime::UnixTimestamp();
    for (const auto& [count, seconds] : example.UnitsAndSeconds) {
      auto& loan = *loans.emplace_back(New<units::Loan>());
      loan.LoanId = static_cast<int>(loans.size()) - 1;
      loan.UnitCount = count;
      loan.ExpiresUnixTimestamp = now + seconds;
    }
    std::vector<int> chosen;
    for (const auto& loan : FindBestCombinationOfLoans(example.Missing, loans)) chosen.push_back(loan->LoanId);
    EXPECT_EQ(chosen, example.Chosen);
  }
}

TEST(ErrandChoices, AFastAlarmTakesTheExtraUnitsThatAreFree) {
  const auto engines = New<realtimeoperations::UnitItemContext>();
  engines->UnitCost = 30;
  RequestedUnitItemsData request;
  request.AddItem(engines, 2, 1);
  request.AddItem(engines, 0, 2);
  for (const auto& [callable, coming] : {std::pair{0, 2}, {4, 4}, {9, 5}}) {
    engines->CountCallable = callable;
    EXPECT_EQ(request.CalculateCost(), coming * 30);
    EXPECT_EQ(request.HasBlockedMinimalUnits(), callable == 0);
    EXPECT_EQ(request.HasBlockedUnits(), callable < 5);
  }
}

}  // namespace vantor::automissions
