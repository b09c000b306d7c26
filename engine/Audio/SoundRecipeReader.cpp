/*
 * Turns the text of a sound recipe into a SoundRecipe, one line at a time. What stands before the
 * first bar sign is a setting or a new instrument line; what follows it goes to the score as notes
 * for the latest instrument. Settings are stored as they are met, but the layers, the final length
 * and a cooldown that follows the length wait for the last line, because later lines can still
 * change them. The parsers report bad input as std::invalid_argument, and the outermost function
 * adds the file and line.
 */
#include "engine/Audio/SoundRecipeReader.h"

#include <cmath>
#include <map>
#include <stdexcept>

#include "engine/Audio/SoundScore.h"
#include "engine/Core/Errors.h"

namespace vantor::engine {
namespace {

// A comment must start a word, so the # in "F#3" is not one.
std::string_view WithoutComment(std::string_view line) {
  // "F#3 # low" keeps "F#3 ": the first sign follows a letter, the second a space.
  for (size_t sign = line.find('#'); sign != line.npos; sign = line.find('#', sign + 1))
    if (sign == 0 || line[sign - 1] == ' ' || line[sign - 1] == '\t') return line.substr(0, sign);
  return line;
}

class Reader {
 public:
  explicit Reader(const InstrumentFinder& findInstrument) : findInstrument(findInstrument) {}

  // A line that begins with a bar sign has no words before it and just continues the instrument
  // above.
  void ReadLine(std::string_view line) {
    line = WithoutComment(line);
    const size_t bar = line.find('|');
    if (SoundWords words = SplitWords(line.substr(0, bar)); !words.empty()) {
      const auto setting = settings.find(words[0]);
      if (setting == settings.end()) {
        score.AddLine(ReadSoundLayer(words, findInstrument));
      } else {
        words.pop_front();
        (this->*setting->second)(words);
      }
      // Parsers take their words from the front, so a word left over, as in "tempo 120 fast",
      // belongs to nothing.
      if (!words.empty()) throw std::invalid_argument("unknown word \"" + std::string(words[0]) + "\"");
    }
    if (bar != line.npos) score.ReadBars(line.substr(bar + 1));
  }

  SoundRecipe Finish() {
    recipe.Layers = score.Play();
    if (recipe.Layers.empty()) throw std::invalid_argument("nothing sounds");
    // A length of 0 counts as not given. A loop with bars then lasts exactly as long as they do,
    // while other sounds get extra time for the echo and room to die away.
    if (recipe.Length == 0)
      recipe.Length = recipe.IsLooping && score.GetLength() > 0 ? score.GetLength() : recipe.GetLength(1) + GetTail();
    else if (!recipe.IsLooping)
      EndNotesInTime();
    // Must come after the length is settled.
    if (coolsDownWhilePlaying) recipe.CoolDown = recipe.Length;
    return std::move(recipe);
  }

 private:
  void EndNotesInTime() {
    // With a length of 2 s, a note at 0.5 s with a release of 0.3 s is held for 1.2 s. The lower
    // limit keeps late notes from a hold of zero or less.
    for (SoundLayer& layer : recipe.Layers)
      for (SoundNote& note : layer.Notes)
        if (note.Hold == 0 && layer.FillsNote()) note.Hold = std::max(0.001f, recipe.Length - note.At - layer.Release);
  }

  // Until the repetitions are 40 dB down.
  float GetTail() const { return std::max(recipe.Echo.Time * std::ceil(40 / -recipe.Echo.Level), recipe.Room.Time); }

  // Bars are timed with the tempo and beats in force when they are read, so both settings belong
  // above the first bar.
  void ReadTempo(SoundWords& words) { score.Tempo = InRange(TakeWord(words), 20, 400); }
  void ReadBeats(SoundWords& words) { score.Beats = InRange(TakeWord(words), 1, 16); }
  void ReadPart(SoundWords& words) { score.BeginPart(TakeWord(words)); }
  void ReadSong(SoundWords& words) { score.ReadSong(words); }
  void ReadLength(SoundWords& words) { recipe.Length = Duration(TakeWord(words)); }
  void ReadLoudness(SoundWords& words) { recipe.Loudness = Decibels(TakeWord(words)); }
  void ReadLoop(SoundWords&) { recipe.IsLooping = true; }
  void ReadStereo(SoundWords&) { recipe.IsStereo = true; }
  void ReadEcho(SoundWords& words) { ReadRepetition(words, recipe.Echo); }
  void ReadRoom(SoundWords& words) { ReadRepetition(words, recipe.Room); }
  void ReadVary(SoundWords& words) { recipe.PitchRange = InRange(TakeWord(words), 0, 0.5f); }
  void ReadCoolDown(SoundWords& words) {
    // Without a value the cooldown equals the length, which a later line may still set, so Finish
    // fills it in.
    coolsDownWhilePlaying = words.empty();
    if (!coolsDownWhilePlaying) recipe.CoolDown = Duration(TakeWord(words));
  }

  static void ReadRepetition(SoundWords& words, SoundRecipe::Repetition& repetition) {
    repetition.Time = Duration(TakeWord(words));
    // The level stays below 0 because GetTail divides by it. An echo of 0.3 s at -6 dB needs
    // ceil(40 / 6) = 7 repetitions, which makes a tail of 2.1 s.
    repetition.Level = InRange(TakeWord(words), -90, -1);
  }

  // A line whose first word is listed here is never tried as an instrument.
  inline static const std::map<std::string_view, void (Reader::*)(SoundWords&)> settings = {
      {"tempo", &Reader::ReadTempo},       {"beats", &Reader::ReadBeats}, {"length", &Reader::ReadLength},
      {"loudness", &Reader::ReadLoudness}, {"loop", &Reader::ReadLoop},   {"stereo", &Reader::ReadStereo},
      {"echo", &Reader::ReadEcho},         {"room", &Reader::ReadRoom},   {"cooldown", &Reader::ReadCoolDown},
      {"vary", &Reader::ReadVary},         {"part", &Reader::ReadPart},   {"song", &Reader::ReadSong},
  };

  const InstrumentFinder& findInstrument;
  SoundScore score;
  SoundRecipe recipe;
  bool coolsDownWhilePlaying = false;
};

}  // namespace

SoundRecipe ReadSoundRecipe(std::string_view text, const std::string& file, const InstrumentFinder& findInstrument) {
  // The score keeps part names as views into the text, so the reader must not outlive it.
  Reader reader(findInstrument);
  int number = 0;
  try {
    for (std::string_view line : SplitAt('\n', text)) {
      ++number;
      reader.ReadLine(line);
    }
    // An error found only at the end carries the number of the last line.
    return reader.Finish();
  } catch (const std::invalid_argument& error) {
    throw FormatError(file + ":" + std::to_string(number) + ": " + error.what());
  }
}

}  // namespace vantor::engine
