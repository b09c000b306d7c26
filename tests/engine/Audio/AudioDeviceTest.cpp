/*
 * Plays generated clips on an audio device and counts the updates until a voice falls silent.
 * Devices made with false need no sound output and move on by the time given to Update; the last
 * test makes one with true, records it into a file and compares the two channels.
 */
#include <unistd.h>

#include <cstdlib>
#include <filesystem>
#include <fstream>
#include <thread>

#include "engine/Audio/AudioDevice.h"
#include "engine/Audio/SoundRecipeReader.h"

using namespace vantor::engine;

namespace {

// A power of two, so 32 frames add up to exactly one second without rounding.
constexpr float FrameTime = 1 / 32.0f;

Ptr<AudioVoice> MakeVoice(const char* recipe) {
  auto voice = New<AudioVoice>();
  voice->Clip = New<AudioClip>("test", std::make_shared<SoundRecipe>(ReadSoundRecipe(recipe, "test", {})));
  return voice;
}

int CountPlayingFrames(AudioDevice& device, AudioVoice& voice) {
  int frames = 0;
  // The limit ends the count for a looping voice; 1000 means that it was still playing.
  for (; voice.IsPlaying() && frames < 1000; ++frames) device.Update(FrameTime);
  return frames;
}

}  // namespace

TEST(AudioDevice, ASilentVoicePlaysForTheLengthOfItsClip) {
  AudioDevice device(false);
  const auto voice = MakeVoice("length 1\nsine 440");
  device.Play(voice);
  device.Update(FrameTime);  // the frame in which it was started has passed before it
  EXPECT_EQ(CountPlayingFrames(device, *voice), 32);

  voice->Pitch = 2;
  device.Play(voice);
  // Double pitch halves the clip to 16 frames, and the starting frame, not taken off here, makes
  // 17.
  EXPECT_EQ(CountPlayingFrames(device, *voice), 17);

  voice->IsLooping = true;
  device.Play(voice);
  EXPECT_EQ(CountPlayingFrames(device, *voice), 1000);
  device.Stop(*voice);
  EXPECT_FALSE(voice->IsPlaying());
}

TEST(AudioDevice, APausedVoiceGoesOnWhereItWas) {
  AudioDevice device(false);
  const auto voice = MakeVoice("length 1\nsine 440");
  device.Play(voice);
  // The first update does not count, so 16 of 32 frames are played and 16 remain after the pause.
  for (int i = 0; i < 17; ++i) device.Update(FrameTime);
  device.Pause(*voice);
  for (int i = 0; i < 100; ++i) device.Update(FrameTime);
  EXPECT_FALSE(voice->IsPlaying());
  device.Play(voice);
  device.Update(FrameTime);
  EXPECT_EQ(CountPlayingFrames(device, *voice), 16);
}

// OpenAL writes into a file here, at the pace of a real device.
TEST(AudioDevice, IsHeardFromWhereItsVoiceStands) {
  const auto folder = std::filesystem::path(testing::TempDir()) / ("vantor-audio-" + std::to_string(getpid()));
  std::filesystem::create_directories(folder);
  std::ofstream(folder / "alsoft.conf") << "[general]\ndrivers = wave\nchannels = stereo\nstereo-mode = speakers\n[wave]\nfile = "
                                        << (folder / "out.wav").string() << "\n";
  // Must be set before the device opens, as OpenAL Soft reads its settings when it starts.
  setenv("ALSOFT_CONF", (folder / "alsoft.conf").c_str(), 1);
  {
    // The inner block destroys the device before the recording is read.
    AudioDevice device(true);
    device.Listener = {{0, 0, 0}, {0, 0, 1}, {0, 1, 0}};
    const auto voice = MakeVoice("length 0.4\nsine 440");
    voice->IsSpatial = true;
    // The listener looks along z with y up, so x = 10 is far to the right.
    voice->Position = {10, 0, 1};
    device.Play(voice);
    while (voice->IsPlaying()) {
      std::this_thread::sleep_for(std::chrono::milliseconds(10));
      device.Update(0.01f);
    }
  }
  std::ifstream file(folder / "out.wav", std::ios::binary);
  file.seekg(68);
  double left = 0, right = 0;
  for (std::array<float, 2> frame; file.read(reinterpret_cast<char*>(&frame), sizeof(frame));)
    left += frame[0] * frame[0], right += frame[1] * frame[1];
  EXPECT_GT(right, 10);
  // These are sums of squares: four times the energy is twice the amplitude.
  EXPECT_GT(right, 4 * left);
  std::filesystem::remove_all(folder);
}
