#pragma once
#include "engine/Core/TypeInfo.h"
#include "engine/Graphics/DrawList.h"

namespace vantor::engine {

// How a surface looks.
struct BoxStyle : Object {
  glm::vec4 Top{0}, Bottom{0};  // gradient colours
  float Radius = 0;
  float Border = 0;
  glm::vec4 BorderColour{1};
  float Lip = 0;
  glm::vec4 LipColour{0, 0, 0, 1};
  float Shadow = 0;
  glm::vec4 ShadowColour = BoxShape().ShadowColour;
  glm::vec2 ShadowOffset = BoxShape().ShadowOffset;

  BoxShape On(const Rect& area, const glm::vec4& tint = glm::vec4(1)) const;
  FIELDS(BoxStyle, Top, Bottom, Radius, Border, BorderColour, Lip, LipColour, Shadow, ShadowColour, ShadowOffset)
};

// How a text looks.
struct TextStyle : Object {
  float Size = 22;
  glm::vec4 Colour{1};
  float Outline = 0;
  glm::vec4 OutlineColour = TextShape().OutlineColour;
  glm::vec2 ShadowOffset{0};
  glm::vec4 ShadowColour = TextShape().ShadowColour;

  FIELDS(TextStyle, Size, Colour, Outline, OutlineColour, ShadowOffset, ShadowColour)
};

// The one style sheet of all widgets, content/styles/styles.xml. A missing name is logged once and gets a conspicuous look.
class Styles {
 public:
  static const BoxStyle& Box(const std::string& name);
  // A style's name and, if wanted, a colour's after it: "title white".
  static const TextStyle& Text(const std::string& name);
  static glm::vec4 Colour(const std::string& name);
  static int Layer(const std::string& name);  // higher ones cover lower ones
};

}  // namespace vantor::engine
