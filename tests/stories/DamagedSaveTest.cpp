#include "engine/Scene/Time.h"
#include "engine/Storage/Files.h"
#include "game/Shell/WindowUtils.h"
#include "tests/stories/HqFixture.h"

namespace vantor::test {

// A player with some progress, whose files are then damaged.
struct DamagedSaveTest : HqFixture {
  using Damage = std::function<std::optional<std::string>(std::string)>;  // null deletes the file

  void SetUp() override {
    Enter();
    Earn(777);
    Server().State.Constructions.NextConstructionId = 4242;
    Server().State.Registry["flag"] = "\"polen\"";
    Leave();
  }
  static void Leave() {
    Server().Save();
    while (Files::Persistent().Exists("offline.journal")) Server().WriteOutOne();
    GameDriver::Kill();
  }
  static void Spoil(const std::string& file, const Damage& damage) {
    const auto text = damage(Files::Persistent().Read(file).value());
    text ? Files::Persistent().Write(file, *text) : Files::Persistent().Delete(file);
  }
  static void EnterAndReadTheNotice() {
    Enter();
    GameDriver::Settle();
    EXPECT_THAT(Ui::Text("Information/Dialog/Frame/Content/Text"), testing::HasSubstr("was damaged or missing"));
    EXPECT_TRUE(Find("B_HQ"));
  }
  static std::string WithoutChecksum(std::string text) { return text.substr(0, text.rfind("\n#")); }

  static inline const std::pair<const char*, Damage> damages[] = {
      {"missing", [](std::string) { return std::nullopt; }},
      {"empty", [](std::string) { return ""; }},
      {"null", [](std::string) { return "null"; }},
      {"cut", [](std::string text) { return text.substr(0, text.size() - 1); }},
      {"flipped", [](std::string text) { return text[text.size() / 3] ^= 1, text; }},
  };
  const ExpectLogged kept = ExpectLogged::Maybe("can't be read; it is kept as");
};

struct DamagedFileTest : DamagedSaveTest, testing::WithParamInterface<std::string> {};

TEST_P(DamagedFileTest, FallsBackOnItsLastGoodCopy) {
  for (const auto& [name, damage] : damages) {
    SCOPED_TRACE(name);
    Spoil(GetParam(), damage);
    EnterAndReadTheNotice();
    EXPECT_EQ(Credits(), Server().GameData.NewPlayer.Account.Credits + 777);
    EXPECT_EQ(Server().State.Constructions.NextConstructionId, 4242);
    EXPECT_EQ(Server().State.Registry["flag"], "\"polen\"");
    Leave();
  }
  EXPECT_EQ(Files::Persistent().List(GetParam() + ".damaged").size(), std::size(damages) - 1);
}

TEST_P(DamagedFileTest, WithoutACopyCostsOnlyItsOwnContent) {
  Files::Persistent().Delete("backup/" + GetParam());
  Spoil(GetParam(), [](std::string) { return "[1"; });
  EnterAndReadTheNotice();
  EXPECT_EQ(Credits() == Server().GameData.NewPlayer.Account.Credits + 777, GetParam() != "playerStatus.dat");
  EXPECT_EQ(Server().State.Constructions.NextConstructionId == 4242, GetParam() != "playerConstructions5.dat");
  EXPECT_EQ(Server().State.Registry["flag"] == "\"polen\"", GetParam() != "playerRegistry.dat");
}

static std::vector<std::string> ListSaveFiles() {
  std::vector<std::string> names;
  for (const auto& member : TypeOf<backend::mock::MockState>().Members) names.push_back(member.Name);
  return names;
}
INSTANTIATE_TEST_SUITE_P(All, DamagedFileTest, testing::ValuesIn(ListSaveFiles()),
                         [](const auto& info) { return info.param.substr(0, info.param.find('.')); });

TEST_F(DamagedSaveTest, FilesOfEarlierVersionsAreReadAndChecked) {
  std::filesystem::remove_all(Files::Persistent().GetRoot() / "backup");
  for (const auto& file : ListSaveFiles()) Spoil(file, WithoutChecksum);
  Enter();
  EXPECT_FALSE(Ui::IsShown("Information"));
  const int credits = Credits();
  EXPECT_EQ(credits, Server().GameData.NewPlayer.Account.Credits + 777);
  Leave();

  Spoil("playerStatus.dat", [](std::string text) { return WithoutChecksum(text.replace(text.find("\"Credits"), 2, "\"B")); });
  Files::Persistent().Write("offline.journal", R"({"../x": "1", "playerConstructions5.dat": "{}"})");
  EnterAndReadTheNotice();
  EXPECT_EQ(Credits(), credits);
  EXPECT_EQ(Server().State.Constructions.NextConstructionId, 4242);
}

TEST_F(DamagedSaveTest, AStoredValueThatMakesNoSenseCountsAsMissing) {
  const auto logged = ExpectLogged("counts as missing");
  for (const char* flag : {"x", R"({"a": 1})", "\"deutschlant\""}) {
    Enter();
    Server().State.Registry["flag"] = flag;
    Leave();
  }
  Enter();
  EXPECT_FALSE(Ui::IsShown("Information"));
}

TEST_F(DamagedSaveTest, TimePassesAfterTheClockWasSetBack) {
  constexpr int64_t day = 24 * 3600 * 1000;
  const auto visitAt = [start = Time::UtcMilliseconds()](int days) {
    Time::SetUtc(start + days * day);
    Enter();
    const auto now = Server().GetMilliseconds();
    Leave();
    return now;
  };
  visitAt(30);
  const auto first = visitAt(1);
  EXPECT_NEAR(visitAt(2) - first, day, 60'000);
}

TEST_F(DamagedSaveTest, AFatalErrorCoversAnOpenDialogAndShowsAnUnlistedCode) {
  Enter();
  WindowUtils::ShowInformationDialog("Error.Title", "A plain text with {braces}.");
  GameDriver::Settle();
  EXPECT_EQ(Ui::Text("Information/Dialog/Frame/Content/Text"), "A plain text with {braces}.");
  WindowUtils::ShowNetworkErrorDialog(static_cast<backend::MessageErrorCodes>(4522));
  GameDriver::Settle();
  EXPECT_THAT(Ui::Text("FatalError/Dialog/Frame/Content/Text"), testing::EndsWith("Error 4522"));
  EXPECT_TRUE(Ui::IsReachable(*Ui::Find("FatalError/Dialog/Frame/Content/Buttons/Okay")));
}

TEST(DataFolderTest, AFirstStartWhereNothingCanBeStoredReachesTheHqAndSaysSo) {
  const auto notSaved = ExpectLogged("could not be saved");
  Files::Persistent().Write("file", "");
  Files::Persistent() = Files(Files::Persistent().GetRoot() / "file/folder");
  Story::Enter();
  GameDriver::Settle();
  EXPECT_EQ(GameDriver::Read("Text", "Information"), Value("Error.NotSaved"));
}

TEST(DataFolderTest, ServesOneProgramAtATime) {
  Files::Persistent().Write(".new-abc123", "half");
  EXPECT_TRUE(Files::Persistent().Lock());
  EXPECT_FALSE(Files::Persistent().Exists(".new-abc123"));
  EXPECT_FALSE(Files(Files::Persistent().GetRoot()).Lock());
}

}  // namespace vantor::test
