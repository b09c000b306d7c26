/*
 * Checks the bindings that act on widgets and objects: text, sizes, colours, scale, visibility and
 * children made from prefabs. Most tests make the widget first, add the binding with a path into
 * the context, call Bind and then change the depot. Effects that take time are moved on with Pass,
 * and changes that need none are checked straight after the assignment. Bindings without a target
 * are added to the object of the widget they are to change.
 */
#include "engine/Widgets/PopupList.h"
#include "engine/Widgets/ProgressBar.h"
#include "engine/Widgets/Widgets.h"
#include "game/UI/Bindings/ColorBindings.h"
#include "game/UI/Bindings/PathBindings.h"
#include "game/UI/Bindings/PrefabBinding.h"
#include "tests/game/UI/Bindings/BindingScene.h"

namespace vantor::ui {

using testing::ElementsAre, testing::IsEmpty;

constexpr glm::vec4 white(1), red(1, 0, 0, 1), green(0, 1, 0, 1);

class WidgetBindingsTest : public test::BindingScene {
 protected:
  // Steps in eighths of a second, which add up exactly.
  static void Pass(float seconds) {
    // Time passes in whole steps, so other values run over: .3 would take three steps, or .375
    // seconds.
    for (; seconds > 0; seconds -= .125f) World::Step(.125f);
  }
};

TEST_F(WidgetBindingsTest, NumbersBecomeSizesPercentagesAndProgress) {
  const auto label = Make<Label>(), percentage = Make<Label>();
  const auto waiting = SceneObject::Create("waiting", screen), content = SceneObject::Create("content", screen);
  Make<FontSizeBinding>([&](auto& binding) { binding.Path = "Left", binding.Target = label; });
  Make<PercentageBinding>([&](auto& binding) { binding.Path = "Left", binding.Max = 200, binding.Target = percentage; });
  Make<WaitProgressBinding>([&](auto& binding) {
    binding.Path = "Left";
    binding.ProgressIndicator = waiting;
    binding.Target = content;
  });
  Bind();

  struct Case {
    float Value, FontSize;
    const char* Percentage;
    bool IsWaiting;
  };
  // The font size is cut to a whole number, 17.9 to 17, but the percentage is rounded: 17.9 of 200
  // is 8.95 and shows 9. The last two rows lie on either side of 1, below which the value counts
  // as still waited for; there the percentage turns from 0 to 1 as well.
  const Case cases[] = {{17.9f, 17, "9", false}, {100, 100, "50", false}, {.999f, 0, "0", true}, {1, 1, "1", false}};
  for (const auto& row : cases) {
    depot->Left = row.Value;
    EXPECT_EQ(label->FontSize, row.FontSize);
    EXPECT_EQ(percentage->Text, row.Percentage);
    EXPECT_EQ(waiting->IsActive(), row.IsWaiting);
    EXPECT_EQ(content->IsActive(), !row.IsWaiting);
  }
}

TEST_F(WidgetBindingsTest, ABarFillsEvenlyAndNeverTooFar) {
  const auto bar = Make<ProgressBar>();
  Make<SmoothSliderBinding>([](auto& binding) { binding.Path = "Level", binding.Max = 6, binding.Step = 2; }, &bar->GetObject());
  Bind();
  // Level 3 of 6 makes .5 the goal. The bar moves by .125 in each step of an eighth of a second,
  // so it is halfway after two steps.
  Pass(.25f);
  EXPECT_FLOAT_EQ(bar->Value, .25f);
  // Four more steps would lead to .75, but the bar stops at its goal.
  Pass(.5f);
  EXPECT_FLOAT_EQ(bar->Value, .5f);
  depot->Level = 0;
  // The way down has the same speed, one step from .5 to .375, and does not jump to the new goal.
  Pass(.125f);
  EXPECT_FLOAT_EQ(bar->Value, .375f);
}

TEST_F(WidgetBindingsTest, AnObjectIsOnWhileAllPropertiesAreAsTheyShould) {
  const auto make = [&](bool missing) {
    return Make<ActiveMultiBinding>([&](auto& binding) {
      binding.Target = SceneObject::Create("target", screen);
      // Stands in for a property that isn't found. Next is null in this test, so the third
      // property depends on it alone.
      binding.DefaultValue = missing;
      binding.Properties.resize(3);
      binding.Properties[0].Path = "IsOpen";
      binding.Properties[1].Path = "Level";
      binding.Properties[1].Invert = true;
      binding.Properties[2].Path = "Next.Level";
    });
  };
  const auto strict = make(false), lenient = make(true);
  Bind();
  // Level 3 counts as true and is inverted, so one of the three conditions fails even where
  // missing properties are accepted.
  EXPECT_FALSE(lenient->Target->IsActive());
  depot->Level = 0;
  // With Level 0 the inverted condition holds. The two objects now differ just by what a missing
  // property counts as.
  EXPECT_TRUE(lenient->Target->IsActive());
  EXPECT_FALSE(strict->Target->IsActive());
  depot->IsOpen = false;
  EXPECT_FALSE(lenient->Target->IsActive());
}

TEST_F(WidgetBindingsTest, ColoursFollowTheContextAndComeBack) {
  const Ptr<Widget> conditional = Make<Widget>(), highlighted = Make<Widget>(), flashing = Make<Label>(), lit = Make<Widget>();
  highlighted->Colour = green;
  lit->Colour = {0, 0, 0, .5f};
  Make<ConditionalColorBinding>([](auto& binding) { binding.Path = "IsOpen", binding.ColorIfTrue = red; }, &conditional->GetObject());
  Make<HighlightColorBinding>([](auto& binding) { binding.Path = "IsOpen", binding.HighlightColor = red; }, &highlighted->GetObject());
  // Unlike the two bindings above, this one reacts to a change of its value and gives the old
  // colour back after half a second.
  Make<HighlightColorTextBinding>(
      [](auto& binding) {
        binding.Path = "Name";
        binding.IgnoredValues = {""};
        binding.NewColor = red;
        binding.NewColorDuration = .5f;
      },
      &flashing->GetObject());
  Make<LightUpOnChangeBinding>([](auto& binding) { binding.Path = "Level", binding.TweenDuration = 1; }, &lit->GetObject());
  Bind();
  EXPECT_EQ(conditional->Colour, red);
  EXPECT_EQ(highlighted->Colour, red);
  EXPECT_EQ(flashing->Colour, white);
  depot->IsOpen = false;
  depot->Name = "North";
  // The conditional colour has a fixed second colour, here its default of white, while the
  // highlight gives back the green the widget had before.
  EXPECT_EQ(conditional->Colour, white);
  EXPECT_EQ(highlighted->Colour, green);
  // Three steps leave the new colour on, and the fourth completes its .5 seconds.
  Pass(.375f);
  EXPECT_EQ(flashing->Colour, red);
  Pass(.125f);
  EXPECT_EQ(flashing->Colour, white);
  // Level was not touched after Bind, so its first value from the context started this effect.
  // After .5 of its 1 second the widget is lit, alpha included; after 1.25 it has its own colour
  // again.
  EXPECT_EQ(lit->Colour, glm::vec4(.2f, .2f, .2f, 1));
  Pass(.75f);
  EXPECT_EQ(lit->Colour, glm::vec4(0, 0, 0, .5f));
}

TEST_F(WidgetBindingsTest, AnObjectGrowsForAMomentWhenANumberChanges) {
  // Keeps the object and not the binding, since the scale is read from there.
  const auto part = Ptr(&Make<ScaleOnChangeBinding>([](auto& binding) { binding.Path = "Level"; })->GetObject());
  Bind();
  // Bind brings the first value of Level, and that already counts as a change. The object has
  // twice its size after half a second and its own size again by 1.25.
  Pass(.5f);
  EXPECT_FLOAT_EQ(part->GetLocalScale().x, 2);
  Pass(.75f);
  EXPECT_FLOAT_EQ(part->GetLocalScale().x, 1);
}

struct Shop : Context {
  std::string Chosen;
  void OnChoose(std::string text) { Chosen = text; }
  // Listing the method among the fields is what lets the command find it by the path OnChoose.
  FIELDS(Shop, BASE(Context), OnChoose)
};

TEST_F(WidgetBindingsTest, APopupListTellsACommandWhatWasChosen) {
  const auto list = Make<PopupList>([](auto& popup) { popup.Items = {"Fire", "Police"}; });
  const auto command = Make<PopupListChangeCommand>([](auto& binding) { binding.Path = "OnChoose"; }, &list->GetObject());
  // There is no context yet, so the command has nothing to call. Such a choice must pass without
  // harm.
  list->Choose(0);
  const auto shop = New<Shop>();
  // Bind would set the depot, which has no OnChoose, so the shop is set by hand.
  screen->Add<ContextHolder>()->SetContext(shop);
  list->Choose(1);
  EXPECT_EQ(shop->Chosen, "Police");
  // A disabled command no longer passes choices on: the list chooses Fire, and the shop keeps
  // Police.
  command->SetEnabled(false);
  list->Choose(0);
  EXPECT_EQ(shop->Chosen, "Police");
}

TEST_F(WidgetBindingsTest, ATemplateIsShownByItsName) {
  Widgets::Register();
  const auto name = MakeBound<SimpleStringBinding>("Name");
  const auto prefab = Make<PrefabBinding>([&](auto& binding) { binding.Binding = name, binding.PrefabFolder = "widgets"; });
  Bind();
  // A reference to the live list of children, so the size checks below see what the binding adds
  // and removes.
  const auto& shown = prefab->GetObject().GetChildren();
  depot->Name = "Badge";
  ASSERT_EQ(shown.size(), 1u);
  // A Ref doesn't keep the object alive and turns false once it is destroyed, which is how the
  // test sees when the binding lets go of it.
  const Ref<SceneObject> badge = shown[0];
  depot->Name = "";
  EXPECT_TRUE(badge);
  EXPECT_THAT(log, IsEmpty());
  // A name without a prefab removes the object shown so far and logs the name, so no outdated
  // badge stays on screen.
  depot->Name = "Unknown";
  EXPECT_FALSE(badge);
  EXPECT_THAT(shown, IsEmpty());
  EXPECT_THAT(log, ElementsAre("No prefab found with name Unknown"));
}

TEST_F(WidgetBindingsTest, AnInnerContextIsShownWhileThereIsOne) {
  Widgets::Register();
  const auto child = Make<ChildPrefabBinding>([](auto& binding) { binding.Path = "Next", binding.Template = "widgets/Badge"; });
  Bind();
  // The child is made when the first context arrives, not in advance.
  EXPECT_FALSE(child->GetChildObject());
  const auto next = New<test::Depot>();
  depot->Next = next;
  const auto object = child->GetChildObject();
  EXPECT_EQ(object->Get<ContextHolder>()->GetContext(), next);
  // Without a context the child is switched off but kept. The same object comes back with the next
  // context, which the last check compares.
  depot->Next = nullptr;
  EXPECT_FALSE(object->IsActive());
  depot->Next = next;
  EXPECT_TRUE(object->IsActive());
  EXPECT_EQ(child->GetChildObject(), object);
}

}  // namespace vantor::ui
