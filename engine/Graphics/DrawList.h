#pragma once
#include <cstdint>
#include <glm/glm.hpp>
#include <string>
#include <variant>
#include <vector>

#include "engine/Core/Enum.h"
#include "engine/Graphics/Rect.h"

namespace vantor::engine {

// What the widgets paint in one frame, as plain data: shapes in virtual pixels, back to front. Colours are RGBA from 0 to 1. Use designated
// initialisers: list.Add(BoxShape{.Area = area, .Top = white, .Bottom = cream, .Radius = 20});

// A rounded rectangle. A radius of half its size or more makes it a disc.
struct BoxShape {
  Rect Area;
  glm::vec4 Top{1};  // the fill is a vertical gradient from Top to Bottom
  glm::vec4 Bottom{1};
  float Radius = 0;
  float Border = 0;  // width, inside the edge
  glm::vec4 BorderColour{1};
  float Lip = 0;  // height of the darker bottom edge that makes the box look raised
  glm::vec4 LipColour{0, 0, 0, 1};
  float Shadow = 0;  // how far the soft shadow reaches; with a bright colour and no offset it is a glow
  glm::vec4 ShadowColour{.05f, .09f, .19f, .42f};
  glm::vec2 ShadowOffset{0, 5};
};

// A ring or an arc, clockwise from the top. With no inner radius it is a disc or a sector.
struct RingShape {
  glm::vec2 Centre{0};
  float Radius = 0;
  float InnerRadius = 0;
  float Start = 0;   // as a fraction of a full turn
  float Amount = 1;  // likewise
  glm::vec4 Colour{1};
};

struct LineShape {
  std::vector<glm::vec2> Points;
  float Width = 1;
  glm::vec4 Colour{1};
  bool Closed = false;
};

// A filled convex polygon.
struct PolygonShape {
  std::vector<glm::vec2> Points;
  glm::vec4 Colour{1};
};

ENUM(FillDirection, LeftToRight, BottomToTop, Clockwise)

// A picture, by its name in Pictures. It keeps its aspect ratio and is centred in the area, unless stretched.
struct ImageShape {
  Rect Area;
  std::string Picture;
  glm::vec4 Tint{1};
  float Radius = 0;  // corner radius
  bool Stretched = false;
  float Amount = 1;  // the visible fraction, from 0 to 1
  FillDirection Direction = FillDirection::LeftToRight;
  bool Grey = false;
};

// A text inside an area. Lines end at line breaks and, with Wrap, at the area's width.
struct TextShape {
  Rect Area;
  std::string Text;
  float Size = 22;  // line height
  glm::vec4 Colour{1};
  glm::vec2 Align{0, .5f};  // 0 is left or top, 1 is right or bottom
  bool Wrap = false;
  bool Shrink = false;  // shrinks to fit the area
  float Outline = 0;    // width
  glm::vec4 OutlineColour{.08f, .13f, .23f, .75f};
  glm::vec2 ShadowOffset{0};  // 0: no shadow
  glm::vec4 ShadowColour{.08f, .13f, .23f, .75f};
};

// Opens a group, which ends at its EndGroup and may hold further groups.
struct BeginGroup {
  static constexpr Rect Everywhere{glm::vec2(-1e6f), glm::vec2(1e6f)};  // finite, so that it can be scaled and rotated

  Rect Clip = Everywhere;  // nothing is painted outside
  float Opacity = 1;
  float Scale = 1;  // around the pivot
  float Angle = 0;  // in degrees, clockwise around the pivot; a rotated group clips to its bounding box
  glm::vec2 Pivot{0};
  glm::vec2 Offset{0};
};
struct EndGroup {};

using DrawCommand = std::variant<BoxShape, RingShape, LineShape, PolygonShape, ImageShape, TextShape, BeginGroup, EndGroup>;

struct DrawList {
  std::vector<DrawCommand> Commands;

  void Add(DrawCommand command) { Commands.push_back(std::move(command)); }
  void Clear() { Commands.clear(); }
};

}  // namespace vantor::engine
