#pragma once
#include <array>
#include <memory>
#include <optional>
#include <string>
#include <vector>

namespace vantor::engine {

struct SoundRecipe;

// A value that moves through its points, evenly spread over the length of a note.
struct Glide {
  std::vector<float> Points;

  float At(float part) const;
  bool IsSet() const { return !Points.empty(); }
};

Glide operator+(const Glide& a, const Glide& b);

enum class Wave { Sine, Triangle, Saw, Square, Noise, Crackle };

// Pitches and filter frequencies are kept as log2 of hertz, so that glides and intervals sound even.
struct SoundNote {
  float At = 0;
  float Hold = 0;              // seconds; 0 holds it as long as the whole sound
  std::optional<float> Pitch;  // if unset, taken from the layer or from the note that plays the instrument
};

struct Wobble {
  float Rate = 0, Depth = 0;
};

// One line of a recipe: a sound source, its shape and its timing. Times are in seconds, levels in decibels.
struct SoundLayer {
  Wave Source = Wave::Sine;
  std::shared_ptr<const SoundRecipe> Instrument;
  Glide Pitch;
  bool IsTransposed = true;  // the pitch is an interval above the played note
  std::vector<SoundNote> Notes;
  float Length = 0, Attack = 0.004f, Decay = 0, Release = 0.012f;
  Glide Level, Pan;
  Glide Lowpass, Highpass, Bandpass;
  std::array<Glide, 3> Formants;
  float Resonance = 0.7f;
  Wobble Vibrato, Tremolo, Flutter;

  bool FillsNote() const { return Length == 0 && Decay == 0; }
  float GetLength(float hold) const;
};

// A parsed sound file: the instructions for synthesising a sound.
struct SoundRecipe {
  struct Repetition {
    float Time = 0, Level = -1;
  };

  std::vector<SoundLayer> Layers;
  float Length = 0;  // seconds, exact without rendering
  float Loudness = -20;
  bool IsLooping = false, IsStereo = false;
  Repetition Echo, Room;

  // Playback settings:
  float CoolDown = 0;    // seconds before it may be started again while still playing
  float PitchRange = 0;  // 0.1 varies the pitch at random by up to a tenth

  float GetLength(float hold) const;  // when used as an instrument for one note
};

}  // namespace vantor::engine
