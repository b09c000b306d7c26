#include "engine/Input/Input.h"
#include "engine/Widgets/ScreenCheck.h"
#include "engine/Widgets/Widgets.h"
#include "tests/Support/GalleryScreen.h"
#include "tests/Support/TestContent.h"

namespace vantor::engine {

TEST(ScreensTest, WidgetTemplatesAndTheGalleryAreSound) {
  test::TestContent content;
  Widgets::Register();
  Input::Register();
  Types::Register<test::GalleryScreen>();
  for (const auto* kind : {"templates/widgets/", "scenes/Gallery"})
    for (auto name : Resources::List("")) {
      if (!name.starts_with(kind)) continue;
      const bool isTemplate = name.starts_with("templates/");
      name = name.substr(name.find('/') + 1, name.rfind('.') - name.find('/') - 1);
      EXPECT_THAT(ScreenCheck::Run(name, isTemplate), ::testing::IsEmpty()) << name;
    }
}

}  // namespace vantor::engine
