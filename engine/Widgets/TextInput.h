#pragma once
#include "engine/Widgets/Label.h"
#include "engine/Widgets/TouchTarget.h"
#include "engine/Widgets/ValueWidget.h"

namespace vantor::engine {

// A field to type into. It has the focus from a tap on it until one elsewhere, and sends an OnSubmit to its object for the return key.
class TextInput : public Label, public TouchTarget, public ValueWidget {
 public:
  TextInput();

  std::string Placeholder;  // shows while it is empty; the key of a text
  std::string Box = "field";
  bool Password = false;
  int Limit = 0;  // letters, 0 for any number

  static Ptr<TextInput> GetFocused();  // the one that is typed into, or none
  void Focus();
  void Leave();

  // By the input, while it has the focus.
  void Type(std::string_view typed);
  void PressKey(std::string_view key);

  void SetText(std::string text) override;
  Value GetInput() const override { return Text; }
  void SetInput(const Value& value) override { SetText(value.ToText()); }

  void Paint(DrawList& list) const override;
  bool BlocksTouches() const override { return true; }
  void OnHidden() override { Leave(); }
  bool CanPress() const override { return true; }
  void OnPress(glm::vec2 point) override { pressedAt = point; }
  void OnRelease(bool isTap) override;
  FIELDS(TextInput, BASE(Label), Placeholder, Box, Password, Limit)

 private:
  void Replace(size_t from, size_t to, std::string_view with);
  size_t Next(size_t place) const;
  size_t Previous(size_t place) const;
  std::string ShownUntil(size_t end) const;
  float WidthUntil(size_t end) const;
  Rect GetField() const;
  Rect GetTextArea() const;

  glm::vec2 pressedAt{0};
  size_t caret = 0;  // in bytes
};

}  // namespace vantor::engine
