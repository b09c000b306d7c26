/*
 * Looks pictures up by name and checks what kind comes back and whether it has content. Names may
 * belong to listed entries, to glyphs and models that need no entry, to pictures added at run
 * time, or to nothing at all, in which case Find still returns an icon.
 */
#include <gmock/gmock.h>

#include "engine/Graphics/Pictures.h"

namespace vantor::engine {
namespace {

using testing::Contains;
using testing::Each;
using testing::StartsWith;

TEST(Pictures, AllOfThemCanBeShown) {
  auto names = Pictures::List("");
  EXPECT_GT(names.size(), 100u);
  for (const std::string& name : names) {
    SCOPED_TRACE(name);
    Picture picture = Pictures::Find(name);
    // get_if gives null for another kind, so a picture is checked by the line that fits it.
    if (auto* model = std::get_if<ModelPicture>(&picture)) EXPECT_FALSE(model->Mesh->Indices.empty());
    if (auto* icon = std::get_if<IconPicture>(&picture)) EXPECT_FALSE(icon->Glyphs.empty());
  }
}

TEST(Pictures, FoldersListTheirNames) {
  auto names = Pictures::List("Icons/CommandSprites/");
  EXPECT_THAT(names, Contains("Icons/CommandSprites/game_ring_icon_douse"));
  EXPECT_THAT(names, Each(StartsWith("Icons/CommandSprites/")));
}

TEST(Pictures, GlyphsAndModelsNeedNoEntry) {
  // std::get throws if the picture is of another kind, so the kind is tested too.
  EXPECT_EQ(std::get<IconPicture>(Pictures::Find("icon/fire")).Glyphs[0].Glyph, "fire");
  EXPECT_FALSE(std::get<ModelPicture>(Pictures::Find("model/F_CAR_RW")).Mesh->Indices.empty());
  EXPECT_TRUE(Pictures::Exists("icon/fire"));
  EXPECT_FALSE(Pictures::Exists("icon/no-such-glyph"));
}

TEST(Pictures, MissingOnesGetAStandIn) {
  EXPECT_FALSE(Pictures::Exists("Icons/nothing"));
  EXPECT_FALSE(std::get<IconPicture>(Pictures::Find("Icons/nothing")).Glyphs.empty());
  EXPECT_FALSE(Pictures::Exists("Icons/nothing"));
}

// Players store their own flag as any text.
TEST(Pictures, NamesFromOutsideNeverBuildAModel) {
  for (const std::string& name :
       {std::string(100'000, 'a'), std::string(100'000, '_'), std::string("X_CONSTRUCTION footprint=30000x30000")})
    EXPECT_FALSE(Pictures::Exists("Icons/Flags/" + name)) << name.substr(0, 40);
}

TEST(Pictures, NewOnesCanBeAddedWhileTheGameRuns) {
  Pictures::Add("photo/1", PixelPicture{{1, 1}, {255, 0, 0, 255}});
  EXPECT_EQ(std::get<PixelPicture>(Pictures::Find("photo/1")).Bytes[0], 255);
  // The entries are shared by the whole process, so the photo must not stay behind.
  Pictures::Remove("photo/1");
  EXPECT_FALSE(Pictures::Exists("photo/1"));
}

}  // namespace
}  // namespace vantor::engine
