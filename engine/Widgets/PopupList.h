#pragma once
#include "engine/Widgets/Button.h"
#include "engine/Widgets/ValueWidget.h"

namespace vantor::engine {

// A drop-down list of texts.
class PopupList : public Button, public ValueWidget {
 public:
  PopupList() { Style = "field"; }

  std::vector<std::string> Items;
  std::string Selected;
  std::string TextStyle = "body";

  void Click() override;
  void Choose(int index);  // simulates a tap on that entry
  void Close();

  void Paint(DrawList& list) const override;
  Value GetInput() const override { return Selected; }
  void SetInput(const Value& value) override { Selected = value.ToText(); }
  void OnHidden() override;
  FIELDS(PopupList, BASE(Button), Items, Selected, TextStyle)

 private:
  Ref<SceneObject> menu;  // null while closed
};

}  // namespace vantor::engine
