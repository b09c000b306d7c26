#include "engine/Audio/SoundRecipeReader.h"

#include <algorithm>
#include <charconv>
#include <cmath>
#include <deque>
#include <map>
#include <stdexcept>

#include "engine/Core/Errors.h"

namespace vantor::engine {
namespace {

using Words = std::deque<std::string_view>;

const std::map<std::string_view, Wave> Waves = {{"sine", Wave::Sine},     {"triangle", Wave::Triangle}, {"saw", Wave::Saw},
                                                {"square", Wave::Square}, {"noise", Wave::Noise},       {"crackle", Wave::Crackle}};

// The three resonances of the throat, in Hertz, that make each vowel of a man's voice.
const std::map<std::string_view, std::array<float, 3>> Vowels = {
    {"a", {730, 1090, 2440}}, {"e", {530, 1840, 2480}}, {"i", {270, 2290, 3010}},
    {"o", {570, 840, 2410}},  {"u", {300, 870, 2240}},  {"m", {250, 1000, 2200}},
};

Words Split(std::string_view text, std::string_view separators, bool keepEmpty = false) {
  Words words;
  while (true) {
    const size_t end = text.find_first_of(separators);
    if (end != 0 || keepEmpty) words.push_back(text.substr(0, end));
    if (end == text.npos) break;
    text.remove_prefix(end + 1);
  }
  if (!keepEmpty) std::erase(words, "");
  return words;
}

// A comment starts a word: the sign inside "F#3" does not.
std::string_view WithoutComment(std::string_view line) {
  for (size_t sign = line.find('#'); sign != line.npos; sign = line.find('#', sign + 1))
    if (sign == 0 || line[sign - 1] == ' ' || line[sign - 1] == '\t') return line.substr(0, sign);
  return line;
}

std::string_view Take(Words& words, const char* what) {
  if (words.empty()) throw std::invalid_argument(std::string(what) + " is missing");
  const std::string_view word = words.front();
  words.pop_front();
  return word;
}

float Number(std::string_view word) {
  float value = 0;
  const auto [end, error] = std::from_chars(word.data(), word.data() + word.size(), value);
  if (error != std::errc() || end != word.data() + word.size() || !std::isfinite(value))
    throw std::invalid_argument("\"" + std::string(word) + "\" is not a number");
  return value;
}

float InRange(std::string_view word, float lowest, float highest) {
  const float value = Number(word);
  if (value < lowest || value > highest) throw std::invalid_argument("\"" + std::string(word) + "\" is out of range");
  return value;
}

float Seconds(std::string_view word) { return InRange(word, 0, 600); }
float Decibels(std::string_view word) { return InRange(word, -90, 24); }
float Side(std::string_view word) { return InRange(word, -1, 1); }
float Rate(std::string_view word) { return InRange(word, 0, 1000); }

bool IsNote(std::string_view word) {
  return word.size() >= 2 && word.size() <= 3 && word[0] >= 'A' && word[0] <= 'G' && word.back() >= '0' && word.back() <= '8' &&
         (word.size() == 2 || word[1] == '#' || word[1] == 'b');
}

// "A4", "F#3", "Bb2" or Hertz.
float Frequency(std::string_view word) {
  if (!IsNote(word)) return std::log2(InRange(word, 0.1f, 20000));
  constexpr int stepsAboveC[] = {9, 11, 0, 2, 4, 5, 7};
  const int accidental = word.size() == 2 ? 0 : word[1] == '#' ? 1 : -1;
  const int stepsAboveA4 = (word.back() - '4') * 12 + stepsAboveC[word[0] - 'A'] + accidental - 9;
  return std::log2(440.0f) + stepsAboveA4 / 12.0f;
}

Glide ReadGlide(std::string_view word, float (*read)(std::string_view)) {
  Glide glide;
  for (std::string_view point : Split(word, ">", true)) glide.Points.push_back(read(point));
  return glide;
}

std::array<Glide, 3> ReadVowels(std::string_view word) {
  std::array<Glide, 3> formants;
  for (std::string_view vowel : Split(word, ">", true)) {
    const auto found = Vowels.find(vowel);
    if (found == Vowels.end()) throw std::invalid_argument("\"" + std::string(vowel) + "\" is no vowel");
    for (int i = 0; i < 3; ++i) formants[i].Points.push_back(std::log2(found->second[i]));
  }
  return formants;
}

Wobble ReadWobble(Words& words) {
  const float rate = Rate(Take(words, "the rate"));
  return {rate, Number(Take(words, "the depth"))};
}

void ReadPitch(SoundLayer& layer, std::string_view word) {
  layer.IsTransposed = word.back() == 'x';
  layer.Pitch = ReadGlide(
      word, layer.IsTransposed
                ? +[](std::string_view interval) { return std::log2(InRange(interval.substr(0, interval.find('x')), 0.01f, 100)); }
                : Frequency);
}

void ReadStart(SoundLayer& layer, Words& words) {
  const float time = Seconds(Take(words, "the time"));
  for (SoundNote& note : layer.Notes) note.At += time;
}

void ReadRepeats(SoundLayer& layer, Words& words) {
  const int count = InRange(Take(words, "the number of repeats"), 1, 1000);
  const float interval = Seconds(Take(words, "the interval of the repeats"));
  for (int i = 1; i < count; ++i) layer.Notes.push_back({layer.Notes[0].At + i * interval, 0, {}});
}

const std::map<std::string_view, void (*)(SoundLayer&, Words&)> LayerWords = {
    {"at", ReadStart},
    {"for", [](SoundLayer& layer, Words& words) { layer.Length = Seconds(Take(words, "the length")); }},
    {"repeat", ReadRepeats},
    {"attack", [](SoundLayer& layer, Words& words) { layer.Attack = Seconds(Take(words, "the time")); }},
    {"decay", [](SoundLayer& layer, Words& words) { layer.Decay = Seconds(Take(words, "the time")); }},
    {"release", [](SoundLayer& layer, Words& words) { layer.Release = Seconds(Take(words, "the time")); }},
    {"level", [](SoundLayer& layer, Words& words) { layer.Level = ReadGlide(Take(words, "the level"), Decibels); }},
    {"pan", [](SoundLayer& layer, Words& words) { layer.Pan = ReadGlide(Take(words, "the side"), Side); }},
    {"lowpass", [](SoundLayer& layer, Words& words) { layer.Lowpass = ReadGlide(Take(words, "the frequency"), Frequency); }},
    {"highpass", [](SoundLayer& layer, Words& words) { layer.Highpass = ReadGlide(Take(words, "the frequency"), Frequency); }},
    {"bandpass", [](SoundLayer& layer, Words& words) { layer.Bandpass = ReadGlide(Take(words, "the frequency"), Frequency); }},
    {"resonance", [](SoundLayer& layer, Words& words) { layer.Resonance = InRange(Take(words, "the resonance"), 0.1f, 100); }},
    {"vowel", [](SoundLayer& layer, Words& words) { layer.Formants = ReadVowels(Take(words, "the vowel")); }},
    {"vibrato", [](SoundLayer& layer, Words& words) { layer.Vibrato = ReadWobble(words); }},
    {"tremolo", [](SoundLayer& layer, Words& words) { layer.Tremolo = ReadWobble(words); }},
    {"flutter", [](SoundLayer& layer, Words& words) { layer.Flutter = ReadWobble(words); }},
};

class Reader {
 public:
  explicit Reader(const InstrumentFinder& findInstrument) : findInstrument(findInstrument) {}

