#pragma once
#include <string>
#include <string_view>
#include <unordered_map>
#include <vector>

namespace vantor::core {

// Parses comma-separated values. A quoted cell may contain commas, line breaks and doubled quotes. "\n" is a line break in any cell.
std::vector<std::vector<std::string>> ReadCsv(std::string_view text);

// Parses lines such as "HELLO = Hi", skipping comments that begin with "//".
std::unordered_map<std::string, std::string> ReadKeyValues(std::string_view text);

// Texts by language and key. Each file's first record names the languages of its columns. "KEY|OTHER" gives two keys the same text.
class TextTable {
 public:
  using Texts = std::unordered_map<std::string, std::string>;

  void Add(std::string_view csv);  // a later text replaces an earlier one, with a warning
  void Add(const std::string& language, Texts texts) { languages[language] = std::move(texts); }
  bool HasLanguage(const std::string& language) const { return languages.contains(language); }
  // Null if the text is missing or empty.
  const std::string* Find(const std::string& language, const std::string& key) const;

 private:
  std::unordered_map<std::string, Texts> languages;
};

}  // namespace vantor::core
