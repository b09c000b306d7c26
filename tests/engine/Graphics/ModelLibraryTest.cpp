/*
 * Builds models from the text files under content/models and checks that their meshes have
 * something to draw. The parameterized test gets one case per .txt file and asks a library for
 * eight variants of its models, while the plain test asks for names directly, including one that
 * means nothing. The content path is relative, so the tests must run from the folder that holds
 * content.
 */
#include <gtest/gtest.h>

#include "engine/Graphics/ModelLibrary.h"

using namespace vantor::engine;

namespace {

const std::filesystem::path Content = "content/models";

// ASSERT leaves just this function, so after a failed build the caller still tries its next model.
void ExpectSoundModel(ModelLibrary& library, const std::string& model) {
  SCOPED_TRACE(model);
  ModelLibrary::Mesh mesh;
  ASSERT_NO_THROW(mesh = library.Get(model));
  EXPECT_FALSE(mesh->Indices.empty());
  EXPECT_FALSE(mesh->Far->Indices.empty());
  EXPECT_LE(mesh->Far->Indices.size(), mesh->Indices.size());
  EXPECT_EQ(mesh->Far->Joints.size(), mesh->Joints.size());
}

class ModelContentTest : public testing::TestWithParam<std::filesystem::path> {};

TEST_P(ModelContentTest, BuildsEveryModel) {
  ModelFolder file;
  file.ReadFile(Content / GetParam());
  ModelLibrary library(Content);
  for (const auto& [name, text] : file.Models)
    for (int number = 0; number < 8 && !text.IsPiece; ++number)
      ExpectSoundModel(library, name + " variant=" + std::to_string(number) + " level=" + std::to_string(number + 1));
}

// Paths are kept relative to Content because the test joins the two again.
std::vector<std::filesystem::path> Files() {
  std::vector<std::filesystem::path> files;
  for (const auto& entry : std::filesystem::recursive_directory_iterator(Content))
    if (entry.path().extension() == ".txt") files.push_back(std::filesystem::relative(entry.path(), Content));
  return files;
}

INSTANTIATE_TEST_SUITE_P(Files, ModelContentTest, testing::ValuesIn(Files()), [](const auto& file) { return file.param.stem().string(); });

TEST(ModelLibraryTest, NeverHasNothingToShow) {
  ModelLibrary library(Content);
  for (const char* name : {"B_DEPOT_F_CAR_NEW_1", "B_NEW_2_CONSTRUCTION", "CA_99", "D_NEW_1", "P_CAR_NEW", "R_PERS_NEW", "what"})
    EXPECT_FALSE(library.Get(name)->Indices.empty()) << name;
  // A footprint of 5x3 cells is 10 wide, so a cell measures 2.
  EXPECT_FLOAT_EQ(library.Get("B_NEW_1 footprint=5x3")->Bounds.Size().x, 10);
  EXPECT_EQ(library.GetFootprint("B_NEW_1 footprint=5x3"), glm::ivec2(5, 3));
  EXPECT_EQ(library.Get("what"), library.Get("what"));
}

}  // namespace
