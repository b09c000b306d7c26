#include "engine/Graphics/FontMetrics.h"
#include "engine/Graphics/Utf8.h"
#include "tests/Fuzzing/Input.h"

namespace vantor::test {

// The first two letters choose the room that the others have.
void TakeInput(std::string_view text) {
  if (text.size() < 2) return;
  const glm::vec2 room(static_cast<uint8_t>(text[0]) * 4, static_cast<uint8_t>(text[1]));
  for (const bool isWrapped : {false, true}) {
    engine::TextShape shape{
        .Area = {{0, 0}, room}, .Text = engine::ToReadable(text.substr(2), isWrapped), .Size = 20, .Wrap = isWrapped, .Shrink = true};
    engine::FontMetrics::Fit(shape);
    engine::FontMetrics::LinesOf(shape, shape.Size);
  }
}

}  // namespace vantor::test
