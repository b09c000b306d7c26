#pragma once
#include <string>

namespace vantor::core {

// What screens show for the texts of their contexts: keys, which may be joined with numbers: "Unit.Level 5".
class LocalizationFormatter {
 public:
  static std::string GetLocalizedValue(const std::string& text);
  // Marks a text that is shown as it is, where a key is expected.
  static std::string Unchanged(const std::string& text);
};

}  // namespace vantor::core
