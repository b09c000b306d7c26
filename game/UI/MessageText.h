#pragma once
#include "engine/Binding/DataProvider.h"

namespace vantor::ui {

// The text of a dialog: keys or a plain text at the first path, and at the second what replaces "{0}". All other braces stay as they are.
class MessageText : public DataProvider {
 public:
  static std::string Write(const std::string& text, const std::string& substitute);  // what the player reads

  void OnLocalize() { UpdateValue(); }
  FIELDS(MessageText, BASE(DataProvider), OnLocalize)

 protected:
  engine::Value Compute() const override;
};

}  // namespace vantor::ui
