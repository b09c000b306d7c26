#include "engine/Scene/SceneFile.h"
#include "engine/Storage/Resources.h"
#include "engine/Widgets/ScreenCheck.h"
#include "game/Features/Features.h"

namespace vantor {

// Every scene and template of the game, as "scenes/Information.xml".
class GameScreens : public testing::TestWithParam<std::string> {};

TEST_P(GameScreens, AreSound) {
  RegisterFeatures();
  const auto folder = GetParam().find('/');
  const auto name = GetParam().substr(folder + 1, GetParam().rfind('.') - folder - 1);
  const bool isTemplate = GetParam().starts_with("templates");
  if (isTemplate || !SceneFile::GetContextName(name).empty())
    EXPECT_THAT(ScreenCheck::Run(name, isTemplate), testing::IsEmpty());
  else
    EXPECT_NO_THROW(SceneFile::Build(name));
}

static std::vector<std::string> Files() {
  auto files = Resources::List("scenes");
  for (const auto& file : Resources::List("templates"))
    if (file.ends_with(".xml")) files.push_back(file);
  return files;
}

INSTANTIATE_TEST_SUITE_P(Files, GameScreens, testing::ValuesIn(Files()), [](const auto& info) {
  auto name = info.param.substr(0, info.param.find('.'));
  std::erase_if(name, [](char letter) { return !std::isalnum(letter); });
  return name;
});

}  // namespace vantor
