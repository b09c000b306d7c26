/*
 * Checks text recipes by reading them, rendering them and measuring the samples, so no recorded
 * sound is needed for comparison. Every text goes through Read, which supplies one instrument and
 * a fixed file name. The rendered values are judged by their count, by their rises through zero or
 * by their steps, and faulty texts by the exact message they raise.
 */
#include "engine/Audio/SoundRecipeReader.h"
#include "engine/Audio/SoundRenderer.h"

using namespace vantor::engine;

namespace {

std::shared_ptr<const SoundRecipe> FindInstrument(const std::string& name) {
  if (name != "bell") return nullptr;
  return std::make_shared<SoundRecipe>(ReadSoundRecipe("sine 1x decay 0.5\nsine 2x decay 0.2", "bell", FindInstrument));
}

SoundRecipe Read(std::string_view text) { return ReadSoundRecipe(text, "test.sound", FindInstrument); }

// The tone's frequency between two moments, from how often it rises through zero.
float GetFrequency(const Samples& samples, float from, float to) {
  int rises = 0;
  // Reads one value past i, so the span must end before the last sample. Over 0.8 s a single rise
  // counts for 1.25 Hz, which stays within the tolerance of 2 used below.
  for (size_t i = from * SampleRate; i < to * SampleRate; ++i) rises += samples.Values[i] < 0 && samples.Values[i + 1] >= 0;
  return rises / (to - from);
}

}  // namespace

TEST(SoundRecipe, KnowsItsLengthWithoutRendering) {
  // The bell lasts 0.5 s, so repeated at 0, 0.5 and 1 s it ends at 1.5 s. At tempo 60 a bar takes
  // 4 s, so the song a b a takes 4 + 8 + 4 = 16.
  const std::pair<const char*, float> cases[] = {
      {"length 1.5\nsine 440", 1.5f},
      {"sine 440 attack 0.1 decay 0.4", 0.5f},
      {"sine 440 at 1 for 0.5 release 0.1", 1.6f},
      {"bell A4 at 0.25", 0.75f},
      {"bell A4 repeat 3 0.5", 1.5f},
      {"sine 440 for 0.5 release 0\nroom 2 -10", 2.5f},
      {"tempo 60\nloop\nbell | A4 B4 | C5 . |", 8},
      {"tempo 60\nloop\npart a\nbell | A4 |\npart b\nbell | A4 | B4 |\nsong a b a", 16},
  };
  for (const auto& [text, length] : cases) {
    const SoundRecipe recipe = Read(text);
    EXPECT_NEAR(recipe.Length, length, 0.01f) << text;
    EXPECT_EQ(RenderSound(recipe).Values.size(), std::lround(recipe.Length * SampleRate)) << text;
  }
}

TEST(SoundRecipe, PlaysItsNotesInTime) {
  const Samples melody =
      RenderSound(Read("tempo 60\nsine | A4 - C5 . | % |\nsine 0.5x | . | . | A5 A3+A3 |  # an octave lower than written"));
  // The % plays the first bar again from 4 s on. The factor 0.5x halves the second voice, so A5
  // sounds at 440 Hz and A3 at 110.
  const std::tuple<float, float, float> notes[] = {{0.1f, 1.9f, 440}, {2.1f, 2.9f, 523.25f}, {3.1f, 3.9f, 0},
                                                   {4.1f, 5.9f, 440}, {8.1f, 9.9f, 440},     {10.1f, 11.9f, 110}};
  for (const auto& [from, to, frequency] : notes) EXPECT_NEAR(GetFrequency(melody, from, to), frequency, 2) << from;
  const Samples glide = RenderSound(Read("length 2\nsine 200>800"));
  // The pitch climbs by equal ratios, so halfway it is sqrt(200 * 800) = 400, not 500.
  EXPECT_NEAR(GetFrequency(glide, 0.9f, 1.1f), 400, 12);
}

TEST(SoundRecipe, LoopsRunOnIntoTheirBeginning) {
  // At 441.3 Hz half a second holds 220.65 waves, so a plain cut would jump at the seam.
  for (const char* text : {"length 0.5\nloop\nsine 441.3", "length 0.5\nloop\nnoise lowpass 300\nsaw 81.7 vibrato 3 40",
                           "length 1\nloop\nbell A4 at 0.9\nroom 0.5 -6"}) {
    const std::vector<int16_t> values = RenderSound(Read(text)).Values;
    int largestStep = 0;
    for (size_t i = 1; i < values.size(); ++i) largestStep = std::max(largestStep, std::abs(values[i] - values[i - 1]));
    EXPECT_LE(std::abs(values.front() - values.back()), largestStep) << text;
  }
}

TEST(SoundRecipe, ErrorsNameFileAndLine) {
  const std::pair<const char*, const char*> cases[] = {
      {"# nothing\n", "test.sound:2: nothing sounds"},
      {"loop\nsine 440 lenght 3", "test.sound:2: unknown word \"lenght\""},
      {"horn A4", "test.sound:1: there is no wave, instrument or setting \"horn\""},
      {"sine H4", "test.sound:1: \"H4\" is not a number"},
      {"\nsine 440 level", "test.sound:2: a value is missing"},
      {"sine | % |", "test.sound:1: there is no bar to repeat"},
      {"sine 440 at -1", "test.sound:1: \"-1\" is out of range"},
      {"sine 440 vowel q", "test.sound:1: \"q\" is no vowel"},
      {"sine 440\nsong verse", "test.sound:2: there is no part \"verse\" with bars above"},
      {"| C4 |", "test.sound:1: bars need an instrument before them"},
  };
  for (const auto& [text, message] : cases) {
    try {
      Read(text);
      ADD_FAILURE() << text;
    } catch (const FormatError& error) {
      EXPECT_STREQ(error.what(), message);
    }
  }
}
