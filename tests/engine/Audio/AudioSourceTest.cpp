/*
 * Tests sound playback through the scene: a source on an object is played, paused or switched off,
 * and World::Step moves the time on. The fixture writes a one-second sound into a temporary
 * folder, makes that the root of the resources and registers the audio device before it adds the
 * source. Only the last test opens the device, to record what a listener on a camera hears.
 */
#include <cstdlib>
#include <fstream>
#include <thread>

#include "engine/Audio/AudioDevice.h"
#include "engine/Audio/AudioListener.h"
#include "engine/Audio/AudioSource.h"
#include "engine/Scene/World.h"
#include "engine/Storage/Resources.h"
#include "tests/Support/TemporaryFolder.h"

namespace vantor::engine {
namespace {

constexpr float FrameTime = 1 / 32.0f;

class AudioSourceTest : public testing::Test {
 protected:
  AudioSourceTest() {
    std::filesystem::create_directory(folder.Path / "sounds");
    std::ofstream(folder.Path / "sounds/second.sound") << "length 1\nsine 440";
    Resources::SetRoot(folder.Path);
    AudioDevice::Register();
    source->Clip = "second";
    // Switched off before the source joins its object, so that tests start in silence.
    source->PlayOnAwake = false;
    SceneObject::Create("Siren")->Add(Ptr<Behaviour>(source));
  }

  int CountPlayingFrames() {
    int frames = 0;
    // Stops at 1000 steps, which is the result for a looping source.
    for (; source->IsPlaying() && frames < 1000; ++frames) World::Step(FrameTime);
    return frames;
  }

  // Both members exist before the constructor's body uses them, and the folder is destroyed after
  // this pointer to the source.
  TemporaryFolder folder;
  Ptr<AudioSource> source = New<AudioSource>();
};

TEST_F(AudioSourceTest, PlaysForTheLengthOfItsClipWithoutASoundDevice) {
  source->Play();
  World::Step(FrameTime);  // the frame in which it was started
  EXPECT_EQ(CountPlayingFrames(), 32);

  source->Pitch = 2;
  source->Play();
  Time::SetScale(0);  // sounds go on while play is paused
  // One starting step and 16 for the second at double pitch, despite a time scale of 0.
  EXPECT_EQ(CountPlayingFrames(), 17);

  source->Loop = true;
  source->Play();
  EXPECT_EQ(CountPlayingFrames(), 1000);
  source->Stop();
  EXPECT_FALSE(source->IsPlaying());
}

TEST_F(AudioSourceTest, GoesOnWhereItWasPaused) {
  source->Play();
  // One starting step and 16 that count, which leaves half of the 32.
  for (int i = 0; i < 17; ++i) World::Step(FrameTime);
  source->Pause();
  for (int i = 0; i < 100; ++i) World::Step(FrameTime);
  EXPECT_FALSE(source->IsPlaying());
  source->Play();
  World::Step(FrameTime);
  EXPECT_EQ(CountPlayingFrames(), 16);
}

TEST_F(AudioSourceTest, StartsByItselfEachTimeItIsSwitchedOn) {
  source->PlayOnAwake = true;
  // The source was added with PlayOnAwake off, so the object has to go off and on for the new
  // value to matter.
  source->GetObject().SetActive(false);
  source->GetObject().SetActive(true);
  EXPECT_TRUE(source->IsPlaying());
  source->GetObject().SetActive(false);
  EXPECT_FALSE(source->IsPlaying());
}

// OpenAL writes into a file here, at the pace of a real device.
TEST_F(AudioSourceTest, IsHeardFromWhereItStands) {
  const auto recording = folder.Path / "out.wav";
  std::ofstream(folder.Path / "alsoft.conf") << "[general]\ndrivers = wave\nchannels = stereo\nstereo-mode = speakers\n"
                                             << "[wave]\nfile = " << recording.string() << "\n";
  // Has to come before Open, or OpenAL would start without these settings.
  setenv("ALSOFT_CONF", (folder.Path / "alsoft.conf").c_str(), 1);
  AudioDevice::Get().Open();
  auto camera = SceneObject::Create("Camera");
  camera->SetPosition({5, 0, 0});
  camera->SetEulerAngles({0, 90, 0});  // looks to the right
  camera->Add<AudioListener>();
  // Seen from the camera, which looks along x, negative z lies to the right. Ignoring the camera's
  // turn would put the source behind it, with both channels alike.
  source->GetObject().SetPosition({5, 0, -10});
  source->Spatial = true;
  // Halves the real time that the loop below has to wait.
  source->Pitch = 2;
  source->Play();
  while (source->IsPlaying()) {
    std::this_thread::sleep_for(std::chrono::milliseconds(10));
    World::Step(0.01f);
  }
  std::ifstream file(recording, std::ios::binary);
  file.seekg(68);
  double left = 0, right = 0;
  for (std::array<float, 2> frame; file.read(reinterpret_cast<char*>(&frame), sizeof(frame));) {
    left += frame[0] * frame[0];
    right += frame[1] * frame[1];
  }
  EXPECT_GT(right, 10);
  // Energies again: a factor of 4 is twice the amplitude.
  EXPECT_GT(right, 4 * left);
}

}  // namespace
}  // namespace vantor::engine
