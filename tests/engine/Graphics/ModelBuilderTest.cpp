/*
 * Builds meshes from short model texts and checks their geometry, colours, joints and error
 * messages. Build writes the text to a temporary file behind a fixed palette and theme, reads that
 * file into a folder and builds the model called "it". ErrorOf does the same but returns the
 * message of whatever was thrown, or an empty string if nothing was.
 */
#include <fstream>

#include "engine/Graphics/ModelBuilder.h"
#include "tests/Support/TemporaryFolder.h"

using namespace vantor::engine;

namespace {

class ModelBuilderTest : public testing::Test {
 protected:
  MeshData Build(const std::string& text, const ModelSlots& slots = {}) {
    std::ofstream(file) << "colour red #ff0000\ncolour blue #0000ff\ntheme police main=blue\n" << text;
    // Starts afresh, so a test can build several texts without models from the one before.
    folder = {};
    folder.ReadFile(file);
    return ModelBuilder(folder).Build("it", slots);
  }
  std::string ErrorOf(const std::string& text) {
    try {
      Build(text);
    } catch (const std::exception& error) {
      return error.what();
    }
    return "";
  }

  vantor::TemporaryFolder temporary;
  // Needs the temporary folder's path, so it must stay declared after it.
  const std::filesystem::path file = temporary.Path / "models.txt";
  ModelFolder folder;
};

TEST_F(ModelBuilderTest, PlacesPartsByPositionRepetitionAndMirror) {
  MeshData mesh = Build("model it\n box 2 0 0 1 1 1 red repeat=3,0,2,0 mirror=x");
  // Three copies, each mirrored, make 6 boxes of 12 triangles. The copies rise by 2, and a box
  // stands on its y, so the top is at 2 * 2 + 1 = 5.
  EXPECT_EQ(mesh.Indices.size(), 6u * 12 * 3);
  EXPECT_EQ(mesh.Bounds.Min, glm::vec3(-2.5f, 0, -.5f));
  EXPECT_EQ(mesh.Bounds.Max, glm::vec3(2.5f, 5, .5f));
  for (size_t i = 0; i < mesh.Indices.size(); i += 3) {
    const MeshVertex &a = mesh.Vertices[mesh.Indices[i]], &b = mesh.Vertices[mesh.Indices[i + 1]], &c = mesh.Vertices[mesh.Indices[i + 2]];
    // Mirroring turns triangles inside out, so their corner order must be reversed for the front
    // to agree with the normal.
    EXPECT_GT(glm::dot(glm::cross(b.Position - a.Position, c.Position - a.Position), a.Normal), 0);
  }
}

TEST_F(ModelBuilderTest, FillsSlotsFromUserThenThemeThenModel) {
  // The model's own red gives way to the theme's blue, and both give way to a colour named by the
  // user. The theme used inside the other model must not reach "it" when that is built alone.
  std::string text = "model it main=red\n box 0 2 0 1 1 1 main\nmodel other\n use it 0 0 0 theme=police\n";
  EXPECT_GT(Build(text).Vertices[0].Colour.r, 0);
  EXPECT_GT(Build(text, {{"theme", "police"}}).Vertices[0].Colour.b, 0);
  EXPECT_GT(Build(text, {{"theme", "police"}, {"main", "red"}}).Vertices[0].Colour.r, 0);
  std::string choice = "model it main=red|blue\n box 0 2 0 1 1 1 main\n";
  EXPECT_GT(Build(choice).Vertices[0].Colour.r, 0);
  // Variant 3 of two choices picks the second, as 3 mod 2 = 1 does when counting from zero.
  EXPECT_GT(Build(choice, {{"variant", "3"}}).Vertices[0].Colour.b, 0);
}

TEST_F(ModelBuilderTest, StretchesWithTheFootprint) {
  MeshData mesh = Build("model it footprint=6x4\n box 0 0 0 W-1 1 .5D+.5 red");
  // One footprint cell is 2 units wide: W is 12 and D is 8, which gives 12 - 1 = 11 and 4 + 0.5 =
  // 4.5.
  EXPECT_EQ(mesh.Bounds.Size(), glm::vec3(11, 1, 4.5f));
}

TEST_F(ModelBuilderTest, KeepsTheVerticesOfEachJointTogether) {
  MeshData mesh = Build(
      "model it\n use leg 3 0 0\n box 0 0 0 1 1 1 red\n"
      "model leg\n joint knee 0 1 0\n box 0 1 0 1 1 1 red\n joint foot 0 2 0\n box 0 2 0 1 1 1 red\n end\n box 0 3 0 1 1 1 red\n end\n");
  ASSERT_EQ(mesh.Joints.size(), 2u);
  const MeshJoint &knee = mesh.Joints[0], &foot = mesh.Joints[1];
  EXPECT_EQ(knee.Name, "knee");
  EXPECT_EQ(knee.Pivot, glm::vec3(3, 1, 0));
  EXPECT_EQ(foot.Parent, 0);
  // The knee owns two boxes and the foot one, so a joint's count leaves out its children. The
  // knee's second box comes after the foot in the text, yet the foot's vertices are last, because
  // each joint's vertices must form one unbroken run.
  EXPECT_EQ(knee.VertexCount, 2 * foot.VertexCount);
  EXPECT_EQ(foot.FirstVertex + foot.VertexCount, mesh.Vertices.size());
}

TEST_F(ModelBuilderTest, NamesFileAndLineOfEachFault) {
  const std::pair<const char*, const char*> Cases[] = {
      {"model it\n box 0 0 0 1 1 1 pink", "there is no colour pink"},
      {"model it\n sphere 0 0 0 1 1 1 red", "there is no part called sphere"},
      {"model it\n box 0 0 0 1 1 red", "expected: box x y z width height depth colour"},
      {"model it\n box 0 0 0 1 one 1 red", "not a number: one"},
      {"model it\n box 0 0 0 1 1 1 red bevle=.1", "parts have no option bevle"},
      {"model it\n box 0 0 0 W 1 1 red", "W needs a footprint"},
      {"model it\n use that 0 0 0", "there is no model that"},
      {"model it\n end", "end without a joint"},
      {"model it\n joint knee 0 0 0", "a joint without its end"},
      {"model it\n outline 0 0 0 1 1 1 red points=0,0,1,1,1,0,0,1", "the outline crosses itself"},
  };
  for (const auto& [text, message] : Cases) EXPECT_EQ(ErrorOf(text), file.string() + ":5: " + message);
  EXPECT_EQ(ErrorOf("box 0 0 0 1 1 1 red"), file.string() + ":4: expected: a model before its parts");
  EXPECT_THAT(ErrorOf("model it\n use it 0 0 0"), testing::HasSubstr("it uses itself"));
}

}  // namespace
