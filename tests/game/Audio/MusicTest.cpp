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
  void Raise(MusicEvents event, Value data = {}) {
    game->EventManager->QueueEvent(event, data);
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
}

}  // namespace
}  // namespace vantor::audio
