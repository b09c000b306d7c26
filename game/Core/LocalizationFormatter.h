#pragma once
#include <string>

namespace vantor::core {

// Turns a context's text into what the screen shows. The text is a key, optionally combined with numbers: "Unit.Level 5".
class LocalizationFormatter {
 public:
  static std::string GetLocalizedValue(const std::string& text);
  // Marks a text to be shown verbatim where a key is expected.
  static std::string Unchanged(const std::string& text);
};

}  // namespace vantor::core
