#include "game/Backend/Settings/IBackendSettings.h"
#include "game/Core/ServerTime.h"
#include "game/Features/Compensation/Events/CompensationEvent.h"
#include "game/Features/Compensation/Systems/CompensationSystem.h"
#include "game/UI/Contexts/InformationWindowContext.h"
#include "tests/game/Features/Player/PlayerFixture.h"

namespace vantor::compensation {

using ::testing::Contains;

struct CompensationSystemTest : test::PlayerFixture {
  CompensationSystemTest() { Start<CompensationSystem>(); }

  // Returns how many flights are given.
  size_t StartWith(const std::string& announced, const std::string& bonus, const std::string& reason = "") {
    backend->Game->Values["settings"] = Format(R"({{"custom": [{{"Key": "TECH_PROBLEMS_LAST_TIMESTAMP", "value": "{0}"}},)"
                                               R"({{"Key": "TECH_PROBLEMS_ACCOUNT_RESET", "value": "{2}"}},)"
                                               R"({{"Key": "TECH_PROBLEMS_BONUS_VERTICOPTERS", "value": "{1}"}}]}})",
                                               announced, bonus, reason);
    backend->BackendSettings->Init({}, {});
    backend->TakeRequests();
    EXPECT_THAT(Send(CompensationEvent::Init), Contains("CompensationEvent.Initialized"));
    return backend->TakeRequests().size();
  }
};

TEST_F(CompensationSystemTest, GivesEachPresentOnceToWhoWasThere) {
  const struct {
    const char *Stored, *Announced, *Bonus;
    size_t Purchases;
    const char* StoredAfterwards;
  } cases[] = {{"", "2000", "3", 0, "2000"},
               {"1000", "2000", "3", 6, "2000"},
               {"2000", "2000", "3", 0, "2000"},
               {"3000", "2000", "3", 0, "2000"},
               {"1000", "2000", "x", 0, "2000"},
               {"1000", "soon", "3", 0, "1000"},
               {"1000", "2000", "30000000", 100, "2000"}};
  backend->Answers["shop/buy"] = R"({"id": 1})";
  for (const auto& [stored, announced, bonus, purchases, storedAfterwards] : cases) {
    SCOPED_TRACE(Format("{0} {1} {2}", stored, announced, bonus));
    backend->User->Values.clear();
    if (*stored) backend->User->Values["last_tech_problem_timestamp"] = stored;
    EXPECT_EQ(StartWith(announced, bonus), purchases);
    EXPECT_EQ(backend->User->Values["last_tech_problem_timestamp"], storedAfterwards);
  }
  const auto message = As<ui::InformationWindowContext>(shell::WindowManager::Instance->GetWindow("Information")->Context);
  EXPECT_THAT(message->Text.Get(), ::testing::HasSubstr("3 free"));
}

TEST_F(CompensationSystemTest, AnAnnouncementWithoutAPresentPromisesNone) {
  backend->User->Values["last_tech_problem_timestamp"] = "1000";
  EXPECT_EQ(StartWith("2000", "0", "We had to set some accounts back."), 0);
  const auto message = As<ui::InformationWindowContext>(shell::WindowManager::Instance->GetWindow("Information")->Context);
  EXPECT_EQ(message->Title.Get(), "Information.Title");
  EXPECT_THAT(message->Text.Get(), ::testing::EndsWith("set some accounts back."));
}

TEST_F(CompensationSystemTest, TheFirstAnnouncementReachesWhoeverWasThereBefore) {
  backend->Answers["shop/buy"] = R"({"id": 1})";
  for (const char* none : {"", "0"}) EXPECT_EQ(StartWith(none, "3"), 0);
  const auto later = std::to_string(ServerTime::UnixTimestamp() + 60);
  EXPECT_EQ(StartWith(later, "3"), 6);
  EXPECT_EQ(StartWith(later, "3"), 0);
}

}  // namespace vantor::compensation
