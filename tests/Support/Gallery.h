#pragma once
#include <iomanip>
#include <sstream>

#include "engine/Binding/ContextHolder.h"
#include "engine/Graphics/Lightmap.h"
#include "engine/Graphics/Model.h"
#include "engine/Graphics/SceneView.h"
#include "engine/Input/Input.h"
#include "engine/Scene/World.h"
#include "engine/Simulation.h"
#include "engine/Widgets/Widgets.h"
#include "tests/Support/GalleryScreen.h"
#include "tests/Support/GalleryWalker.h"

namespace vantor::test {

// Darkens the model of its object by a light map.
struct GalleryShade : Behaviour {
  std::string Lightmap;

  void OnStart() override {
    if (const auto map = engine::Lightmap::Load(Lightmap)) GetObject().Get<Model>()->SetLightmap(map->GetIndex(), {1, 1, 0, 0});
  }
  FIELDS(GalleryShade, BASE(Behaviour), Lightmap)
};

// Scenes with one of everything that the engine offers. A test plays them, and vantor_gallery shows them.
struct Gallery {
  static void Register() {
    RegisterSimulation();
    Input::Register();
    SceneView::Register();
    Widgets::Register();
    Types::Register<GalleryScreen, GalleryShade>();
    Types::Register<GalleryWalker>();
  }

  static void Open(const std::string& scene, const Ptr<GalleryScreen>& screen) {
    for (const auto& root : World::LoadNow(scene, LoadMode::Additive)->GetRoots()) root->GetOrAdd<ContextHolder>()->SetContext(screen);
  }

  // Where everybody is and what they do, and what a finger finds all over the screen: the same with and without a window.
  static std::string Describe() {
    std::ostringstream text;
    text << std::fixed << std::setprecision(3);
    for (const auto& walker : World::FindAll<GalleryWalker>()) {
      const auto& person = walker->GetObject();
      const auto animator = person.Get<Animator>();
      text << person.Name << " at " << person.GetPosition().x << ' ' << person.GetPosition().z
           << (animator->IsIn("Walk") ? " walks " : " stands ") << animator->GetRounds() << '\n';
    }
    const auto size = Widgets::GetScreenSize();
    for (float y = 8; y < size.y; y += 16)
      for (float x = 8; x < size.x; x += 16)
        if (const auto widget = Widgets::Find({x, y})) text << x << ' ' << y << ' ' << widget->GetObject().GetPath() << '\n';
    return text.str();
  }
};

}  // namespace vantor::test
