/*
 * Checks how values of the depot become text: by a pattern with placeholders, item by item for a
 * list, and as parts of a time. The lookup set by Speak takes the place of real translations, so a
 * test can change the language while labels are on screen. One test loads the chain of bindings
 * from a scene file, while the others build it in code with Make and then call Bind.
 */
#include "engine/Binding/Texts.h"
#include "engine/Widgets/Panel.h"
#include "engine/Widgets/Widgets.h"
#include "game/UI/Bindings/ListFormatter.h"
#include "game/UI/Bindings/Register.h"
#include "game/UI/Bindings/StringFormatters.h"
#include "game/UI/Bindings/TimeLabelBinding.h"
#include "tests/Support/TestContent.h"
#include "tests/game/UI/Bindings/BindingScene.h"

namespace vantor::ui {

using testing::ElementsAre, testing::StartsWith;

class TextBindingsTest : public test::BindingScene {
 protected:
  void SetUp() override {
    BindingScene::SetUp();
    Speak("{0} of {1}");
  }
  static void Speak(const std::string& text) {
    // The key Level gives the pattern under test, while other keys come back in angle brackets:
    // Fire becomes <Fire>. That shows whether a text went through the lookup at all.
    Texts::SetLookup([text](const std::string& key) { return key == "Level" ? text : "<" + key + ">"; });
    Texts::Refresh();
  }
};

TEST_F(TextBindingsTest, ASceneComputesWhatItShows) {
  vantor::test::TestContent content;
  Widgets::Register();
  RegisterBindings();
  // Takes the place of the bare screen from SetUp, so that Bind puts the depot on the root of the
  // loaded scene.
  screen = World::LoadNow("ValueChain", LoadMode::Additive)->GetRoots().front();
  Bind();
  // A reference to the label's own Text, so the later checks see each change without finding the
  // label again.
  const auto& text = screen->FindPath("Label")->Get<Label>()->Text;
  const auto star = screen->FindPath("Star");
  const auto frame = screen->FindPath("Frame")->Get<Panel>();
  EXPECT_EQ(text, "3 of 5");
  EXPECT_FALSE(star->IsActive());
  EXPECT_FALSE(frame->IsEnabled());
  depot->Level = 5;
  EXPECT_EQ(text, "5 of 5");
  EXPECT_TRUE(star->IsActive());
  EXPECT_TRUE(frame->IsEnabled());
  // Level and MaxLevel stay at 5 here. The new text comes from the Refresh in Speak alone, with
  // the values swapped and Level padded to two digits.
  Speak("{1}/{0:00}");
  EXPECT_EQ(text, "5/05");
  EXPECT_THAT(log, ElementsAre());
  // There are two values, so a third placeholder can't be filled. The label keeps its last good
  // text and the failure goes to the console once.
  Speak("{2}");
  EXPECT_EQ(text, "5/05");
  EXPECT_THAT(log, ElementsAre(StartsWith("Exception formatting value: ")));
}

TEST_F(TextBindingsTest, PathsThatLeadNowhereTakeNoPlaceholder) {
  const auto format = [&](const char* pattern, const char* path) {
    const auto constant = Make<StringConstant>([&](auto& binding) { binding.String = pattern; });
    return Make<StringFormatter>([&](auto& formatter) { formatter.FormatStringBinding = constant, formatter.Path = path; });
  };
  // Next is null, so Next.Level finds nothing and is skipped: Level 3 and MaxLevel 5 move up to
  // {0} and {1}. A pattern whose paths yield no value at all is passed on unformatted, which is
  // why its double braces stay double.
  const auto shifted = format("{0}-{1}", "Level, Next.Level, MaxLevel"), plain = format("{{0}}", "Next.Level"), none = format("", "Level");
  Bind();
  EXPECT_EQ(shifted->Value.Get(), "3-5");
  EXPECT_EQ(plain->Value.Get(), "{{0}}");
  EXPECT_EQ(none->Value.Get(), "");
}

TEST_F(TextBindingsTest, ListsAreLocalisedItemByItem) {
  const auto input = MakeBound<SimpleListStringBinding>("Crews");
  const auto list = Make<ListStringStringFormatter>([&](auto& formatter) {
    formatter.InputList = input;
    formatter.ItemFormatter = Make<LocalizationFormatter>();
  });
  Bind();
  // Crews is still null, and the formatter passes that on as a null list, not as an empty one.
  EXPECT_FALSE(list->Value.Get());
  depot->Crews = New<List<std::string>>(std::initializer_list<std::string>{"Fire", "", "Police"});
  EXPECT_THAT(*list->Value.Get(), ElementsAre("<Fire>", "", "<Police>"));
}

TEST_F(TextBindingsTest, TimesAreShownInTheirParts) {
  struct Case {
    float Time;
    const char *Parts, *Units, *Colons;
  };
  // Minutes that are zero are left out, but seconds are not: 3605 gives 1h 05s. With hours
  // switched off the minutes take them in, so 7260 gives 121m. Fractions are cut off, not rounded,
  // and a separator stays after the minutes even if no seconds follow.
  const Case cases[] = {
      {3725, "hms", "1h 02m 05s", "1:02:05"},
      {3605, "hms", "1h 05s", "1:05"},
      {7200, "hms", "2h 00s", "2:00"},
      {7260, "ms", "121m 00s", "121:00"},
      {125, "m", "02m ", "02:"},
      {59.9f, "hms", "59s", "59"},
      {0, "hms", "00s", "00"},
      {-5, "hms", "-05s", "-05"},
      {90, "", "", ""},
  };
  const auto time = MakeBound<SimpleFloatBinding>("Left");
  Bind();
  for (const auto& [seconds, parts, units, colons] : cases) {
    depot->Left = seconds;
    // Builds a new label and binding for each format, after Left has been set. The text is read
    // with no step of the world in between, so the binding must have written it by the time Make
    // returns.
    const auto show = [&, shown = std::string_view(parts)](TimeLabelFormat format) {
      const auto label = Make<Label>();
      Make<TimeLabelBinding>([&](auto& binding) {
        binding.Label = label;
        binding.TimeBinding = time;
        binding.Separators = format;
        binding.ShowHours = shown.find('h') != shown.npos;
        binding.ShowMinutes = shown.find('m') != shown.npos;
        binding.ShowSeconds = shown.find('s') != shown.npos;
      });
      return label->Text;
    };
    EXPECT_EQ(show(TimeLabelFormat::ShowTimeUnits), units);
    EXPECT_EQ(show(TimeLabelFormat::ShowColons), colons);
  }
}

}  // namespace vantor::ui
