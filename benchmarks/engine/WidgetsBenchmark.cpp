#include <benchmark/benchmark.h>

#include "engine/Scene/World.h"
#include "engine/Widgets/Label.h"
#include "engine/Widgets/Stack.h"
#include "engine/Widgets/Widgets.h"

namespace vantor::engine {

// A full screen: 40 lists of 24 rows with a text in each.
static void LayoutOfManyWidgets(benchmark::State& state) {
  World::Clear();
  for (int i = 0; i < 40; ++i) {
    auto list = SceneObject::Create("list");
    list->Add<Stack>();
    for (int j = 0; j < 24; ++j) {
      auto row = SceneObject::Create("row", list);
      row->Add<Widget>()->Size = {100, 20};
      SceneObject::Create("text", row)->Add<Label>()->Stretch = {1, 1};
    }
  }
  for (auto _ : state) Widgets::Layout();
}
BENCHMARK(LayoutOfManyWidgets);

}  // namespace vantor::engine
