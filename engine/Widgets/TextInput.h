#pragma once
#include "engine/Widgets/Label.h"
#include "engine/Widgets/TouchTarget.h"
#include "engine/Widgets/ValueWidget.h"

namespace vantor::engine {

// A text field. A tap focuses it and a tap elsewhere unfocuses it; the tab key goes on to the next one of the window. The return key
// sends OnSubmit to its object.
class TextInput : public Label, public TouchTarget, public ValueWidget {
 public:
  TextInput();

  std::string Placeholder;  // the key of a text shown while the field is empty
  std::string Box = "field";
  bool Password = false;
  int Limit = 0;  // maximum number of characters; 0 for no limit

  static Ptr<TextInput> GetFocused();  // null if no field has the focus
  void Focus();
  void Leave();

  // Called by Input while the field has the focus.
  void Type(std::string_view typed);
  void PressKey(std::string_view key);

  void SetText(std::string text) override;
  Value GetInput() const override { return Text; }
  void SetInput(const Value& value) override;

  void Paint(DrawList& list) const override;
  bool BlocksTouches() const override { return true; }
  void OnHidden() override { Leave(); }
  bool CanPress() const override { return true; }
  void OnPress(glm::vec2 point) override { pressedAt = point; }
  void OnRelease(bool isTap) override;
  FIELDS(TextInput, BASE(Label), Placeholder, Box, Password, Limit)

 private:
  ptrdiff_t GetLimit() const;
  void Replace(size_t from, size_t to, std::string_view with);
  void FocusNext() const;
  size_t Next(size_t place) const;
  size_t Previous(size_t place) const;
  std::string ShownUntil(size_t end) const;
  float WidthUntil(size_t end) const;
  Rect GetField() const;
  Rect GetTextArea() const;

  glm::vec2 pressedAt{0};
  size_t caret = 0;         // in bytes
  bool isSelected = false;  // the whole text, which is replaced by whatever is typed
};

}  // namespace vantor::engine
