/*
 * Pins down how text patterns and number forms are filled, through tables of inputs and exact
 * results. Format replaces numbered placeholders, each with an optional width and form, and
 * FormatValue applies one form to one value. Malformed patterns must throw instead of giving
 * partial text.
 */
#include <gtest/gtest.h>

#include <limits>

#include "engine/Core/TextFormat.h"
#include "engine/Core/TextValue.h"

namespace vantor::engine {

TEST(TextFormatTest, FillsPlaceholders) {
  EXPECT_EQ(Format("{0} of {1}, again {0}", 3, "ten"), "3 of ten, again 3");
  EXPECT_EQ(Format("{0:00}h {1:00}m {2:00}s", 1, 2, 125), "01h 02m 125s");
  EXPECT_EQ(Format("[{0:000.000}] {1}", 12.3456f, "Ready"), "[012.346] Ready");
  // Doubled braces become single ones, and braces that arrive with an argument are left as they
  // are, not filled a second time.
  EXPECT_EQ(Format("{{{{T={0}}}}}{1}", int64_t{1700000000123}, "{0}"), "{{T=1700000000123}}{0}");
  // A positive width pads on the left, a negative one on the right. Width counts letters, not
  // bytes: "ä" takes two bytes but still gets two spaces.
  EXPECT_EQ(Format("|{0,4}|{0,-4}|{1, 5:F1}|{2,3}|", 12, 2.25, "ä"), "|  12|12  |  2.3|  ä|");
  EXPECT_EQ(Format("{0} {1} {2} {3}", true, false, "", std::string("x")), "True False  x");
  EXPECT_EQ(Format("Nothing to fill"), "Nothing to fill");
}

TEST(TextFormatTest, WritesNumbersInTheirForm) {
  // Halves round away from zero, so 2.5 gives 3 and -0.25 gives -0.3. A binary value a hair below
  // a half counts as the half: 57.499999999999993 gives 58. A result that rounds to zero loses its
  // sign, and the smallest int64 is listed because its positive counterpart does not fit the type.
  const struct {
    FormatArgument Number;
    const char* Form;
    const char* Text;
  } cases[] = {
      {7, "00", "07"},
      {-7, "000", "-007"},
      {1234, "00", "1234"},
      {7, "D2", "07"},
      {7, "0.0", "7.0"},
      {0.25, "0.0", "0.3"},
      {-0.25, "0.0", "-0.3"},
      {-0.04, "0.0", "0.0"},
      {59.7f, "0.", "60"},
      {99.996, "0.00", "100.00"},
      {3.14159f, "00.00", "03.14"},
      {0.5, "#.##", ".5"},
      {1.005, "F2", "1.01"},
      {2.5, "F0", "3"},
      {57.499999999999993, "F0", "58"},
      {0.45f, "F1", "0.5"},
      {1234567, "N0", "1,234,567"},
      {-999.5, "N0", "-1,000"},
      {1234.5, "#,##0.##", "1,234.5"},
      {123, "N", "123.00"},
      {16777216.f, "0", "16777216"},
      {1e20, "F0", "100000000000000000000"},
      {1e-9, "0.00", "0.00"},
      {0.1f, "", "0.1"},
      {0.1 + 0.2, "", "0.3"},
      {1e7f, "", "1E+07"},
      {1234567.f, "", "1234567"},
      {std::numeric_limits<int64_t>::min(), "0", "-9223372036854775808"},
      {std::numeric_limits<double>::quiet_NaN(), "0.0", "NaN"},
      {"text", "F1", "text"},
  };
  for (const auto& [number, form, text] : cases) EXPECT_EQ(FormatValue(number, form), text) << form;
}

TEST(TextFormatTest, SplitsNamesIntoWords) {
  for (const auto& [name, words] : {std::pair("XMLFileName", "XML File Name"), {"area51", "area 51"}, {"Credits", "Credits"}, {"", ""}})
    EXPECT_EQ(SplitByCapitalLetters(name), words);
  EXPECT_EQ(FirstLetterToUpper("ab"), "Ab");
}

TEST(TextFormatTest, RefusesWhatCannotBeFilled) {
  // The only argument is 1.5, so index 1 does not exist and D2, which takes whole numbers, does
  // not apply. The huge widths, precisions and indexes must be refused, not overflow or pad
  // without end.
  for (const char* pattern : {"{1}", "{-1}", "{", "}", "a } b", "{}", "{Missing.Key}", "{0", "{0:Q}", "{0:D2}", "{0:0.0.0}", "{0,x}",
                              "{0,999999999}", "{0:F999999999}", "{99999999999}"})
    EXPECT_THROW(Format(pattern, 1.5), FormatError) << pattern;
}

}  // namespace vantor::engine
