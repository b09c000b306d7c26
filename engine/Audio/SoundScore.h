#pragma once
#include "engine/Audio/SoundWords.h"

namespace vantor::engine {

// The timing of a recipe's lines: notes written in bars, and parts that a song arranges in order.
class SoundScore {
 public:
  float Tempo = 120, Beats = 4;

  void BeginPart(std::string_view name) { part = name; }
  void AddLine(SoundLayer layer) { lines.push_back({std::move(layer), part}); }
  void ReadBars(std::string_view text);  // for the last line
  void ReadSong(SoundWords& words);

  std::vector<SoundLayer> Play() const;
  float GetLength() const;  // of the song, in seconds

 private:
  struct Line {
    SoundLayer Layer;
    std::string_view Part;
    int Bars = 0;
    SoundWords LastBar = {};
  };

  float GetBarLength() const { return Beats * 60 / Tempo; }
  float GetPartLength(std::string_view name) const;

  std::vector<Line> lines;
  std::vector<std::string_view> song;  // empty if there is only one part
  std::string_view part;
};

}  // namespace vantor::engine
