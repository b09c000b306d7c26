#include "game/Features/RealTimeOperations/Session/SceneSounds.h"

#include "engine/Audio/AudioDevice.h"
#include "engine/Scene/Time.h"
#include "game/Audio/AudioUtils.h"
#include "game/Features/RealTimeOperations/Session/GameSession.h"

namespace vantor::realtimeoperations {

SceneSounds& SceneSounds::Current() { return *GameSession::Instance().SceneSounds; }

void SceneSounds::Update() {
  Moaning = 0;
  if (Time::GetScale() == 0) return;
  const int fires = std::exchange(VisibleFires, 0);
  if (fires == 0) return StopFireSound();

  static const std::array<std::string, 3> sounds = {"TOVIK_AMBIENT_FIRE_01", "TOVIK_AMBIENT_FIRE_02", "TOVIK_AMBIENT_FIRE_03"};
  const std::string& sound = sounds[fires <= 3 ? 0 : fires <= 8 ? 1 : 2];
  if (sound != fireSoundName) StopFireSound();
  fireSoundName = sound;
  if (fireSound) return;
  for (const auto& name : sounds) AudioDevice::Get().Prepare("RTO/" + name);  // a growing fire must not fall silent
  fireSound = AudioUtils::OnPlaySound(sound);
}

void SceneSounds::StopFireSound() { AudioUtils::FadeAndDestroy(std::exchange(fireSound, nullptr)); }

}  // namespace vantor::realtimeoperations
