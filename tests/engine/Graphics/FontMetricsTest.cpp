/*
 * Checks how text is measured, broken into lines and shrunk, and how icons and UTF-8 are read.
 * Widths depend on the font, so the tests take their line widths from measured words instead of
 * fixed numbers. Lines breaks greedily at a given width, while LinesOf and SizeOf work on a whole
 * TextShape with its area and its wrap and shrink settings.
 */
#include <gmock/gmock.h>

#include "engine/Graphics/FontMetrics.h"
#include "engine/Graphics/IconFont.h"
#include "engine/Graphics/Utf8.h"

namespace vantor::engine {
namespace {

using testing::ElementsAre;

const FontMetrics& Metrics() { return FontMetrics::Get(); }

TEST(FontMetrics, WidthGrowsWithSizeAndTakesTheLongestLine) {
  float word = Metrics().Width("Feuerwehr", 20);
  EXPECT_GT(word, 60);
  EXPECT_NEAR(Metrics().Width("Feuerwehr", 40), word * 2, .01f);
  EXPECT_EQ(Metrics().Width("a\nFeuerwehr\nab", 20), word);
  EXPECT_EQ(Metrics().Width("", 20), 0);
  EXPECT_GT(Metrics().Width("Ö", 20), 0);
}

TEST(FontMetrics, LinesEndBetweenWordsAndAtLineBreaks) {
  // The small addition keeps rounding from pushing the last word onto the next line.
  float room = Metrics().Width("ready to go", 20) + .01f;
  EXPECT_THAT(Metrics().Lines("ready to go now", 20, room), ElementsAre("ready to go", "now"));
  EXPECT_THAT(Metrics().Lines("ready to go now", 20), ElementsAre("ready to go now"));
  // The space at a break is dropped, but one at the end of the text is kept.
  EXPECT_THAT(Metrics().Lines("ready\n\nto go ", 20, room), ElementsAre("ready", "", "to go "));
  EXPECT_THAT(Metrics().Lines("ready-to-go-now", 20, room), ElementsAre("ready-to-", "go-now"));
  // Breaking after the hyphen would leave only "le" on the last line, so the break moves back to
  // the space.
  EXPECT_THAT(Metrics().Lines("to go-le", 20, Metrics().Width("to go-l", 20)), ElementsAre("to", "go-le"));
  // A hyphen in front of a number is a minus sign and stays with it.
  EXPECT_THAT(Metrics().Lines("ready at -15", 20, Metrics().Width("ready at -1", 20)), ElementsAre("ready at", "-15"));
  // One-letter words move down with the word that follows them, unless the two do not fit on one
  // line together, as with "w Katowicach" below.
  EXPECT_THAT(Metrics().Lines("ready i w domu", 20, room), ElementsAre("ready", "i w domu"));
  EXPECT_THAT(Metrics().Lines("ready à domu", 20, room), ElementsAre("ready", "à domu"));
  EXPECT_THAT(Metrics().Lines("w Katowicach", 20, Metrics().Width("Katowicach", 20) + .01f), ElementsAre("w", "Katowicach"));
  EXPECT_THAT(Metrics().Lines("", 20, room), ElementsAre(""));
  EXPECT_EQ(Metrics().Height("ready to go now", 20, room), 40);
}

TEST(FontMetrics, WordsLongerThanTheLineAreCut) {
  auto lines = Metrics().Lines("Löschfahrzeugführer", 20, Metrics().Width("Löschf", 20) + .01f);
  ASSERT_GE(lines.size(), 3u);
  EXPECT_EQ(lines[0], "Löschf");
  std::string all;
  for (auto line : lines) all += line;
  EXPECT_EQ(all, "Löschfahrzeugführer");
  // Each line takes at least one letter even when none fits; otherwise the splitting would never
  // end.
  EXPECT_THAT(Metrics().Lines("abc", 20, 1), ElementsAre("a", "b", "c"));
}

TEST(FontMetrics, PaintedLinesFillTheLastOneWithoutCuttingWords) {
  TextShape text{.Size = 20, .Wrap = true};
  const auto lines = [&](std::string content, std::string_view widest) {
    text.Text = std::move(content);
    text.Area.Max.x = Metrics().Width(widest, text.Size) + .01f;
    return FontMetrics::LinesOf(text, text.Size);
  };
  // The area has room for "we are all ready to", which would leave "go" alone, so words are moved
  // down to fill the last line.
  EXPECT_THAT(lines("we are all ready to go", "we are all ready to"), ElementsAre("we are all", "ready to go"));
  EXPECT_THAT(lines("Löschfahrzeugführer an", "Löschfahrzeugführer"), ElementsAre("Löschfahrzeugführer", "an"));
  EXPECT_THAT(lines("\n", "ready"), ElementsAre("", ""));
  EXPECT_THAT(lines("a\n", "ready"), ElementsAre("a", ""));
}

TEST(FontMetrics, ShrinkingTextFitsItsArea) {
  TextShape text{.Area = {{0, 0}, {80, 24}}, .Text = "A rather long label", .Size = 22, .Shrink = true};
  float size = FontMetrics::SizeOf(text);
  EXPECT_LT(size, 22);
  EXPECT_LE(Metrics().Width(text.Text, size), 80);
  text.Text = "Ok";
  EXPECT_EQ(FontMetrics::SizeOf(text), 22);
  text = {.Area = {{0, 0}, {140, 50}}, .Text = "Löschfahrzeugführer", .Size = 22, .Wrap = true, .Shrink = true};
  // With both settings on, a single long word makes the text smaller until it fits on one line.
  EXPECT_THAT(FontMetrics::LinesOf(text, FontMetrics::SizeOf(text)), ElementsAre(text.Text)) << "in place of cutting the word";
}

TEST(IconFont, SignsFillTheirPicturesToTheEdge) {
  for (const char* name : {"currency-usd", "chevron-right", "information-variant"}) {
    const auto picture = IconFont::Get().Font().Paint(IconFont::Get().Find(name), 40, 0);
    int left = 0, right = 0;
    for (int y = 0; y < picture.Height; ++y) {
      // The picture is stored row by row, so these two sums cover its first and last columns. A
      // blank margin on either side would leave its sum at zero.
      left += picture.Coverage[y * picture.Width];
      right += picture.Coverage[(y + 1) * picture.Width - 1];
    }
    EXPECT_TRUE(left > 0 && right > 0) << name;
  }
}

TEST(Utf8, BrokenBytesAreReadOneByOne) {
  // TakeLetter shortens the view it is given, and the loop ends only because it takes at least one
  // byte each time, even from broken input.
  auto letters = [](std::string_view text) {
    std::u32string result;
    while (!text.empty()) result += TakeLetter(text);
    return result;
  };
  EXPECT_EQ(letters("aß€😀"), U"aß€😀");
  EXPECT_EQ(letters("\xc3"), U"\xfffd");
  // A stray follow-up byte and each byte of a cut-off letter become one replacement sign apiece.
  // The same goes for the overlong zero and the surrogate below, although their byte patterns look
  // complete.
  EXPECT_EQ(letters("\x80z\xe2\x82"), U"\xfffdz\xfffd\xfffd");
  EXPECT_EQ(letters("\xc0\x80"), U"\xfffd\xfffd");
  EXPECT_EQ(letters("\xed\xa0\x80"), U"\xfffd\xfffd\xfffd");
}

}  // namespace
}  // namespace vantor::engine
