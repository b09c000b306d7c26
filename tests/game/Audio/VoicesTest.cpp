/*
 * Checks that a unit speaks with one voice in all its lines, by playing two kinds of line on fifty
 * units and comparing the clips chosen.
 */
#include "engine/Audio/AudioDevice.h"
#include "engine/Scene/World.h"
#include "game/Audio/AudioUtils.h"
#include "game/Audio/Register.h"
#include "game/Audio/VoiceOwner.h"

namespace vantor::audio {
namespace {

struct Firefighter : Behaviour, VoiceOwner {};

TEST(Voices, AUnitKeepsItsSpeaker) {
  AudioDevice::Register();
  Register();
  const auto say = [](const Ptr<SceneObject>& unit, const std::string& line) {
    const auto sound = AudioUtils::OnPlay3DSound(unit, line);
    // Copied, because the sound object is destroyed before the name is returned.
    const std::string clip = sound->GetObject().Get<AudioSource>()->Clip;
    EXPECT_TRUE(sound->IsPlaying() && sound->IsCoolDownRunning());
    sound->GetObject().DestroyNow();
    return clip;
  };
  std::set<std::string> voices;
  for (int i = 0; i < 50; ++i) {
    const auto unit = SceneObject::Create("Unit");
    unit->Add<Firefighter>();
    const std::string ready = say(unit, "SelectionPersonalMan"), onIt = say(unit, "CommandButtonPersonalMan");
    // The last character of a clip names the speaker, so both lines must end alike.
    EXPECT_EQ(ready, "Voices/ManReady" + onIt.substr(onIt.size() - 1));
    EXPECT_EQ(say(unit, "SelectionPersonalMan"), ready);
    voices.insert(ready);
  }
  // The voice is fixed per unit but has to differ between units.
  EXPECT_EQ(voices.size(), 3u);
}

}  // namespace
}  // namespace vantor::audio
