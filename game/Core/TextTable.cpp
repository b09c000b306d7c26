/*
 * Parses localization tables and looks up texts in them. ReadCsv walks through the characters with
 * one flag for being inside of quotes and collects records of cells. Add files these under the
 * languages of the first record and the keys of the first column, where Find reads them.
 * ReadKeyValues gives a map in the shape that the other Add takes for a single language.
 */
#include "game/Core/TextTable.h"

#include <sstream>

#include "engine/Core/TextValue.h"
#include "game/Core/Logging/LogFactory.h"

namespace vantor::core {

std::vector<std::vector<std::string>> ReadCsv(std::string_view text) {
  std::vector<std::vector<std::string>> records;
  std::vector<std::string> record(1);
  bool isQuoted = false;
  for (size_t i = 0; i < text.size(); ++i) {
    auto& cell = record.back();
    // Control characters before a record's first text are dropped, line breaks included, so blank
    // lines give no record.
    const bool atStart = record.size() == 1 && cell.empty() && !isQuoted;
    if (text.substr(i, 2) == "\\n") {
      cell += '\n';
      ++i;
    } else if (text[i] == '\r' || (atStart && text[i] >= 0 && text[i] < ' ')) {
      continue;
    } else if (text[i] == '"' && (isQuoted || cell.empty())) {
      // Inside of quotes a doubled quote stands for one, while a single quote ends the quoted
      // part: "a ""b""" is read as a "b".
      if (isQuoted && text.substr(i, 2) == "\"\"")
        cell += text[i++];
      else
        isQuoted = !isQuoted;
    } else if (isQuoted || (text[i] != ',' && text[i] != '\n')) {
      cell += text[i];
    } else if (text[i] == ',') {
      record.emplace_back();
    } else {
      records.push_back(std::exchange(record, std::vector<std::string>(1)));
    }
  }
  // Without a final line break the last record is still pending here. After one, only a single
  // empty cell is left, which is no record.
  if (isQuoted)
    Logger<TextTable>().LogError("A table ends inside of quotes: its last record is lost.");
  else if (record.size() > 1 || !record.front().empty())
    records.push_back(std::move(record));
  return records;
}

TextTable::Texts ReadKeyValues(std::string_view text) {
  TextTable::Texts texts;
  std::istringstream lines(ReplaceAll(std::string(text), "\r", "\n"));
  for (std::string line; std::getline(lines, line);) {
    const auto equals = line.find('=');
    if (line.starts_with("//") || equals == line.npos) continue;
    // Trimmed before the written "\n" is replaced, so that a line break at either end of the value
    // survives.
    const auto value = std::string(Trim(std::string_view(line).substr(equals + 1)));
    texts[std::string(Trim(std::string_view(line).substr(0, equals)))] = ReplaceAll(value, "\\n", "\n");
  }
  return texts;
}

void TextTable::Add(std::string_view csv) {
  const auto records = ReadCsv(csv);
  for (size_t row = 1; row < records.size(); ++row) {
    const auto& record = records[row];
    for (const auto& key : Split(record.front(), '|')) {
      if (key.empty()) continue;
      for (size_t column = 1; column < std::min(record.size(), records.front().size()); ++column) {
        // An empty cell adds nothing, so an earlier text for the key stays.
        if (record[column].empty()) continue;
        const auto [text, isNew] = languages[records.front()[column]].insert_or_assign(key, record[column]);
        if (!isNew) Logger<TextTable>().LogWarning("Localization key '{0}' is already present", key);
      }
    }
  }
}

// The pointer leads into the table. It must not be used after the other Add has replaced the
// language's texts.
const std::string* TextTable::Find(const std::string& language, const std::string& key) const {
  const auto texts = languages.find(language);
  if (texts == languages.end()) return nullptr;
  const auto text = texts->second.find(key);
  return text == texts->second.end() ? nullptr : &text->second;
}

}  // namespace vantor::core
