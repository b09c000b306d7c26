/*
 * Tests the way of a text from file to screen. ReadCsv and ReadKeyValues split files into keys and
 * texts, Localization chooses a text by language and key, and Texts resolves the strings that
 * screens show. The fixture writes two small tables into a temporary folder and makes it the root
 * of the resources. The language comes from the stored preference or the device, and a change of
 * it is announced to listeners.
 */
#include "engine/Binding/Texts.h"
#include "engine/Scene/World.h"
#include "engine/Storage/Files.h"
#include "engine/Storage/Preferences.h"
#include "engine/Storage/Resources.h"
#include "game/Core/Localization.h"
#include "game/Core/LocalizationBehaviour.h"
#include "game/Core/LocalizationFormatter.h"
#include "game/Core/Register.h"
#include "tests/Support/TemporaryFolder.h"

namespace vantor::core {

using ::testing::ElementsAre;
using ::testing::Pair;
using ::testing::UnorderedElementsAre;

TEST(TextTableTest, ReadsTheCellsOfASpreadsheet) {
  const auto records = ReadCsv(
      "KEY,English\r\n"
      "\n"
      "a,\"One, two\",three \n"
      "b,\"say \"\"hi\"\"\",two\\nlines\n"
      "c,\"over\r\ntwo\",\n"
      "remark");
  // Blank lines vanish, and the last line counts without a line break. Quotes protect commas and
  // line breaks, a doubled quote stands for one, and a written \n becomes a real break. Spaces at
  // the end of a cell stay, and a final comma adds an empty cell.
  EXPECT_THAT(records, ElementsAre(ElementsAre("KEY", "English"), ElementsAre("a", "One, two", "three "),
                                   ElementsAre("b", "say \"hi\"", "two\nlines"), ElementsAre("c", "over\ntwo", ""), ElementsAre("remark")));
  // An unclosed quote swallows the rest of the text, and the record it began in is dropped.
  EXPECT_THAT(ReadCsv("a,b\nc,\"never closed\nd,e"), ElementsAre(ElementsAre("a", "b")));
  EXPECT_THAT(ReadCsv(""), ElementsAre());
}

TEST(TextTableTest, ReadsLinesOfKeysAndTexts) {
  EXPECT_THAT(ReadKeyValues("// greetings\nHELLO = Hi = there\r\n\nno text\nBYE=see\\nyou\rBYE = later\n //A=b"),
              UnorderedElementsAre(Pair("HELLO", "Hi = there"), Pair("BYE", "later"), Pair("//A", "b")));
}

struct LocalizationTest : ::testing::Test {
  LocalizationTest() {
    Files texts(folder.Path);
    // Rows may be shorter than the header, a bar gives one text two keys, and "TAP Mobile" is a
    // variant of TAP.
    texts.Write("texts/dialogs.csv",
                "KEY,English,German\n"
                "HELLO,Hello,Hallo\n"
                "BYE|LEAVE,Bye\n"
                "TAP,Click,Klicke\n"
                "TAP Mobile,Tap\n"
                "COUNT,{0} of {1}\n");
    // The languages are in another order than above, so columns must be found by their header.
    texts.Write("texts/shop.csv", "KEY,German,English\nBUY,Kaufen,Buy\n");
    Resources::SetRoot(folder.Path);
  }
  void OnLanguage(const std::string& language) { changes.push_back(language); }

