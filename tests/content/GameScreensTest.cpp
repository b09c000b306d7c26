#include "engine/Graphics/Model.h"
#include "engine/Graphics/ModelLibrary.h"
#include "engine/Scene/SceneFile.h"
#include "engine/Storage/Resources.h"
#include "game/Camera/CameraSystem.h"
#include "game/Features/Features.h"
#include "game/Features/RealTimeOperations/Objects/VantorBaseObject.h"
#include "tests/Support/ScreenCheck.h"

namespace vantor {

// Every scene and template of the game, as "scenes/Information.xml".
class GameScreens : public testing::TestWithParam<std::string> {};

// Units and targets can be built anywhere, but only wake in a running operation.
static bool NeedsAnOperation(const SceneObject& object) {
  return object.Get<realtimeoperations::VantorBaseObject>() || object.Get<camera::CameraSystem>() ||
         std::ranges::any_of(object.GetChildren(), [](const auto& child) { return NeedsAnOperation(*child); });
}

// The game would show a stand-in.
static void ExpectKnownModels(const SceneObject& root) {
  root.Visit([](const SceneObject& object) {
    if (const auto model = object.Get<Model>(); model && !model->GetModelName().empty())
      EXPECT_TRUE(ModelLibrary::Shared().Has(model->GetModelName())) << object.GetPath() << " shows the unknown " << model->GetModelName();
    return true;
  });
}

TEST_P(GameScreens, AreSound) {
  RegisterFeatures();
  const auto folder = GetParam().find('/');
  const auto name = GetParam().substr(folder + 1, GetParam().rfind('.') - folder - 1);
  const bool isTemplate = GetParam().starts_with("templates");
  const auto roots = isTemplate ? std::vector{SceneFile::BuildTemplate(name)} : SceneFile::Build(name);
  for (const auto& root : roots) ExpectKnownModels(*root);
  if (isTemplate ? !NeedsAnOperation(*roots.front()) : !SceneFile::GetContextName(name).empty())
    EXPECT_THAT(test::ScreenCheck::Run(name, isTemplate), testing::IsEmpty());
}

static std::vector<std::string> Files() {
  std::vector<std::string> files;
  for (const char* folder : {"scenes", "templates"})
    for (const auto& file : Resources::List(folder))
      if (file.ends_with(".xml")) files.push_back(file);
  return files;
}

INSTANTIATE_TEST_SUITE_P(Files, GameScreens, testing::ValuesIn(Files()), [](const auto& info) {
  auto name = info.param.substr(0, info.param.find('.'));
  std::erase_if(name, [](char letter) { return !std::isalnum(letter); });
  return name;
});

}  // namespace vantor
