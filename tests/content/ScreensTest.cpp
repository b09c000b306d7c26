#include "game/Shell/WindowRoot.h"
#include "tests/Support/Gallery.h"
#include "tests/Support/ScreenCheck.h"
#include "tests/Support/TestContent.h"

namespace vantor::engine {

TEST(ScreensTest, WidgetTemplatesAndTheGalleryAreSound) {
  test::TestContent content;
  test::Gallery::Register();
  Types::Register<shell::WindowRoot>();
  for (const auto* kind : {"templates/widgets/", "scenes/Gallery"})
    for (auto name : Resources::List("")) {
      if (!name.starts_with(kind)) continue;
      const bool isTemplate = name.starts_with("templates/");
      name = name.substr(name.find('/') + 1, name.rfind('.') - name.find('/') - 1);
      EXPECT_THAT(test::ScreenCheck::Run(name, isTemplate), ::testing::IsEmpty()) << name;
    }
}

}  // namespace vantor::engine
