/*
 * Writes small XML files to a temporary folder and checks the scenes built from them, or the error
 * they cause. Attributes fill the fields that a type lists in FIELDS, and nested elements become
 * objects, behaviours or list items. Names of other objects turn into references, also to objects
 * further down in the file.
 */
#include <filesystem>
#include <fstream>

#include "engine/Scene/SceneFile.h"
#include "engine/Scene/World.h"
#include "engine/Storage/Resources.h"

namespace vantor::engine {

// A plain Object, not a Behaviour: it exists only as an item of Tabs and is not registered by
// itself.
struct Tab : Object {
  std::string Title;
  Ref<SceneObject> Panel;
  FIELDS(Tab, Title, Panel)
};
struct Tabs : Behaviour {
  int Selected = 0;
  glm::vec4 Colour{0};
  std::vector<Tab> Items;
  std::vector<Ref<Tabs>> Others;
  Ref<Tabs> Next;
  FIELDS(Tabs, BASE(Behaviour), Selected, Colour, Items, Others, Next)
};

struct SceneFileTest : ::testing::Test {
  void SetUp() override {
    World::Clear();
    // Files once read are remembered, so a test would otherwise get the text of an earlier one.
    SceneFile::ForgetAll();
    Types::Register<Tabs>();
  }
  void Write(const std::string& path, const std::string& text) {
    std::filesystem::create_directories((root / path).parent_path());
    std::ofstream(root / path) << text;
    Resources::SetRoot(root);
  }
  // Returns the message of a FormatError or "" if the scene builds; other exceptions pass through.
  // Each call rewrites the same file, hence the ForgetAll.
  std::string ErrorOf(const std::string& text) {
    Write("scenes/Bad.xml", text);
    SceneFile::ForgetAll();
    try {
      SceneFile::Build("Bad");
    } catch (const FormatError& error) {
      return error.what();
    }
    return "";
  }
  std::filesystem::path root = std::filesystem::path(::testing::TempDir()) / "scene-file-test";
};

TEST_F(SceneFileTest, BuildsObjectsTemplatesAndReferences) {
  // Index is 7 unless a use gives its own value: First keeps 7, Second sets 3. The object marked
  // as content takes in what stands inside a use, so Added ends up below Second/Inside.
  Write("templates/Frame.xml", R"(<template context="X"><parameter name="Index" default="7"/>
    <object name="Frame"><Tabs Selected="{Index}"/><object name="Inside" content="true"/></object></template>)");
  Write("scenes/Window.xml", R"(<scene>
    <object name="Root" position="1 2" layer="UI">
      <Tabs Colour="#ff0080" Next="Second" Others="First, Second">
        <Items> <Tab Title="A" Panel="First"/> <Tab Title="B" Panel="Second/Inside"/> </Items>
      </Tabs>
      <use template="Frame" name="First"/>
      <use template="Frame" name="Second" Index="3" active="false"> <object name="Added"/> </use>
    </object></scene>)");
  auto scene = World::LoadNow("Window", LoadMode::Single);
  ASSERT_TRUE(scene);
  auto root = scene->GetRoots().at(0);
  auto tabs = root->Get<Tabs>();
  // The missing third number counts as 0.
  EXPECT_EQ(root->GetLocalPosition(), glm::vec3(1, 2, 0));
  EXPECT_EQ(tabs->Colour.r, 1);
  EXPECT_EQ(tabs->Next->Selected, 3);
  EXPECT_EQ(tabs->Others.at(0)->Selected, 7);
  EXPECT_EQ(tabs->Items.at(1).Panel->Name, "Inside");
  EXPECT_TRUE(root->FindPath("Second/Inside/Added"));
  EXPECT_EQ(root->FindPath("Second/Inside")->GetLayer(), root->GetLayer());
  EXPECT_FALSE(root->FindPath("Second")->IsActive());
}

TEST_F(SceneFileTest, ASceneThatReplacesAllAlsoReplacesWhatIsStillLoading) {
  Write("scenes/Old.xml", "<scene/>");
  Write("scenes/New.xml", "<scene/>");
  // Only starts loading. Its end must not push out New, yet it has to report done, or whoever
  // waits for it would wait forever.
  const auto old = World::Load("Old", LoadMode::Single);
  World::LoadNow("New", LoadMode::Single);
  World::Step(.1f);
  EXPECT_EQ(World::GetMainScene()->Name, "New");
  EXPECT_TRUE(old->IsDone());
}

TEST_F(SceneFileTest, ErrorsNameFileAndLine) {
  EXPECT_EQ(ErrorOf("<scene>\n<object>\n<Nothing/></object></scene>"), "scenes/Bad.xml:3: no behaviour called Nothing is registered");
  EXPECT_EQ(ErrorOf("<scene><object>\n<Tabs Selected=\"x\"/></object></scene>"), "scenes/Bad.xml:2: Selected: \"x\" is no int");
  EXPECT_EQ(ErrorOf("<scene><object><Tabs Nixt=\"x\"/></object></scene>"), "scenes/Bad.xml:1: Tabs has no field Nixt");
  // The target is looked up by name, and a missing one is still reported at the line of the
  // element that names it.
  EXPECT_EQ(ErrorOf("<scene><object>\n\n<Tabs Next=\"Gone\"/></object></scene>"), "scenes/Bad.xml:3: no Tabs at \"Gone\"");
  // What follows the place comes from reading broken XML, so just the beginning is compared.
  EXPECT_THAT(ErrorOf("<scene>\n<object>"), ::testing::StartsWith("scenes/Bad.xml:2:"));
}

}  // namespace vantor::engine
