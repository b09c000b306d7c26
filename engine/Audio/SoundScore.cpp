/*
 * Places the signs of a recipe's bars in time and arranges the named parts into a song. Bars are
 * added to the latest line, and their notes get start times in seconds counted from the start of
 * that line's part. Play then copies the notes to the places where the song has the part. Parts
 * need their bars before a song can name them.
 */
#include "engine/Audio/SoundScore.h"

#include <algorithm>
#include <stdexcept>

namespace vantor::engine {

// "C4" is a note, "C4+E4" a chord, "x" a hit, "-" a tie and "." a rest.
static void ReadSign(std::vector<SoundNote>& notes, std::string_view sign, float at, float step) {
  if (sign == ".") return;
  // A tie lengthens the notes that share the latest start, so a whole chord is held. The list
  // spans the line's earlier bars, so a tie may also open a bar.
  if (sign == "-") {
    const float last = notes.empty() ? 0 : notes.back().At;
    for (SoundNote& note : notes)
      if (note.At == last) note.Hold += step;
  } else if (sign == "x") {
    notes.push_back({at, step, {}});
  } else {
    for (std::string_view pitch : SplitAt('+', sign)) notes.push_back({at, step, Frequency(pitch)});
  }
}

void SoundScore::ReadBars(std::string_view text) {
  if (lines.empty()) throw std::invalid_argument("bars need an instrument before them");
  Line& line = lines.back();
  std::vector<SoundNote>& notes = line.Layer.Notes;
  // The first bars replace the notes that the layer came with.
  if (line.Bars == 0) notes.clear();
  for (std::string_view bar : SplitAt('|', text)) {
    SoundWords signs = SplitWords(bar);
    // Empty pieces, as after a closing bar sign, take no time.
    if (signs.empty()) continue;
    if (signs[0] == "%") signs = line.LastBar;  // repeats the last bar
    if (signs.empty()) throw std::invalid_argument("there is no bar to repeat");
    // At tempo 120 with 4 beats a bar lasts 2 s. Four signs get 0.5 s each, so the third sign of
    // the second bar starts at 3 s.
    const float start = line.Bars++ * GetBarLength(), step = GetBarLength() / signs.size();
    for (size_t i = 0; i < signs.size(); ++i) ReadSign(notes, signs[i], start + i * step, step);
    line.LastBar = std::move(signs);
  }
}

void SoundScore::ReadSong(SoundWords& words) {
  for (; !words.empty(); words.pop_front()) {
    // A length of 0 means that the part is unknown or has no bars yet.
    if (GetPartLength(words[0]) == 0) throw std::invalid_argument("there is no part \"" + std::string(words[0]) + "\" with bars above");
    song.push_back(words[0]);
  }
}

std::vector<SoundLayer> SoundScore::Play() const {
  std::vector<SoundLayer> layers;
  for (const Line& line : lines) {
    layers.push_back(line.Layer);
    if (song.empty() || line.Part.empty()) continue;  // lines before the first part play once
    layers.back().Notes.clear();
    float start = 0;
    for (std::string_view name : song) {
      if (name == line.Part)
        for (const SoundNote& note : line.Layer.Notes) layers.back().Notes.push_back({start + note.At, note.Hold, note.Pitch});
      // Time also passes during other parts, which keeps the lines together. If A lasts 4 s and B
      // 2 s, the song "A B A" plays A's note at 1 s again at 7 s.
      start += GetPartLength(name);
    }
  }
  return layers;
}

float SoundScore::GetLength() const {
  // Without a song, the part begun last counts.
  if (song.empty()) return GetPartLength(part);
  float length = 0;
  for (std::string_view name : song) length += GetPartLength(name);
  return length;
}

float SoundScore::GetPartLength(std::string_view name) const {
  int bars = 0;
  // The line with the most bars decides; shorter ones are silent for the rest.
  for (const Line& line : lines)
    if (line.Part == name) bars = std::max(bars, line.Bars);
  return bars * GetBarLength();
}

}  // namespace vantor::engine
