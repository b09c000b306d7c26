/*
 * Offers small text helpers and, on top of them, ReadText, which parses text into a field as its
 * ValueType describes. Each kind has its own separator: commas between list elements, spaces
 * between vector components and bars between enumeration names. ReadText can therefore call itself
 * for each piece of a list, and a list of vectors works without brackets. Text that doesn't fit
 * throws a FormatError quoting the text and the type's name.
 */
#include "engine/Core/TextValue.h"

#include <charconv>

namespace vantor::engine {

std::string_view Trim(std::string_view text) {
  const auto first = text.find_first_not_of(" \t\r\n");
  if (first == text.npos) return {};
  return text.substr(first, text.find_last_not_of(" \t\r\n") - first + 1);
}

std::vector<std::string> Split(std::string_view text, char separator) {
  std::vector<std::string> pieces;
  // The condition includes text.size(), so that a separator at the end is followed by an empty
  // piece: "a,b," gives "a", "b" and "". Empty text gives one empty piece.
  for (size_t start = 0; start <= text.size();) {
    const auto end = std::min(text.find(separator, start), text.size());
    pieces.emplace_back(Trim(text.substr(start, end - start)));
    start = end + 1;
  }
  return pieces;
}

std::string ReplaceAll(std::string text, std::string_view from, std::string_view to) {
  // The search goes on behind the inserted text, so replacing "a" by "aa" ends instead of finding
  // its own output.
  for (auto at = text.find(from); at != text.npos; at = text.find(from, at + to.size())) text.replace(at, from.size(), to);
  return text;
}

static std::string MapLetters(std::string text, int (*map)(int)) {
  // The cast to unsigned char is needed because the C functions are undefined for negative values,
  // which bytes above 127 have where char is signed.
  for (char& letter : text) letter = static_cast<char>(map(static_cast<unsigned char>(letter)));
  return text;
}

std::string ToLower(std::string_view text) { return MapLetters(std::string(text), tolower); }
std::string ToUpper(std::string_view text) { return MapLetters(std::string(text), toupper); }
std::string FirstLetterToUpper(std::string text) {
  if (!text.empty()) text[0] = ToUpper(text.substr(0, 1))[0];
  return text;
}

// Writes "HTTPServer2" as "HTTP Server 2": a capital starts a word after anything but a capital,
// or when a small letter follows it, and a digit is parted from the letter before it.
std::string SplitByCapitalLetters(std::string_view name) {
  // The bounds check also covers i - 1 at the first letter, where the index wraps to a huge
  // number.
  const auto isCapital = [&](size_t i) { return i < name.size() && name[i] >= 'A' && name[i] <= 'Z'; };
  const auto isSmall = [&](size_t i) { return i < name.size() && name[i] >= 'a' && name[i] <= 'z'; };
  std::string words;
  for (size_t i = 0; i < name.size(); ++i) {
    const bool beginsWord = isCapital(i) && (!isCapital(i - 1) || isSmall(i + 1));
    const bool endsWord = !isCapital(i) && !isSmall(i) && (isCapital(i - 1) || isSmall(i - 1));
    if (i > 0 && (beginsWord || endsWord)) words += ' ';
    words += name[i];
  }
  return words;
}

bool ContainsIgnoringCase(std::string_view text, std::string_view part) { return ToLower(text).find(ToLower(part)) != std::string::npos; }

[[noreturn]] static void Fail(std::string_view text, const ValueType& type) {
  throw FormatError("\"" + std::string(text) + "\" is no " + type.Name);
}

template <class T>
static T ReadNumber(std::string_view text, const ValueType& type) {
  const auto number = ParseNumber<T>(text);
  if (!number) Fail(Trim(text), type);
  return *number;
}

// Ignores case and surrounding spaces. Unlike the JSON reader, it refuses empty text.
static bool ReadBool(std::string_view text, const ValueType& type) {
  const auto word = ToLower(Trim(text));
  const bool isTrue = word == "true" || word == "1";
  if (!isTrue && word != "false" && word != "0") Fail(text, type);
  return isTrue;
}

static void ReadVector(std::string_view text, const ValueType& type, void* field) {
  const auto count = static_cast<size_t>(type.Vector->Count);
  auto* floats = static_cast<float*>(field);
  // Vectors of three or more floats may also be given as hex pairs, each scaled from 0..255 to
  // 0..1: "#FF8000" is 1, about 0.502 and 0.
  if (text.starts_with('#') && !type.Vector->IsInteger && count >= 3) {
    if (text.size() != 7 && text.size() != 9) Fail(text, type);
    // Six digits leave the fourth component at 1; eight digits overwrite it below.
    if (count == 4) floats[3] = 1;
    // Half the length, rounded down, is the number of pairs, 3 or 4. A vector of three ignores the
    // fourth pair.
    for (size_t i = 0; i < std::min(count, text.size() / 2); ++i) {
      int part = 0;
      auto [end, error] = std::from_chars(&text[1 + i * 2], &text[1 + i * 2] + 2, part, 16);
      if (error != std::errc() || end != &text[1 + i * 2] + 2) Fail(text, type);
      floats[i] = static_cast<float>(part) / 255;
    }
    return;
  }
  std::vector<std::string> parts;
  for (const auto& part : Split(text, ' '))
    if (!part.empty()) parts.push_back(part);
  if (parts.size() != count) Fail(text, type);
  VisitComponents(type, field, [&]<class T>(int i, T& component) { component = ReadNumber<T>(parts[i], type); });
}

// Combines flags: if A is 1, "A | 4" gives 5. Each piece may be a name or a number.
static int ReadEnum(std::string_view text, const ValueType& type) {
  int number = 0;
  for (const auto& name : Split(text, '|')) {
    const auto* entry = type.Enumeration->Find(std::string_view(name));
    number |= entry ? entry->Number : ReadNumber<int>(name, type);
  }
  return number;
}

void ReadText(std::string_view text, const ValueType& type, void* field) {
  switch (type.Kind) {
    case ValueKind::Bool:
      *static_cast<bool*>(field) = ReadBool(text, type);
      break;
    case ValueKind::Int:
    case ValueKind::Long:
    case ValueKind::Float:
    case ValueKind::Double:
      VisitNumber(type, field, [&]<class T>(T& number) { number = ReadNumber<T>(text, type); });
      break;
    case ValueKind::Text:
      *static_cast<std::string*>(field) = text;
      break;
    case ValueKind::Any:
      *static_cast<Value*>(field) = std::string(text);
      break;
    case ValueKind::Enum:
      *static_cast<int*>(field) = ReadEnum(text, type);
      break;
    case ValueKind::Vector:
      ReadVector(text, type, field);
      break;
    case ValueKind::Optional:
      ReadText(text, type.Element(), type.Add(field, nullptr));
      break;
    case ValueKind::List:
      type.Clear(field);
      // Split would return one empty piece for empty text, which would then be read as an element;
      // the check makes it an empty list instead.
      if (!Trim(text).empty())
        for (const auto& piece : Split(text, ',')) ReadText(piece, type.Element(), type.Add(field, nullptr));
      break;
    default:
      // The remaining kinds, such as maps and records, have no text form.
      Fail(text, type);
  }
}

}  // namespace vantor::engine
