/*
 * Fills patterns with values. Format copies the literal text and passes each placeholder to Fill,
 * which picks the argument, has FormatValue write it and pads the result to the width. FormatValue
 * chooses a WriteValue by the argument's type. With a form, a number first becomes a string of
 * decimal digits, and Write then rounds, pads and groups those characters, so no further binary
 * rounding creeps in. Forms, indexes and widths that can't be read throw a FormatError.
 */
#include "engine/Core/TextFormat.h"

#include <algorithm>
#include <charconv>
#include <cmath>

#include "engine/Core/Errors.h"
#include "engine/Core/NumberStyle.h"
#include "engine/Core/TextValue.h"

namespace vantor::engine {

namespace {

// Decimals beyond MaxDecimals are rounded off; those between MinDecimals and MaxDecimals appear
// only up to the last one that isn't zero.
struct NumberForm {
  size_t MinDigits = 1;  // before the point
  size_t MinDecimals = 0;
  size_t MaxDecimals = 0;
  bool HasThousands = false;
};

// Parses the whole text as an integer of reasonable size.
std::optional<int> ReadNumber(std::string_view text) {
  const auto number = ParseNumber<int>(text);
  // The limit keeps a pattern from asking for enormous widths or digit counts.
  return number && *number >= -999 && *number <= 999 ? number : std::nullopt;
}

// "D2", "F1", "N0"
std::optional<NumberForm> ReadLetterForm(char letter, std::string_view count, bool isWhole) {
  // Without a count, D writes at least one digit, and F and N write two decimals.
  const auto digits = count.empty() ? (letter == 'D' ? 1 : 2) : ReadNumber(count);
  if (!digits || *digits < 0 || (letter == 'D' && !isWhole)) return std::nullopt;
  const size_t number = *digits;
  if (letter == 'D') return NumberForm{.MinDigits = number};
  return NumberForm{.MinDecimals = number, .MaxDecimals = number, .HasThousands = letter == 'N'};
}

// "00.0#", "#,##0"
std::optional<NumberForm> ReadDigitForm(std::string_view form) {
  // For "00.0#", digits is "00" and decimals is "0#", which gives two digits at least and one to
  // two decimals. A second point ends up in decimals and is refused there.
  const auto point = std::min(form.find('.'), form.size());
  const auto digits = form.substr(0, point), decimals = form.substr(std::min(point + 1, form.size()));
  if (digits.find_first_not_of("0#,") != digits.npos || decimals.find_first_not_of("0#") != decimals.npos) return std::nullopt;
  const auto firstZero = digits.begin() + std::min(digits.find('0'), digits.size());
  return NumberForm{
      .MinDigits = static_cast<size_t>(digits.end() - firstZero - std::count(firstZero, digits.end(), ',')),
      .MinDecimals = decimals.rfind('0') + 1,
      .MaxDecimals = decimals.size(),
      .HasThousands = digits.find(',') != digits.npos,
  };
}

NumberForm ReadForm(std::string_view form, bool isWhole) {
  // The form must not be empty here; callers handle that case first. Clearing the bit turns "f1"
  // into F, and no digit or # becomes one of the three letters.
  const char letter = form.front() & ~0x20;  // in upper case
  const bool hasLetter = letter == 'D' || letter == 'F' || letter == 'N';
  const auto read = hasLetter ? ReadLetterForm(letter, form.substr(1), isWhole) : ReadDigitForm(form);
  if (!read) throw FormatError("'" + std::string(form) + "' is not a form for this number.");
  return *read;
}

template <class Number, class... Precision>
std::string ToChars(Number number, Precision... precision) {
  // Leaves room for the longest fixed notation of a double: 1e308 alone has 309 digits.
  char text[400];
  return std::string(text, std::to_chars(text, std::end(text), number, precision...).ptr);
}

// The number's digits without floating-point noise: 0.1 + 0.2 is 0.3, and 57.499999999999993 is 57.5.
std::string ToDigits(int64_t number) { return ToChars(number); }
// The shortest digits that identify the float. Going through double would turn 0.1f into
// 0.100000001490116.
std::string ToDigits(float number) { return ToChars(number, std::chars_format::fixed); }
std::string ToDigits(double number) {
  // One digit before the point and 14 after it make 15 significant digits, which drops the noise.
  // Reading that back yields a double whose shortest notation is the short one. If it can't be
  // read back, the number itself is used.
  const auto rounded = ToChars(number, std::chars_format::scientific, 14);
  return ToChars(ParseNumber<double>(rounded).value_or(number), std::chars_format::fixed);
}

// Rounds to count decimals, half away from zero.
void Round(std::string& digits, std::string& decimals, size_t count) {
  if (decimals.size() <= count) return;
  // Only the first dropped digit decides. For 9.96 and one decimal, the 6 carries into the 9 of
  // the decimals, then into the 9 before the point, and the 1 inserted at the end makes it 10.0.
  bool carry = decimals[count] >= '5';
  decimals.resize(count);
  for (auto* part : {&decimals, &digits})
    for (auto digit = part->rbegin(); carry && digit != part->rend(); ++digit) {
      carry = *digit == '9';
      *digit = carry ? '0' : *digit + 1;
    }
  if (carry) digits.insert(0, "1");
}

std::string Write(std::string digits, const NumberForm& form) {
  const bool isNegative = digits.front() == '-';
  if (isNegative) digits.erase(0, 1);
  std::string decimals;
  if (const auto point = digits.find('.'); point != digits.npos) {
    decimals = digits.substr(point + 1);
    digits.resize(point);
  }
  Round(digits, decimals, form.MaxDecimals);

  // Zeros are stripped on both sides first, then put back as far as the form demands. A number
  // that is all zeros leaves both strings empty.
  digits.erase(0, digits.find_first_not_of('0'));
  decimals.erase(decimals.find_last_not_of('0') + 1);
  // Tested after rounding, so that -0.04 with one decimal is written as 0.0 and not as -0.0.
  const bool isZero = digits.empty() && decimals.empty();
  digits.insert(0, std::max(form.MinDigits, digits.size()) - digits.size(), '0');
  decimals.resize(std::max(form.MinDecimals, decimals.size()), '0');
  const auto style = form.HasThousands ? NumberStyle::Current : NumberStyle();
  if (form.HasThousands)
    for (int place = static_cast<int>(digits.size()) - 3; place > 0; place -= 3) digits.insert(place, style.Thousands);
  return (isNegative && !isZero ? "-" : "") + digits + (decimals.empty() ? "" : std::string(style.Point) + decimals);
}

std::string WriteValue(std::string_view text, std::string_view) { return std::string(text); }
std::string WriteValue(bool value, std::string_view) { return value ? "True" : "False"; }
std::string WriteValue(int64_t number, std::string_view form) {
  return form.empty() ? ToDigits(number) : Write(ToDigits(number), ReadForm(form, true));
}
template <std::floating_point Number>
std::string WriteValue(Number number, std::string_view form) {
  // These have no digits for Write to work on, so they are handled first, whatever the form.
  if (std::isnan(number)) return "NaN";
  if (std::isinf(number)) return number < 0 ? "-Infinity" : "Infinity";
  if (!form.empty()) return Write(ToDigits(number), ReadForm(form, false));
  // Without a form, 7 or 15 significant digits hide the noise, and very large or small numbers get
  // an exponent, such as 1E+20.
  auto text = ToChars(number, std::chars_format::general, std::same_as<Number, float> ? 7 : 15);
  std::replace(text.begin(), text.end(), 'e', 'E');
  return text;
}

// placeholder is the text between the braces: "0", "0,5", "0:F1", "0,-5:F1".
std::string Fill(std::string_view placeholder, std::span<const FormatArgument> arguments) {
  const auto colon = std::min(placeholder.find(':'), placeholder.size());
  // A comma after the colon belongs to the form, as in "0:#,##0". Then comma equals colon, and the
  // width is 0.
  const auto comma = std::min(placeholder.find(','), colon);
  const auto index = ReadNumber(placeholder.substr(0, comma));
  auto widthText = placeholder.substr(comma, colon - comma);
  widthText.remove_prefix(std::min(widthText.find_first_not_of(", "), widthText.size()));
  const auto width = comma == colon ? 0 : ReadNumber(widthText);
  if (!index || !width) throw FormatError("{" + std::string(placeholder) + "} is not a placeholder.");
  if (*index < 0 || *index >= std::ssize(arguments)) throw FormatError("There is no value for {" + std::string(placeholder) + "}.");

  const auto form = placeholder.substr(std::min(colon + 1, placeholder.size()));
  auto text = FormatValue(arguments[*index], form);
  // Counts characters, not bytes: the continuation bytes of UTF-8 are left out, so an accented
  // letter takes one place of the width.
  const auto letters = std::count_if(text.begin(), text.end(), [](char c) { return (c & 0xc0) != 0x80; });
  const size_t padding = std::max<std::ptrdiff_t>(std::abs(*width) - letters, 0);
  // A positive width pads in front, a negative one behind. Text wider than the width is never cut.
  return text.insert(*width > 0 ? 0 : text.size(), padding, ' ');
}

}  // namespace

std::string FormatValue(const FormatArgument& value, std::string_view form) {
  return std::visit([&](auto content) { return WriteValue(content, form); }, value.GetData());
}

std::string Format(std::string_view pattern, std::span<const FormatArgument> arguments) {
  std::string result;
  while (!pattern.empty()) {
    const auto brace = std::min(pattern.find_first_of("{}"), pattern.size());
    result += pattern.substr(0, brace);
    pattern.remove_prefix(brace);
    if (pattern.empty()) break;

    // Doubled braces must be tested before placeholders: "{{{0}}}" with the value 5 yields a
    // literal brace, the value and another literal brace, {5}.
    if (pattern.substr(1, 1) == pattern.substr(0, 1)) {
      result += pattern.front();
      pattern.remove_prefix(2);
      continue;
    }
    const auto end = pattern.find('}');
    // At 0, a closing brace has no opening one; at npos, an opening brace is never closed.
    if (end == 0 || end == pattern.npos) throw FormatError("A brace stands alone in '" + std::string(pattern) + "'.");
    result += Fill(pattern.substr(1, end - 1), arguments);
    pattern.remove_prefix(end + 1);
  }
  return result;
}

}  // namespace vantor::engine
