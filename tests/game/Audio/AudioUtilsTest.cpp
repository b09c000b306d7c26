#include <fstream>

#include "engine/Audio/AudioDevice.h"
#include "engine/Scene/World.h"
#include "engine/Storage/Resources.h"
#include "game/Audio/AudioMixerBehavior.h"
#include "game/Audio/AudioUtils.h"
#include "game/Features/Options/Data/OptionsStorage.h"
#include "tests/Support/TemporaryFolder.h"

namespace vantor::audio {
namespace {

class AudioUtilsTest : public testing::Test {
 protected:
  AudioUtilsTest() {
    AudioDevice::Register();
    WriteSound("SFX/plain", "length 1\nsine 440");
    WriteSound("SFX/shy", "length 1\ncooldown 0.5\nsine 440");
    WriteSound("SFX/alone", "length 1\ncooldown\nsine 440");
    WriteSound("Squad/hose", "length 1\nloop\nnoise");
    WriteSound("SFX/hose", "length 9\nnoise");
    Resources::SetRoot(folder.Path);
    camera->Tag = "MainCamera";
  }

  void WriteSound(const std::string& name, const std::string& text) {
    const auto path = folder.Path / "sounds" / (name + ".sound");
    std::filesystem::create_directories(path.parent_path());
    std::ofstream(path) << text;
  }
  static void Wait(float seconds) {
    for (int i = 0; i < seconds * 32; ++i) World::Step(1 / 32.0f);
  }

  TemporaryFolder folder;
  Ptr<SceneObject> camera = SceneObject::Create("Camera");
};

TEST_F(AudioUtilsTest, ASoundGoesWhenItHasEndedAndSaysSo) {
  struct Fighter : Object {
    int Rounds = 0;
    void FightOn() { ++Rounds; }
  };
  auto fighter = New<Fighter>();
  Ref<AudioSourceObject> sound = AudioUtils::OnPlaySound("plain");
  ASSERT_TRUE(sound);
  EXPECT_EQ(sound->GetName(), "plain");
  sound->ObjectDestroyAction.Add(fighter.Get(), &Fighter::FightOn);
  Wait(0.9f);
  EXPECT_TRUE(sound->IsPlaying());
  Wait(0.2f);
  EXPECT_FALSE(sound);
  EXPECT_EQ(fighter->Rounds, 1);
}

TEST_F(AudioUtilsTest, ASoundThatCoolsDownIsRefused) {
  const auto plain = AudioUtils::OnPlaySound("plain"), again = AudioUtils::OnPlaySound("plain");
  EXPECT_TRUE(plain && again);
  EXPECT_TRUE(AudioUtils::OnPlaySound("shy"));
  EXPECT_FALSE(AudioUtils::OnPlaySound("shy"));
  EXPECT_TRUE(AudioUtils::OnPlaySound("alone"));
  Wait(0.6f);
  EXPECT_TRUE(AudioUtils::OnPlaySound("shy"));
  EXPECT_FALSE(AudioUtils::OnPlaySound("alone"));
  Wait(0.6f);
  EXPECT_TRUE(AudioUtils::OnPlaySound("alone"));
}

TEST_F(AudioUtilsTest, ALoopPlaysUntilItIsFadedOut) {
  const auto firefighter = SceneObject::Create("Firefighter");
  Ref<AudioSourceObject> hose = AudioUtils::OnPlay3DSound(firefighter, "hose");
  Wait(5);
  ASSERT_TRUE(hose);
  AudioUtils::FadeAndDestroy(hose);
  ASSERT_TRUE(hose);
  World::Step(0.01f);
  EXPECT_LT(hose->GetObject().Get<AudioSource>()->Volume, 1);
  Wait(0.5f);
  EXPECT_FALSE(hose);
  AudioUtils::FadeAndDestroy(hose);
}

TEST_F(AudioUtilsTest, WithoutACameraOrASoundNothingPlays) {
  EXPECT_FALSE(AudioUtils::OnPlaySound("nothing"));
  camera->SetActive(false);
  EXPECT_FALSE(AudioUtils::OnPlaySound("plain"));
  EXPECT_FALSE(AudioUtils::OnPlay3DSound(camera, "plain"));
}

TEST_F(AudioUtilsTest, ChannelsFollowTheOptionsAndCanBeMuted) {
  using options::OptionsStorage;
  const auto getVolume = [](AudioChannelType channel) { return AudioDevice::Get().GetVolume(channel); };
  OptionsStorage::SetAudioVolume(AudioChannelType::Music, -12);
  camera->Add<AudioMixerBehavior>();
  EXPECT_EQ(getVolume(AudioChannelType::Music), -12);
  EXPECT_EQ(getVolume(AudioChannelType::Sound), 1);

  std::optional<Mute> one{AudioChannelType::Music}, another{AudioChannelType::Music};
  one.reset();
  EXPECT_EQ(getVolume(AudioChannelType::Music), -80);
  EXPECT_EQ(getVolume(AudioChannelType::Sound), 1);
  another.reset();
  EXPECT_EQ(getVolume(AudioChannelType::Music), -12);

  OptionsStorage::SetAudioVolume(AudioChannelType::Sound, -29);
  EXPECT_EQ(getVolume(AudioChannelType::Sound), -29);
  OptionsStorage::SetAudioVolume(AudioChannelType::Sound, -29.5f);
  EXPECT_EQ(getVolume(AudioChannelType::Sound), -80);
}

}  // namespace
}  // namespace vantor::audio
