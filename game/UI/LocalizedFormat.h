#pragma once
#include "engine/Binding/Conversion.h"
#include "engine/Binding/DataProvider.h"
#include "engine/Binding/Texts.h"

namespace vantor::ui {

// The text whose key stands at the first path, with the values at the others in its placeholders.
class LocalizedFormat : public DataProvider {
 public:
  void OnLocalize() { UpdateValue(); }
  FIELDS(LocalizedFormat, BASE(DataProvider), OnLocalize)

 protected:
  engine::Value Compute() const override {
    std::vector<engine::Value> values;
    for (const auto& source : GetSources()) values.push_back(source->GetValue());
    if (values.empty()) return {};
    const auto pattern = Texts::Get(values.front().ToText());
    values.erase(values.begin());
    return FormatValues(pattern, values);
  }
};

}  // namespace vantor::ui
