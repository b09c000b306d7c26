#pragma once
#include "engine/Binding/Conversion.h"
#include "engine/Binding/DataProvider.h"
#include "engine/Binding/Texts.h"

namespace vantor::ui {

// A localised text whose key is, or is built from, the first path's value; the other paths fill its placeholders: <LocalizedFormat
// Path="Type, Count" Key="Unit.{0}"/>
class LocalizedFormat : public DataProvider {
 public:
  std::string Key = "{0}";

  void OnLocalize() { UpdateValue(); }
  FIELDS(LocalizedFormat, BASE(DataProvider), Key, OnLocalize)

 protected:
  engine::Value Compute() const override {
    std::vector<engine::Value> values;
    for (const auto& source : GetSources()) values.push_back(source->GetValue());
    if (values.empty()) return {};
    const auto pattern = Texts::Get(FormatValues(Key, {values.front()}));
    values.erase(values.begin());
    return values.empty() ? pattern : FormatValues(pattern, values);
  }
};

}  // namespace vantor::ui
