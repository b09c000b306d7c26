#include "engine/Audio/SoundLayerReader.h"

#include <cmath>
#include <map>
#include <stdexcept>

namespace vantor::engine {
namespace {

const std::map<std::string_view, Wave> Waves = {{"sine", Wave::Sine},     {"triangle", Wave::Triangle}, {"saw", Wave::Saw},
                                                {"square", Wave::Square}, {"noise", Wave::Noise},       {"crackle", Wave::Crackle}};

// The three formants, in hertz, of each vowel of a male voice.
const std::map<std::string_view, std::array<float, 3>> Vowels = {
    {"a", {730, 1090, 2440}}, {"e", {530, 1840, 2480}}, {"i", {270, 2290, 3010}},
    {"o", {570, 840, 2410}},  {"u", {300, 870, 2240}},  {"m", {250, 1000, 2200}},
};

std::array<Glide, 3> ReadVowels(std::string_view word) {
  std::array<Glide, 3> formants;
  for (std::string_view vowel : SplitAt('>', word)) {
    const auto found = Vowels.find(vowel);
    if (found == Vowels.end()) throw std::invalid_argument("\"" + std::string(vowel) + "\" is no vowel");
    for (int i = 0; i < 3; ++i) formants[i].Points.push_back(std::log2(found->second[i]));
  }
  return formants;
}

void ReadPitch(SoundLayer& layer, std::string_view word) {
  layer.IsTransposed = word.back() == 'x';
  layer.Pitch = ReadGlide(
      word, layer.IsTransposed
                ? +[](std::string_view interval) { return std::log2(InRange(interval.substr(0, interval.find('x')), 0.01f, 100)); }
                : Frequency);
}

void ReadStart(SoundLayer& layer, SoundWords& words) {
  const float time = Duration(TakeWord(words));
  for (SoundNote& note : layer.Notes) note.At += time;
}

void ReadRepeats(SoundLayer& layer, SoundWords& words) {
  const int count = InRange(TakeWord(words), 1, 1000);
  const float interval = Duration(TakeWord(words));
  for (int i = 1; i < count; ++i) layer.Notes.push_back({layer.Notes[0].At + i * interval, 0, {}});
}

float Side(std::string_view word) { return InRange(word, -1, 1); }
float Resonance(std::string_view word) { return InRange(word, 0.1f, 100); }

template <auto Field, auto Read>
void Set(SoundLayer& layer, SoundWords& words) {
  layer.*Field = Read(TakeWord(words));
}
template <auto Field, auto ReadPoint>
void SetGlide(SoundLayer& layer, SoundWords& words) {
  layer.*Field = ReadGlide(TakeWord(words), ReadPoint);
}
template <auto Field>
void SetWobble(SoundLayer& layer, SoundWords& words) {
  const float rate = InRange(TakeWord(words), 0, 1000);
  layer.*Field = {rate, InRange(TakeWord(words), 0, 2400)};
}

const std::map<std::string_view, void (*)(SoundLayer&, SoundWords&)> LayerWords = {
    {"at", ReadStart},
    {"for", Set<&SoundLayer::Length, Duration>},
    {"repeat", ReadRepeats},
    {"attack", Set<&SoundLayer::Attack, Duration>},
    {"decay", Set<&SoundLayer::Decay, Duration>},
    {"release", Set<&SoundLayer::Release, Duration>},
    {"level", SetGlide<&SoundLayer::Level, Decibels>},
    {"pan", SetGlide<&SoundLayer::Pan, Side>},
    {"lowpass", SetGlide<&SoundLayer::Lowpass, Frequency>},
    {"highpass", SetGlide<&SoundLayer::Highpass, Frequency>},
    {"bandpass", SetGlide<&SoundLayer::Bandpass, Frequency>},
    {"resonance", Set<&SoundLayer::Resonance, Resonance>},
    {"vowel", Set<&SoundLayer::Formants, ReadVowels>},
    {"vibrato", SetWobble<&SoundLayer::Vibrato>},
    {"tremolo", SetWobble<&SoundLayer::Tremolo>},
    {"flutter", SetWobble<&SoundLayer::Flutter>},
};

}  // namespace

SoundLayer ReadSoundLayer(SoundWords& words, const InstrumentFinder& findInstrument) {
  SoundLayer layer;
  layer.Notes.emplace_back();
  const std::string source(TakeWord(words));
  if (const auto wave = Waves.find(source); wave != Waves.end()) {
    layer.Source = wave->second;
  } else if ((layer.Instrument = findInstrument(source))) {
    layer.Attack = 0;
  } else {
    throw std::invalid_argument("there is no wave, instrument or setting \"" + source + "\"");
  }
  if (!words.empty() && !LayerWords.contains(words[0])) ReadPitch(layer, TakeWord(words));
  while (!words.empty()) {
    const std::string_view word = TakeWord(words);
    const auto reader = LayerWords.find(word);
    if (reader == LayerWords.end()) throw std::invalid_argument("unknown word \"" + std::string(word) + "\"");
    reader->second(layer, words);
  }
  return layer;
}

}  // namespace vantor::engine
