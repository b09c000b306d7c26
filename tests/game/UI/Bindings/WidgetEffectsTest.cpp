/*
 * Checks effects that change a widget's colour or an object's place over time. Each test adds an
 * effect, lets Follow move the world on by quarters of a second and compares the values read after
 * each step. The numbers are chosen so that a step changes the value by a round amount.
 */
#include "game/UI/Bindings/PositionTweens.h"
#include "game/UI/Bindings/WidgetEffects.h"
#include "tests/game/UI/Bindings/BindingScene.h"

namespace vantor::ui {

using testing::ElementsAre;

class WidgetEffectsTest : public test::BindingScene {
 protected:
  // What something is after each of several steps of a quarter of a second.
  template <class Read>
  static auto Follow(int steps, Read read) {
    // The element type follows from what read returns, so colours and positions can use the same
    // helper.
    std::vector<decltype(read())> seen;
    for (int i = 0; i < steps; ++i) World::Step(.25f), seen.push_back(read());
    return seen;
  }
};

TEST_F(WidgetEffectsTest, AFadeIsOnePulse) {
  const auto widget = Make<Widget>();
  const auto fade =
      Make<UIFadeWidget>([](auto& effect) { effect.AlphaPerSecond = 2, effect.FadeAutomatically = true; }, &widget->GetObject());
  // At 2 per second alpha changes by .5 in a step. The pulse starts from 0, goes up to 1 and back,
  // then stays at 0.
  EXPECT_THAT(Follow(6, [&] { return widget->Colour.a; }), ElementsAre(.5f, 1, .5f, 0, 0, 0));
  // At 4 per second a single step covers the whole way, so the second pulse is up after one step
  // and gone after two.
  fade->FadeIn(4);
  EXPECT_THAT(Follow(3, [&] { return widget->Colour.a; }), ElementsAre(1, 0, 0));
}

TEST_F(WidgetEffectsTest, ColoursChangeInTurnAndRestAtTheFirst) {
  const auto widget = Make<Widget>();
  const auto colours = Make<UIChangeColorPeriodically>(
      [](auto& effect) { effect.Colors = {glm::vec4(.1f), glm::vec4(.2f), glm::vec4(.3f)}; }, &widget->GetObject());
  // The second colour comes first and the first one last. The third and the first are each read
  // twice, as a turn can last longer than a step.
  EXPECT_THAT(Follow(5, [&] { return widget->Colour.r; }), ElementsAre(.2f, .3f, .3f, .1f, .1f));
  colours->SetEnabled(false);
  EXPECT_EQ(widget->Colour.r, .1f);
}

TEST_F(WidgetEffectsTest, AFloatingTextRisesAndIsGone) {
  const auto text = Make<Widget>();
  const Ref<SceneObject> object = &text->GetObject();
  Make<UIFloatingWidget>([](auto& effect) { effect.Lifetime = .5f, effect.FloatingSpeed = 40; }, object);
  World::Step(.25f);
  // Up is negative y: 40 per second over a quarter of a second gives -10. Alpha falls by .33 per
  // second meanwhile.
  EXPECT_FLOAT_EQ(object->GetLocalPosition().y, -10);
  EXPECT_FLOAT_EQ(text->Colour.a, 1 - .33f / 4);
  // Completes the lifetime of .5 seconds. The object is destroyed then, although the test still
  // holds the widget.
  World::Step(.25f);
  EXPECT_FALSE(object);
}

TEST_F(WidgetEffectsTest, AnObjectSlidesBetweenItsPlaceAndTheOffset) {
  const auto object = SceneObject::Create("object", screen);
  object->SetLocalPosition({5, 0, 0});
  const auto slide =
      Make<TweenInOutBehaviour>([&](auto& tween) { tween.Target = object, tween.TweenOffset = {10, 0, 0}, tween.TweenSpeed = 20; });
  const auto isOpen = MakeBound<SimpleBooleanBinding>("IsOpen");
  const auto x = [&] { return object->GetLocalPosition().x; };
  // The tween does not start by itself; the object rests at its own place, x 5.
  EXPECT_THAT(Follow(1, x), ElementsAre(5));
  Make<TweenOnBoolBinding>([&](auto& binding) {
    binding.Binding = isOpen;
    binding.Target = &slide->GetObject();
    binding.Tween = TweenMode::Toggle;
  });
  Bind();
  // Bind turns the boolean true, which starts the slide: 20 per second is 5 a step, from 5 to 5 +
  // 10 = 15, where it stops.
  EXPECT_THAT(Follow(3, x), ElementsAre(10, 15, 15));
  slide->SetEnabled(false);  // as when a screen is closed and shown again
  slide->SetEnabled(true);
  // Toggle answers to a change to true and ignores the one to false, so the object stays at 15.
  depot->IsOpen = false;
  EXPECT_THAT(Follow(1, x), ElementsAre(15));
  depot->IsOpen = true;
  // The second change to true sends it back to 5. The tween must still know that place after it
  // was disabled and enabled at 15.
  EXPECT_THAT(Follow(3, x), ElementsAre(10, 5, 5));
}

TEST_F(WidgetEffectsTest, ALoopTurnsAroundAfterEachDuration) {
  const auto slide =
      Make<TweenInOutBehaviour>([&](auto& tween) { tween.Target = screen, tween.TweenOffset = {8, 0, 0}, tween.TweenSpeed = 16; });
  Make<TweenLoopBehaviour>([](auto& loop) { loop.TweenDuration = .5f; }, &slide->GetObject());
  // At 16 per second a step is 4, and a duration of .5 is two steps. The screen reaches 8, is read
  // there once more, goes back to 0 and sets out again.
  EXPECT_THAT(Follow(6, [&] { return screen->GetLocalPosition().x; }), ElementsAre(4, 8, 8, 4, 0, 4));
}

}  // namespace vantor::ui
