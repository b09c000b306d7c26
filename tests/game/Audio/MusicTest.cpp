#include <cstdlib>
#include <thread>

#include "engine/Audio/AudioDevice.h"
#include "engine/Scene/World.h"
#include "game/Audio/Events/AudioEvents.h"
#include "game/Audio/FadeClipOnSceneChange.h"
#include "game/Audio/MusicSystem.h"
#include "game/Core/Game.h"
#include "game/Features/Features.h"

namespace vantor::audio {
namespace {

class MusicTest : public testing::Test {
 protected:
  MusicTest() {
    RegisterFeatures();
    music = World::Instantiate("Audio/Music")->Get<FadingAudioSource>();
    game->AddSystem<MusicSystem>();
    game->StartGame();
  }

  void EnterScene(const std::string& name) {
    for (const auto& behaviour : music->GetObject().GetBehaviours()) behaviour->OnLevelLoaded(name);
  }
  template <class... Data>
  void Raise(core::EventWith<std::type_identity_t<Data>...> event, Data... data) {
    game->EventManager->QueueEvent(event, data...);
    Wait(0);
  }
  void Wait(float seconds) {
    for (float time = 0; time <= seconds; time += 0.05f) {
      World::Step(0.05f);
      game->Update(0.05f);
    }
  }
  std::string GetPlaying() const { return music->CurrentAudioSource->IsPlaying() ? music->CurrentAudioSource->Clip : ""; }

  Ptr<FadingAudioSource> music;
  Ptr<core::Game> game = New<core::Game>();
};

using testing::StartsWith;

TEST_F(MusicTest, FadesOutBeforeTheNextClipFadesIn) {
  EnterScene("GameScene");
  EXPECT_THAT(GetPlaying(), StartsWith("Music/Hq"));
  Wait(3);
  EXPECT_GE(music->CurrentAudioSource->Volume, 1);

  EnterScene("RealTimeScene");
  Raise(MusicEvents::StartActionMusic, false);
  Wait(1);
  EXPECT_THAT(GetPlaying(), StartsWith("Music/Hq"));
  EXPECT_LT(music->CurrentAudioSource->Volume, 0.6f);
  Raise(MusicEvents::StartActionMusic, true);  // during the fade: the last request wins
  Wait(1);
  EXPECT_THAT(GetPlaying(), StartsWith("Music/OperationTense"));
  Wait(200);
  EXPECT_THAT(GetPlaying(), StartsWith("Music/OperationTense"));
}

TEST_F(MusicTest, AJingleIsHeardAtOnceAndToItsEnd) {
  Raise(MusicEvents::StartActionMusic, false);
  Wait(3);
  Raise(MusicEvents::StartWinJingle);
  EXPECT_EQ(GetPlaying(), "Music/Win");
  EXPECT_GE(music->CurrentAudioSource->Volume, 1);
  EnterScene("GameScene");
  Wait(4);
  EXPECT_EQ(GetPlaying(), "Music/Win");
  Wait(8);
  EXPECT_THAT(GetPlaying(), StartsWith("Music/Hq"));
  Wait(200);
  EXPECT_THAT(GetPlaying(), StartsWith("Music/Hq"));
}

TEST_F(MusicTest, AnotherTuneFollowsWhileThePlayerStays) {
  EnterScene("GameScene");
  std::set<std::string> tunes;
  for (int i = 0; i < 3; ++i) {
    Wait(170);
    tunes.insert(GetPlaying());
    Wait(13);
  }
  EXPECT_EQ(tunes.size(), 3u);
}

// Music takes a second to render. OpenAL's null device plays at the pace of a real one.
TEST_F(MusicTest, ATunePlaysUntilTheNextCanBeHeard) {
  setenv("ALSOFT_DRIVERS", "null", 1);
  AudioDevice::Get().Open();
  Wait(0);
  Time::SetScale(0);  // a pause stops play, not the music
  music->FadeSpeed = 10;
  const auto waitFor = [&](auto isOver) {
    for (; !isOver(); World::Step(0.01f)) std::this_thread::sleep_for(std::chrono::milliseconds(10));
  };
  music->Change("Music/Hq3", true, true, false);
  waitFor([&] { return music->CurrentAudioSource->Volume == 1; });
  music->Change("Music/OperationTense1", true, true, false);
  waitFor([&] { return GetPlaying() == "Music/OperationTense1"; });
  EXPECT_FALSE(music->CurrentAudioSource->IsLoading());
}

TEST_F(MusicTest, TheClipThatPlaysAlreadyGoesOn) {
  music->Change("Music/Hq1", true, true, false);
  Wait(3);
  music->Change("Music/Hq2", true, true, false);
  Wait(0.5f);
  music->Change("Music/Hq1", true, true, false);
  Wait(200);
  EXPECT_EQ(GetPlaying(), "Music/Hq1");
  EnterScene("RealTimeScene");  // its music begins with play
  Wait(3);
  EXPECT_EQ(GetPlaying(), "Music/Hq1");

  music->Fade("Music/Lose", std::string("Music/Hq2"));
  Wait(5);
  EXPECT_EQ(GetPlaying(), "Music/Lose");
  Wait(100);
  EXPECT_EQ(GetPlaying(), "Music/Hq2");
}

}  // namespace
}  // namespace vantor::audio
