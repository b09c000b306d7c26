/*
 * A fixture that starts each test with a cleared world and a bare screen object. Tests add parts
 * under the screen with Make, give it the depot as context with Bind, then change the depot and
 * look at the parts or at the log.
 */
#pragma once
#include "engine/Scene/World.h"
#include "game/UI/Bindings/SimpleBinding.h"

namespace vantor::ui::test {

struct Depot : Context {
  Property<int> Level = 3, MaxLevel = 5;
  Property<bool> IsOpen = true;
  Property<float> Left = 90;
  Property<std::string> Name;
  Property<Ptr<List<std::string>>> Crews;
  Property<Ptr<Context>> Next;
  FIELDS(Depot, BASE(Context), Level, MaxLevel, IsOpen, Left, Name, Crews, Next)
};

// A screen with a depot as its context. Its parts are complete when they wake, as those of a scene file are.
struct BindingScene : testing::Test {
  Ptr<Depot> depot = New<Depot>();
  Ptr<SceneObject> screen;
  std::vector<std::string> log;

  void SetUp() override {
    World::Clear();
    screen = SceneObject::Create("screen");
  }
  // Declared after log, so it is destroyed first and can't write into a vector that is gone.
  const ConsoleSink sink{[this](ConsoleLevel, std::string_view text) { log.emplace_back(text); }};
  void TearDown() override { World::Clear(); }
  void Bind() { screen->GetOrAdd<ContextHolder>()->SetContext(depot); }

  template <class T>
  Ptr<T> Make(const std::type_identity_t<std::function<void(T&)>>& set = [](T&) {}, Ptr<SceneObject> object = nullptr) {
    // The part is filled in before Add puts it into the scene, so a binding already has its Path
    // and inputs when it wakes.
    const auto part = New<T>();
    set(*part);
    (object ? object : SceneObject::Create("part", screen))->Add(Ptr<Behaviour>(part));
    return part;
  }
  template <class T>
  Ptr<T> MakeBound(const std::string& path) {
    return Make<T>([&](T& binding) { binding.Path = path; });
  }
};

}  // namespace vantor::ui::test
