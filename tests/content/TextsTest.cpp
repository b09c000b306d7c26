/*
 * Checks the text tables: one test per file compares its heading, columns and placeholders, and a
 * last test looks for keys used twice across the files. The first column holds keys and the others
 * one language each, in the order of SupportedLanguages.
 */
#include <regex>

#include "engine/Core/TextFormat.h"
#include "engine/Storage/Resources.h"
#include "game/Core/Localization.h"

namespace vantor::core {
namespace {

class TextsTest : public testing::TestWithParam<std::string> {};

// "{0}" and "{1:00}", sorted: a translation may change their order.
std::multiset<std::string> Placeholders(const std::string& text) {
  // Static because the iterators keep a pointer to it. The multiset counts repeats, so "{0} {0}"
  // differs from "{0}".
  static const std::regex placeholder("\\{[^}]*\\}");
  return {std::sregex_token_iterator(text.begin(), text.end(), placeholder), {}};
}

TEST_P(TextsTest, AreCompleteInEveryLanguageWithAllTheirPlaceholders) {
  const auto records = ReadCsv(*Resources::Read("texts/" + GetParam()));
  ASSERT_FALSE(records.empty());
  const auto& languages = Localization::SupportedLanguages;
  EXPECT_EQ(std::vector(records.front().begin() + 1, records.front().end()), languages);
  for (size_t row = 1; row < records.size(); ++row) {
    const auto& record = records[row];
    SCOPED_TRACE(record.front());
    // Has to stop here, as the loop below indexes languages by column.
    ASSERT_EQ(record.size(), languages.size() + 1) << "a text for each language; one with a comma stands in quotes";
    for (size_t column = 1; column < record.size(); ++column) {
      const auto& text = record[column];
      EXPECT_FALSE(text.starts_with(' ')) << "a comma outside of quotes?" << text;
      EXPECT_FALSE(text.empty()) << "in " << languages[column - 1];
      // The first language is the measure for the others.
      EXPECT_EQ(Placeholders(text), Placeholders(record[1])) << text;
      EXPECT_NO_THROW(engine::Format(text, 1, 2, 3, 4, 5, 6, 7, 8)) << text;
    }
  }
}

std::vector<std::string> Files() {
  auto files = Resources::List("texts");
  // Drops "texts/", which the test puts in front again.
  for (auto& file : files) file.erase(0, 6);
  return files;
}

INSTANTIATE_TEST_SUITE_P(Files, TextsTest, testing::ValuesIn(Files()), [](const auto& info) {
  // Test names allow no dots or hyphens: "a-b.csv" becomes "ab".
  auto name = info.param.substr(0, info.param.find('.'));
  std::erase(name, '-');
  return name;
});

TEST(AllTextsTest, EachKeyHasOneText) {
  // Shared by the files; a cell "A|B" counts as two keys, and the heading "KEY" is skipped.
  std::set<std::string> keys;
  for (const auto& file : Resources::List("texts"))
    for (const auto& record : ReadCsv(*Resources::Read(file)))
      for (const auto& key : Split(record.front(), '|'))
        if (key != "KEY") EXPECT_TRUE(keys.insert(key).second) << key << " again in " << file;
}

}  // namespace
}  // namespace vantor::core
