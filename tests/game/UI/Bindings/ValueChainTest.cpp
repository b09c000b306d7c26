/*
 * Checks the bindings that carry typed values from the depot to others. A simple binding reads a
 * property by its path, derived ones such as LogicalBooleanBinding compute from the bindings they
 * are given, and a usage such as Recorder is told of changes. Parts are made first and bound
 * afterwards in most tests, so they are also seen with no context, when they hold a default.
 */
#include "game/UI/Bindings/DerivedBooleans.h"
#include "tests/game/UI/Bindings/BindingScene.h"

namespace vantor::ui {

using testing::ElementsAre;

class ValueChainTest : public test::BindingScene {};

// Keeps the values it is told of in order, so that a test sees repeated and left out notices as
// well as the last value.
struct Recorder : BindingUsage<int> {
  std::vector<int> Seen;
  void OnValueChanged(const int& value) override { Seen.push_back(value); }
};

TEST_F(ValueChainTest, AUsageHearsOfRealChangesWhileItIsEnabled) {
  const auto level = MakeBound<SimpleIntBinding>("Level");
  const auto recorder = Make<Recorder>([&](auto& usage) { usage.Binding = level; });
  Bind();
  // Tells of a change although Level is still 3, which must not reach the recorder.
  depot->Level.Refresh();
  depot->Level = 4;
  recorder->SetEnabled(false);
  depot->Level = 5;
  recorder->SetEnabled(true);
  // The 0 is the binding's default before there is a context, and the 3 comes with Bind. Level
  // turns 5 while the recorder is disabled, so that value arrives when it is enabled again.
  EXPECT_THAT(recorder->Seen, ElementsAre(0, 3, 4, 5));
}

TEST_F(ValueChainTest, WithoutAPropertyOfItsTypeABindingHasItsDefault) {
  const auto make = [&](const char* path) {
    return Make<SimpleIntBinding>([&](auto& binding) { binding.Path = path, binding.DefaultValue = 7; });
  };
  const auto unbound = make("Level");
  // The message about a missing context comes with a step, not at once. The second binding gets
  // its context before the next step and therefore logs nothing about it.
  World::Step(.1f);
  EXPECT_EQ(unbound->Value, 7);
  const auto text = make("Name");
  Bind();
  EXPECT_EQ(unbound->Value, 3);
  // Name is found but holds a string, so the binding keeps its default of 7 and logs the type it
  // looked for.
  EXPECT_EQ(text->Value, 7);
  EXPECT_THAT(log, ElementsAre("No context found for path Level", "No property of type 'int' found at path 'Name'."));
}

// Opens ApplyInputValue to the test, in the way a control would pass on what the player entered.
struct Switch : SimpleBooleanBinding {
  void Press(bool value) { ApplyInputValue(value); }
};

TEST_F(ValueChainTest, InputGoesToTheContextAndLeavesTheValue) {
  const auto isClosed = Make<Switch>([](auto& binding) { binding.Path = "IsOpen", binding.Invert = true; });
  Bind();
  EXPECT_FALSE(isClosed->Value);
  // Invert works in both directions: IsOpen true is shown as false, and an input of true is
  // written to the depot as false. The binding's own Value is not changed by the input.
  isClosed->Press(true);
  EXPECT_FALSE(depot->IsOpen);
  EXPECT_FALSE(isClosed->Value);
}

TEST_F(ValueChainTest, BooleansAreDerivedFromOthers) {
  const auto isOpen = MakeBound<SimpleBooleanBinding>("IsOpen");
  const auto level = MakeBound<SimpleIntBinding>("Level"), maxLevel = MakeBound<SimpleIntBinding>("MaxLevel");
  const auto name = MakeBound<SimpleStringBinding>("Name");
  const auto isComplete = Make<AreEqualIntBinding>([&](auto& equal) { equal.FirstValue = level, equal.SecondValue = maxLevel; });
  const auto logic = [&](LogicalType type) {
    return Make<LogicalBooleanBinding>([&](auto& binding) { binding.Bindings = {isOpen, isComplete}, binding.Type = type; });
  };
  const auto both = logic(LogicalType::And), any = logic(LogicalType::Or);
  const auto isClosed = Make<InvertFormatter>([&](auto& binding) { binding.BooleanBinding = isOpen; });
  const auto isNameless = Make<IsStringEmptyBinding>([&](auto& binding) { binding.StringValue = name; });
  Bind();

  struct Case {
    bool IsOpen;
    int Level;
    const char* Name;
    bool IsComplete, Both, Any, IsClosed, IsNameless;
  };
  // MaxLevel stays at 5, so a Level of 5 means complete. The third row is closed but complete,
  // which makes And false and Or true. All rows use the same bindings, so each row also tests the
  // change from the one before.
  const Case cases[] = {
      {true, 3, "", false, false, true, false, true},
      {true, 5, "A", true, true, true, false, false},
      {false, 5, "", true, false, true, true, true},
      {false, 3, "B", false, false, false, true, false},
  };
  for (const auto& row : cases) {
    depot->IsOpen = row.IsOpen;
    depot->Level = row.Level;
    depot->Name = row.Name;
    EXPECT_EQ(std::tuple(isComplete->Value.Get(), both->Value.Get(), any->Value.Get(), isClosed->Value.Get(), isNameless->Value.Get()),
              std::tuple(row.IsComplete, row.Both, row.Any, row.IsClosed, row.IsNameless));
  }
}

// Nothing is bound or assigned here. And over no bindings is true and Or is false; two missing
// numbers are both 0 and so equal; a missing boolean is false and inverts to true; a missing
// string counts as empty.
TEST_F(ValueChainTest, MissingInputsCountAsTheirTypesDefault) {
  const auto logic = [&](LogicalType type) {
    return Make<LogicalBooleanBinding>([&](auto& binding) { binding.Type = type; })->Value.Get();
  };
  EXPECT_TRUE(logic(LogicalType::And));
  EXPECT_FALSE(logic(LogicalType::Or));
  EXPECT_TRUE(Make<AreEqualIntBinding>()->Value);
  EXPECT_TRUE(Make<InvertFormatter>()->Value);
  EXPECT_TRUE(Make<IsStringEmptyBinding>()->Value);
}

}  // namespace vantor::ui