  void ReadLine(std::string_view line) {
    line = WithoutComment(line);
    const size_t bar = line.find('|');
    if (Words words = Split(line.substr(0, bar), " \t\r"); !words.empty()) {
      const auto setting = settings.find(words[0]);
      if (setting == settings.end()) {
        ReadLayer(words);
      } else {
        words.pop_front();
        (this->*setting->second)(words);
      }
      if (!words.empty()) throw std::invalid_argument("unknown word \"" + std::string(words[0]) + "\"");
    }
    if (bar != line.npos) ReadBars(line.substr(bar + 1));
  }

  SoundRecipe Finish() {
    if (lines.empty()) throw std::invalid_argument("nothing sounds");
    float songLength = 0;
    if (song.empty()) song = {part};
    for (const Line& line : lines) PlaceInSong(line, songLength);
    if (recipe.Length == 0)
      recipe.Length = recipe.IsLooping && songLength > 0 ? songLength : recipe.GetLength(1) + GetTail();
    else if (!recipe.IsLooping)
      EndNotesInTime();
    if (coolsDownWhilePlaying) recipe.CoolDown = recipe.Length;
    return std::move(recipe);
  }

 private:
  struct Line {
    SoundLayer Layer;
    std::string_view Part;
    int Bars = 0;
  };