  TemporaryFolder folder;
  std::vector<std::string> changes;
};

TEST_F(LocalizationTest, FindsTheBestTextThereIs) {
  Localization::SetLanguage("German");
  EXPECT_EQ(Localization::Get("HELLO"), "Hallo");
  EXPECT_EQ(Localization::Get("BUY"), "Kaufen");
  // There is no German text for this key, so the English one steps in.
  EXPECT_EQ(Localization::Get("BYE"), "Bye");
  EXPECT_EQ(Localization::Get("LEAVE"), "Bye");
  // The mobile variant has no German text, and the language outweighs the variant: "Klicke" is
  // preferred to the English "Tap".
  EXPECT_EQ(Localization::Get("TAP"), "Klicke");
  EXPECT_EQ(Localization::Get("NOPE"), "{NOPE}");
  EXPECT_FALSE(Localization::Exists("NOPE"));
  EXPECT_EQ(Localization::Format("COUNT", 2, 5), "2 of 5");
  EXPECT_THROW(Localization::Format("COUNT", 2), FormatError);

  Localization::SetLanguage("English");
  EXPECT_EQ(Localization::Get("TAP"), "Tap");
}

TEST_F(LocalizationTest, AmountsAreGroupedAsTheLanguageDoes) {
  for (const auto& [language, expected] :
       {std::pair{"German", "1.234.567,5 0.25"}, {"French", "1\u00a0234\u00a0567,5 0.25"}, {"English", "1,234,567.5 0.25"}}) {
    Localization::SetLanguage(language);
    // Only the N format follows the language; F2 keeps its point even in German. French groups
    // digits with a no-break space.
    EXPECT_EQ(Format("{0:N1} {1:F2}", 1234567.5, .25), expected);
  }
}

TEST_F(LocalizationTest, BeginsWithThePlayersLanguageOrTheDevices) {
  Files::Persistent().Write("device.json", R"({"Language": "German"})");
  EXPECT_EQ(Localization::GetLanguage(), "German");
}

TEST_F(LocalizationTest, AStoredLanguageWinsOverTheDevices) {
  Files::Persistent().Write("device.json", R"({"Language": "German"})");
  Preferences::Set("Language", "French");
  EXPECT_EQ(Localization::GetLanguage(), "French");
  Localization::SetLanguage("Klingon");
  // A language without texts is ignored, and the one before stays.
  EXPECT_EQ(Localization::GetLanguage(), "French");
}

TEST_F(LocalizationTest, ATestFileReplacesAllTexts) {
  Files::Persistent().Write("Localization.txt", "HELLO = Two\\nlines");
  SceneObject::Create("Texts")->Add<LocalizationBehaviour>();
  // The behaviour reads the test file once the world runs, so a step has to come before the first
  // look.
  World::Step(0.1f);
  EXPECT_EQ(Localization::Get("HELLO"), "Two\nlines");
  // The file replaces the tables instead of adding to them, so BYE is now unknown.
  EXPECT_EQ(Localization::Get("BYE"), "{BYE}");
}

struct Hearer : Object {
  // Fetches a text inside the callback, which shows that the new texts are in place before the
  // change is announced.
  void OnLanguage(const std::string& language) { Heard += language + " " + Localization::Get("HELLO") + ";"; }
  std::string Heard;
};

TEST_F(LocalizationTest, TellsWhenTheTextsChange) {
  // Chosen before the listener is added, so this change is not heard.
  Localization::SetLanguage("English");
  const auto hearer = New<Hearer>();
  Localization::LanguageChanged.Add(hearer.Get(), &Hearer::OnLanguage);
  Localization::SetLanguage("German");
  // The same language again is no change and is not announced.
  Localization::SetLanguage("German");
  // Set replaces all texts, switches to the named language and stores it as the preference.
  Localization::Set("TestLanguage", {{"HELLO", "Hi"}});
  EXPECT_EQ(Localization::Get("BYE"), "{BYE}");
  EXPECT_EQ(Preferences::Get("Language", ""), "TestLanguage");
  // Going back to a regular language brings the texts of the files back.
  Localization::SetLanguage("English");
  EXPECT_EQ(hearer->Heard, "German Hallo;TestLanguage Hi;English Hello;");
}

TEST_F(LocalizationTest, ScreensShowKeysNumbersAndReadyTexts) {
  core::Register();
  Localization::SetLanguage("German");
  EXPECT_EQ(Texts::Get("HELLO"), "Hallo");
  // Each word is looked up by itself, and numbers between keys remain, grouped as the language
  // does: 5000 becomes 5.000.
  EXPECT_EQ(Texts::Get("HELLO 5 BUY"), "Hallo 5 Kaufen");
  EXPECT_EQ(Texts::Get("5000 BUY"), "5.000 Kaufen");
  // Unchanged marks a text as ready for display, so its words are not taken for keys.
  EXPECT_EQ(Texts::Get(LocalizationFormatter::Unchanged("42 items")), "42 items");
  EXPECT_EQ(Texts::Get(""), "");
}

}  // namespace vantor::core
