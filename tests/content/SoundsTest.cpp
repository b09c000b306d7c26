/*
 * Renders the sounds of a few top folders in memory and measures their samples, one test for a
 * folder. Each file is turned into a clip name, then a recipe, then samples, whose root mean
 * square must stay between 30 and 6000.
 */
#include "engine/Audio/AudioClip.h"
#include "engine/Audio/SoundRenderer.h"
#include "engine/Storage/Resources.h"

namespace vantor::engine {
namespace {

// Nobody listens to every sound after every change, so this checks for clicks, silence and painful noise.
class Sounds : public testing::TestWithParam<const char*> {};

TEST_P(Sounds, AreCleanAndNeitherSilentNorLoud) {
  for (const std::string& file : Resources::List(std::string("sounds/") + GetParam())) {
    SCOPED_TRACE(file);
    // "sounds/" has 7 characters: "sounds/SFX/a.sound" becomes "SFX/a".
    const auto clip = AudioClip::Find(file.substr(7, file.rfind('.') - 7));
    ASSERT_TRUE(clip);
    const Samples samples = RenderSound(*clip->GetRecipe());
    const auto& values = samples.Values;
    double energy = 0;
    int largestStep = 0;
    for (size_t i = 0; i < values.size(); ++i) {
      energy += double(values[i]) * values[i];
      // Channels are interleaved, so a sample is compared with the one a whole frame earlier.
      if (i >= size_t(samples.Channels)) largestStep = std::max(largestStep, std::abs(values[i] - values[i - samples.Channels]));
    }
    EXPECT_GT(std::sqrt(energy / values.size()), 30);
    EXPECT_LT(std::sqrt(energy / values.size()), 6000);
    if (clip->GetRecipe()->IsLooping) {
      // A loop jumps from its last frame to its first, which may be no steeper than the steepest
      // step within.
      EXPECT_LE(std::abs(values.front() - values[values.size() - samples.Channels]), largestStep) << "the loop's seam clicks";
    } else {
      EXPECT_LT(std::abs(values.front()), 700) << "begins with a click";
      EXPECT_LT(std::abs(values.back()), 100) << "ends with a click";
    }
  }
}

INSTANTIATE_TEST_SUITE_P(Folders, Sounds, testing::Values("Ambiente", "Instruments", "Music", "RTO", "SFX", "Squad", "Voices"),
                         [](const auto& info) { return std::string(info.param); });

}  // namespace
}  // namespace vantor::engine