  void ReadLayer(Words& words) {
    Line line{{}, part};
    SoundLayer& layer = line.Layer;
    layer.Notes.emplace_back();
    const std::string source(Take(words, "the sound"));
    if (const auto wave = Waves.find(source); wave != Waves.end()) {
      layer.Source = wave->second;
    } else if ((layer.Instrument = findInstrument(source))) {
      layer.Source = Wave::Instrument;
      layer.Attack = 0;
    } else {
      throw std::invalid_argument("there is no wave, instrument or setting \"" + source + "\"");
    }
    if (!words.empty() && !LayerWords.contains(words[0])) ReadPitch(layer, Take(words, "the pitch"));
    while (!words.empty()) {
      const auto word = LayerWords.find(words[0]);
      if (word == LayerWords.end()) return;
      words.pop_front();
      word->second(layer, words);
    }
    lines.push_back(std::move(line));
  }

  // Each bar is shared evenly by its signs: "C4" a note, "C4+E4" a chord, "x" a stroke, "-" holds on, "." is silent; "%" repeats a bar.
  void ReadBars(std::string_view text) {
    if (lines.empty()) throw std::invalid_argument("bars need an instrument before them");
    Line& line = lines.back();
    std::vector<SoundNote>& notes = line.Layer.Notes;
    if (line.Bars == 0) notes.clear();
    for (std::string_view bar : Split(text, "|", true)) {
      const Words signs = Split(bar, " \t\r");
      if (signs.empty()) continue;
      const float start = line.Bars++ * GetBarLength(), step = GetBarLength() / signs.size();
      if (signs[0] == "%") {
        const std::vector<SoundNote> before = notes;
        for (SoundNote note : before)
          if (note.At >= start - GetBarLength() - 0.001f) notes.push_back({note.At + GetBarLength(), note.Hold, note.Pitch});
        continue;
      }
      for (size_t i = 0; i < signs.size(); ++i) ReadSign(notes, signs[i], start + i * step, step);
    }
  }

  static void ReadSign(std::vector<SoundNote>& notes, std::string_view sign, float at, float step) {
    if (sign == ".") return;
    if (sign == "-") {
      const float last = notes.empty() ? 0 : notes.back().At;
      for (SoundNote& note : notes)
        if (note.At == last) note.Hold += step;
    } else if (sign == "x") {
      notes.push_back({at, step, {}});
    } else {
      for (std::string_view pitch : Split(sign, "+", true)) notes.push_back({at, step, Frequency(pitch)});
    }
  }

  // What stands before the first part plays once, from the start.
  void PlaceInSong(const Line& line, float& songLength) {
    SoundLayer layer = line.Layer;
    if (!line.Part.empty()) layer.Notes.clear();
    float start = 0;
    for (std::string_view name : song) {
      if (name == line.Part && !name.empty())
        for (SoundNote note : line.Layer.Notes) layer.Notes.push_back({start + note.At, note.Hold, note.Pitch});
      start += CountBars(name) * GetBarLength();
    }
    songLength = start;
    if (!layer.Notes.empty()) recipe.Layers.push_back(std::move(layer));
  }

