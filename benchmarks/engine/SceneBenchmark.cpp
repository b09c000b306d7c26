#include <benchmark/benchmark.h>

#include <filesystem>
#include <fstream>

#include "engine/Scene/World.h"
#include "engine/Storage/Resources.h"

namespace vantor::engine {

struct Place : Behaviour {
  int Number = 0;
  std::string Type;
  glm::vec3 Colour{0};
  void OnUpdate() override { ++Number; }
  FIELDS(Place, BASE(Behaviour), Number, Type, Colour)
};

// 2,000 objects, one behaviour on each.
static void LoadSceneOfTwoThousandObjects(benchmark::State& state) {
  const auto folder = std::filesystem::temp_directory_path() / "vantor-scene-benchmark";
  std::filesystem::create_directories(folder / "scenes");
  {
    std::ofstream file(folder / "scenes/Large.xml");
    file << "<scene>";
    for (int i = 0; i < 200; ++i) {
      file << "<object name=\"row\" position=\"" << i << " 0 0\">";
      for (int k = 0; k < 9; ++k)
        file << R"(<object name="place" position="0 0 1"><Place Number="3" Type="D_TREE_01" Colour="#4fae4a"/></object>)";
      file << "<Place/></object>";
    }
    file << "</scene>";
  }
  const auto content = Resources::GetRoot();
  Resources::SetRoot(folder);
  Types::Register<Place>();
  for (auto _ : state) {
    benchmark::DoNotOptimize(World::LoadNow("Large", LoadMode::Single));
    World::Step(0.03f);
  }
  World::Clear();
  Resources::SetRoot(content);
  std::filesystem::remove_all(folder);
}
BENCHMARK(LoadSceneOfTwoThousandObjects)->Unit(benchmark::kMillisecond);

}  // namespace vantor::engine
