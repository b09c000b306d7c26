#include "game/Features/Options/Data/OptionsStorage.h"

#include "engine/Storage/Device.h"
#include "engine/Storage/Preferences.h"
#include "game/Core/PerGame.h"

namespace vantor::options {

static const std::string handednessKey = "Settings.Handedness", sirenSoundsKey = "Settings.SirenSounds", statusBarKey = "Settings.BarMode";
static const std::map<StatusBarStyle, std::string> statusBarNames = {
    {StatusBarStyle::None, "none"}, {StatusBarStyle::Few, "few"}, {StatusBarStyle::All, "all"}};

static std::string GetVolumeKey(AudioChannelType channel) { return "Volume." + ToName(channel); }

float OptionsStorage::GetAudioVolume(AudioChannelType channel) { return Preferences::Get(GetVolumeKey(channel), 1.0f); }

void OptionsStorage::SetAudioVolume(AudioChannelType channel, float volume) {
  Preferences::Set(GetVolumeKey(channel), volume);
  AudioVolumeChanged(channel, volume);
}

std::string OptionsStorage::GetHandedness() { return Preferences::Get(handednessKey, "right"); }
void OptionsStorage::SetHandedness(const std::string& direction) { Preferences::Set(handednessKey, direction); }

std::string OptionsStorage::GetSirenSounds() {
  // The first default is stored, so it survives a change of the device's language.
  if (!Preferences::Has(sirenSoundsKey)) SetSirenSounds(Device::Current().Language == SystemLanguage::German ? "" : "_US");
  return Preferences::Get(sirenSoundsKey, "");
}
void OptionsStorage::SetSirenSounds(const std::string& sound) { Preferences::Set(sirenSoundsKey, sound); }

static PerGame<std::optional<StatusBarStyle>> cachedStatusBarStyle;  // cached, because every bar reads it every frame

static StatusBarStyle ReadStatusBarStyle() {
  const std::string stored = Preferences::Get(statusBarKey, "");
  for (const auto& [style, name] : statusBarNames)
    if (name == stored) return style;
  return StatusBarStyle::All;
}

StatusBarStyle OptionsStorage::GetStatusBarStyle() {
  if (!cachedStatusBarStyle) cachedStatusBarStyle.emplace(ReadStatusBarStyle());
  return *cachedStatusBarStyle;
}

void OptionsStorage::SetStatusBarStyle(StatusBarStyle style) {
  cachedStatusBarStyle.emplace(style);
  Preferences::Set(statusBarKey, statusBarNames.at(style));
  StatusBarStyleChanged(style);
}

void OptionsStorage::Save() { Preferences::Save(); }

}  // namespace vantor::options
