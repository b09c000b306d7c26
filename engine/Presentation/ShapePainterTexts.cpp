#include <glm/gtc/constants.hpp>

#include "engine/Graphics/FontMetrics.h"
#include "engine/Graphics/Utf8.h"
#include "engine/Presentation/ShapePainter.h"

namespace vantor::engine {

void ShapePainter::Add(const TextShape& text) {
  const FontMetrics& metrics = FontMetrics::Get();
  float size = FontMetrics::SizeOf(text);
  glm::vec2 room = text.Area.Size();
  auto lines = FontMetrics::LinesOf(text, size);
  float top = text.Area.Min.y + (room.y - lines.size() * size) * text.Align.y;
  for (std::string_view line : lines) {
    float left = text.Area.Min.x + (room.x - metrics.Width(line, size)) * text.Align.x;
    glm::vec2 pen = brush.ToWindow(glm::vec2(left, top + metrics.Font().Baseline() * size));
    pen.y = std::round(pen.y);
    auto add = [&](glm::vec2 offset, const glm::vec4& colour) {
      AddLetters(line, metrics.Font(), brush.ToWindow(size), pen + offset, brush.Colour(colour));
    };
    if (text.ShadowOffset != glm::vec2(0)) add(text.ShadowOffset * brush.ToWindow(1.f), text.ShadowColour);
    constexpr int OutlineSteps = 8;
    for (int i = 0; text.Outline > 0 && i < OutlineSteps; ++i) {
      float angle = i * glm::two_pi<float>() / OutlineSteps;
      add(glm::vec2(std::cos(angle), std::sin(angle)) * brush.ToWindow(text.Outline), text.OutlineColour);
    }
    add(glm::vec2(0), text.Colour);
    top += size;
  }
}

void ShapePainter::AddLetters(std::string_view text, const FontFile& font, float size, glm::vec2 pen, ImU32 colour) {
  while (!text.empty()) {
    char32_t letter = TakeLetter(text);
    brush.AddGlyph(brush.Atlas.Find(font, letter, size, pen.x), {std::floor(pen.x), pen.y}, colour);
    pen.x += font.Advance(letter) * size;
  }
}

}  // namespace vantor::engine