  int CountBars(std::string_view part) const {
    int bars = 0;
    for (const Line& line : lines)
      if (line.Part == part) bars = std::max(bars, line.Bars);
    return bars;
  }

  void EndNotesInTime() {
    for (SoundLayer& layer : recipe.Layers)
      for (SoundNote& note : layer.Notes)
        if (note.Hold == 0 && layer.FillsNote()) note.Hold = std::max(0.001f, recipe.Length - note.At - layer.Release);
  }

  // Until the repetitions are 40 dB down.
  float GetTail() const {
    const float echo = recipe.Echo.Time > 0 ? recipe.Echo.Time * std::ceil(40 / std::max(1.0f, -recipe.Echo.Level)) : 0;
    return std::max(echo, recipe.Room.Time);
  }

  float GetBarLength() const { return beats * 60 / tempo; }

  void ReadTempo(Words& words) { tempo = InRange(Take(words, "the tempo"), 20, 400); }
  void ReadBeats(Words& words) { beats = InRange(Take(words, "the number of beats"), 1, 16); }
  void ReadLength(Words& words) { recipe.Length = Seconds(Take(words, "the length")); }
  void ReadLoudness(Words& words) { recipe.Loudness = Decibels(Take(words, "the loudness")); }
  void ReadLoop(Words&) { recipe.IsLooping = true; }
  void ReadStereo(Words&) { recipe.IsStereo = true; }
  void ReadEcho(Words& words) { recipe.Echo = ReadRepetition(words); }
  void ReadRoom(Words& words) { recipe.Room = ReadRepetition(words); }
  void ReadCoolDown(Words& words) {
    if ((coolsDownWhilePlaying = words.empty())) return;
    recipe.CoolDown = Seconds(Take(words, "the time"));
  }
  void ReadVary(Words& words) { recipe.PitchRange = InRange(Take(words, "the range"), 0, 0.5f); }
  void ReadPart(Words& words) { part = Take(words, "the part's name"); }
  void ReadSong(Words& words) {
    for (; !words.empty(); words.pop_front()) {
      if (CountBars(words[0]) == 0) throw std::invalid_argument("there is no part \"" + std::string(words[0]) + "\" with bars above");
      song.push_back(words[0]);
    }
  }

  static SoundRecipe::Repetition ReadRepetition(Words& words) {
    const float time = Seconds(Take(words, "the time"));
    return {time, InRange(Take(words, "the level"), -90, -1)};
  }

  inline static const std::map<std::string_view, void (Reader::*)(Words&)> settings = {
      {"tempo", &Reader::ReadTempo},       {"beats", &Reader::ReadBeats}, {"length", &Reader::ReadLength},
      {"loudness", &Reader::ReadLoudness}, {"loop", &Reader::ReadLoop},   {"stereo", &Reader::ReadStereo},
      {"echo", &Reader::ReadEcho},         {"room", &Reader::ReadRoom},   {"cooldown", &Reader::ReadCoolDown},
      {"vary", &Reader::ReadVary},         {"part", &Reader::ReadPart},   {"song", &Reader::ReadSong},
  };

  const InstrumentFinder& findInstrument;
  SoundRecipe recipe;
  std::vector<Line> lines;
  std::vector<std::string_view> song;
  std::string_view part;
  float tempo = 120, beats = 4;
  bool coolsDownWhilePlaying = false;
};

}  // namespace

SoundRecipe ReadSoundRecipe(std::string_view text, const std::string& file, const InstrumentFinder& findInstrument) {
  Reader reader(findInstrument);
  int number = 0;
  try {
    for (std::string_view line : Split(text, "\n", true)) {
      ++number;
      reader.ReadLine(line);
    }
    return reader.Finish();
  } catch (const std::invalid_argument& error) {
    throw FormatError(file + ":" + std::to_string(number) + ": " + error.what());
  }
}

}  // namespace vantor::engine
