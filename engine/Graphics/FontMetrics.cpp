/*
 * Measures texts, breaks them into lines, and finds a size or a shortened text that fits an area.
 * Lines does the breaking in one pass, and the static functions call it repeatedly with trial
 * widths, sizes or texts. Its results are views into the caller's string, which must outlive them
 * unchanged.
 */
#include "engine/Graphics/FontMetrics.h"

#include <algorithm>
#include <bit>

#include "engine/Graphics/Utf8.h"

namespace vantor::engine {

FontMetrics::FontMetrics() : font("/usr/share/fonts/truetype/quicksand/Quicksand-Bold.ttf") {}

const FontMetrics& FontMetrics::Get() {
  static const FontMetrics metrics;
  return metrics;
}

float FontMetrics::Width(std::string_view text, float size) const {
  float longest = 0;
  float width = 0;
  while (!text.empty()) {
    char32_t letter = TakeLetter(text);
    width = letter == '\n' ? 0 : width + font.Advance(letter);
    longest = std::max(longest, width);
  }
  return longest * size;
}

// An empty text still counts as one line, because Lines adds the last line even if it is empty.
float FontMetrics::Height(std::string_view text, float size, float wrapWidth) const { return Lines(text, size, wrapWidth).size() * size; }

static bool IsLetter(char32_t letter) {
  // Setting this bit turns an ASCII capital into its small letter, so one range covers both.
  const char32_t lower = letter | 0x20;
  return (lower >= 'a' && lower <= 'z') || (letter >= 0xC0 && letter < 0x2000);
}

static bool IsSingleLetter(std::string_view word) {
  if (word.empty()) return false;
  const char32_t letter = TakeLetter(word);
  return word.empty() && IsLetter(letter);
}

// Such as the "le" of the French "termine-le".
static bool BeginsWithShortWord(std::string_view text) {
  constexpr int longest = 3;
  // The fourth round lets a word of exactly three letters meet its end: "abc" passes, "abcd" does
  // not. A hyphen counts like a letter here, and an empty text counts as a short word.
  for (int letters = 0; letters <= longest; ++letters) {
    if (text.empty()) return true;
    if (const char32_t letter = TakeLetter(text); !IsLetter(letter) && letter != '-') return true;
  }
  return false;
}

std::vector<std::string_view> FontMetrics::Lines(std::string_view text, float size, float wrapWidth) const {
  std::vector<std::string_view> lines;
  // Widths are summed for a line height of 1, so the room is scaled down once instead of each
  // advance up. A wrap width of 0 means no limit.
  const float room = wrapWidth > 0 ? wrapWidth / size : std::numeric_limits<float>::infinity();
  const char* start = text.data();  // of the line
  const char* wordEnd = start;      // of the last word that fits
  const char* nextWord = start;     // begins the next line if this one ends there
  const char* word = start;         // the current one
  float width = 0;
  // Moving all three marks to the next line's start also records that this line has no place to
  // break yet, which the tests for wordEnd == start rely on.
  auto end = [&](const char* lineEnd, const char* next) {
    lines.emplace_back(start, lineEnd - start);
    start = wordEnd = nextWord = next;
  };
  while (!text.empty()) {
    const char* here = text.data();
    char32_t letter = TakeLetter(text);
    if (letter == '\n') {
      end(here, word = text.data());
      width = 0;
      continue;
    }
    width += font.Advance(letter);
    // A hyphen is no place to break if only a short ending follows, provided that the line can
    // break earlier.
    const bool keepsRest = wordEnd != start && BeginsWithShortWord(text);
    // Unlike a space, a hyphen stays visible at the line's end, so it must itself fit. One that
    // begins a line or follows a space joins no words.
    const bool joinsWords = letter == '-' && width <= room && here != start && here[-1] != ' ' && !keepsRest;
    // Skipping this break moves the single letter to the next line, together with the word after
    // it.
    const bool keepsNext = letter == ' ' && wordEnd != start && IsSingleLetter({word, size_t(here - word)});  // "a", or the Polish "w"
    if (letter == ' ') word = text.data();
    if ((letter == ' ' && !keepsNext) || joinsWords) {
      wordEnd = joinsWords ? text.data() : here;
      nextWord = text.data();
    }
    // A space may hang over the edge, as it is left out of the line when the break falls there.
    // The last test gives each line at least one letter, without which a very narrow area would
    // never advance.
    if (letter == ' ' || width <= room || here == start) continue;
    // A word longer than the line is cut where the line ends.
    bool cut = wordEnd == start;
    end(cut ? here : wordEnd, cut ? here : nextWord);
    // The letters already read past the break belong to the new line and are measured again. With
    // room for 4 letters of width 1, "aa bb" overflows at the last b, ends the line "aa" and goes
    // on with "bb" at width 2.
    width = Width({start, size_t(text.data() - start)}, 1);
  }
  end(text.data(), text.data());
  return lines;
}

// A break at a space or a line break leaves that character out between two views. Views that touch
// were therefore split inside a word, unless the first ends with a hyphen.
bool FontMetrics::CutsAWord(const std::vector<std::string_view>& lines) {
  const auto isCut = [](std::string_view line, std::string_view next) { return line.end() == next.begin() && !line.ends_with('-'); };
  return std::ranges::adjacent_find(lines, isCut) != lines.end();
}

std::vector<std::string_view> FontMetrics::LinesOf(const TextShape& text, float size) {
  constexpr size_t Longest = 4;
  constexpr float Step = .95f;
  const FontMetrics& metrics = Get();
  if (!text.Wrap) return metrics.Lines(text.Text, size);
  float wrapWidth = text.Area.Size().x;
  auto lines = metrics.Lines(text.Text, size, wrapWidth);
  // While the last line fills less than half the width, the text is wrapped 5% narrower, such as
  // 200, 190, 180.5, which pushes words down into it. A try that adds a line or cuts a word is
  // dropped and the previous lines stand.
  while (wrapWidth > size && lines.size() > 1 && lines.size() <= Longest && metrics.Width(lines.back(), size) < wrapWidth / 2) {
    wrapWidth *= Step;
    auto narrower = metrics.Lines(text.Text, size, wrapWidth);
    if (narrower.size() > lines.size() || CutsAWord(narrower)) break;
    lines = std::move(narrower);
  }
  return lines;
}

float FontMetrics::SizeOf(const TextShape& text) {
  constexpr float Step = .94f, Smallest = .4f, SmallestReadable = 11;
  if (!text.Shrink) return text.Size;
  const FontMetrics& metrics = Get();
  glm::vec2 room = text.Area.Size();
  float size = text.Size;
  // A size of 40 may shrink to 16 and one of 22 to 11, while one of 10 stays as it is, since the
  // limit never exceeds the text's own size.
  const float smallest = std::min(size, std::max(size * Smallest, SmallestReadable));
  auto fits = [&] {
    const auto lines = metrics.Lines(text.Text, size, text.Wrap ? room.x : 0);
    return lines.size() * size <= room.y && (text.Wrap ? !CutsAWord(lines) : metrics.Width(text.Text, size) <= room.x);
  };
  while (size > smallest && !fits()) size = std::max(size * Step, smallest);
  return size;
}

void FontMetrics::Fit(TextShape& text) {
  constexpr float Overhang = 4;  // nobody notices it
  // The size has to be found before Shrink is cleared, as SizeOf returns the size unchanged
  // without it.
  text.Size = SizeOf(text);
  text.Shrink = false;
  const glm::vec2 room = text.Area.Size();
  const auto fits = [&] {
    const size_t lines = Get().Lines(text.Text, text.Size, text.Wrap ? room.x : 0).size();
    // A single line passes even if it is higher than the area, since cutting letters off would not
    // make it lower.
    return (lines == 1 || lines * text.Size <= room.y + Overhang) && (text.Wrap || Get().Width(text.Text, text.Size) <= room.x + Overhang);
  };
  if (room.x <= 0 || fits()) return;
  const std::string whole = std::move(text.Text);
  const auto cut = [&](size_t end) {
    while (end > 0 && end < whole.size() && (whole[end] & 0xC0) == 0x80) --end;  // not in the middle of a letter
    text.Text = whole.substr(0, end) + "…";
  };
  size_t length = 0;
  // Finds the length by halving steps, from the largest power of two within the size. For 13 bytes
  // of which 10 fit, it tries 8, 12, 10 and 11 and keeps 10.
  for (size_t step = std::bit_floor(whole.size()); step > 0; step /= 2) {
    cut(length + step);
    if (length + step < whole.size() && fits()) length += step;
  }
  // The last try may have been one that did not fit, so the text is built again from the length
  // that was kept.
  cut(length);
}

}  // namespace vantor::engine
