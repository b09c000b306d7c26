#pragma once
#include "engine/Audio/AudioChannelType.h"
#include "engine/Core/Core.h"

namespace vantor::options {

// Which bars are shown over the objects of an operation; Few leaves out the progress of long work.
ENUM(StatusBarStyle, None, Few, All)

// The player's settings on this device.
class OptionsStorage {
 public:
  // Volumes are decibels: 1 is the loudest, -30 and less is silence.
  static float GetAudioVolume(AudioChannelType channel);
  static void SetAudioVolume(AudioChannelType channel, float volume);
  static inline Event<AudioChannelType, float> AudioVolumeChanged;

  static std::string GetHandedness();  // "left" or "right"
  static void SetHandedness(const std::string& direction);
  static bool IsLeftHanded() { return GetHandedness() == "left"; }
  static bool IsRightHanded() { return GetHandedness() == "right"; }

  // The suffix of siren sound names: "_US" for the American ones, empty for the German ones.
  static std::string GetSirenSounds();
  static void SetSirenSounds(const std::string& sound);

  static StatusBarStyle GetStatusBarStyle();
  static void SetStatusBarStyle(StatusBarStyle style);
  static bool IsStatusBarStyleAll() { return GetStatusBarStyle() == StatusBarStyle::All; }
  static bool IsStatusBarStyleFew() { return GetStatusBarStyle() == StatusBarStyle::Few; }
  static bool IsStatusBarStyleNone() { return GetStatusBarStyle() == StatusBarStyle::None; }
  static inline Event<StatusBarStyle> StatusBarStyleChanged;

  static void Save();
};

}  // namespace vantor::options
