/*
 * Turns the widgets' draw commands into vertices in the brush's list, in the order given, so later
 * shapes cover earlier ones. Paint first lets the picture store release removed pictures, then
 * calls the matching Add for each command and passes the brush the index of the first vertex it
 * added. Shapes are converted to window units on the way.
 */
#include "engine/Presentation/ShapePainter.h"

#include <glm/gtc/constants.hpp>

namespace vantor::engine {

void ShapePainter::Paint(const DrawList& shapes) {
  pictures.StartFrame();
  for (const DrawCommand& command : shapes.Commands) {
    int first = brush.List.VtxBuffer.Size;
    std::visit([this](const auto& shape) { Add(shape); }, command);
    brush.Turn(first);
  }
}

void ShapePainter::Add(const BoxShape& box) {
  Rect area = brush.ToWindow(box.Area);
  // At most half the shorter side: a 100 x 40 box with radius 30 gets 20.
  float radius = std::min(brush.ToWindow(box.Radius), std::min(area.Size().x, area.Size().y) / 2);
  if (box.Shadow > 0) AddShadow(box);
  if (box.Lip > 0) {
    Rect lip = area.Moved({0, brush.ToWindow(box.Lip)});
    brush.List.AddRectFilled(lip.Min, lip.Max, brush.Colour(box.LipColour), radius);
  }
  if (box.Top.a > 0 || box.Bottom.a > 0) {
    int first = brush.List.VtxBuffer.Size;
    brush.List.AddRectFilled(area.Min, area.Max, IM_COL32_WHITE, radius);
    brush.Shade(first, area, box.Top, box.Bottom);
  }
  if (box.Border > 0) {
    float width = brush.ToWindow(box.Border);
    // A stroke extends half its width to each side, so it is moved in to end at the box's edge:
    // width 4 and radius 20 give an inset of 2 and radius 18.
    Rect middle = area.Grown(-width / 2);
    brush.List.AddRect(middle.Min, middle.Max, brush.Colour(box.BorderColour), std::max(radius - width / 2, 0.f), 0, width);
  }
}

// The soft spot as a nine-slice: the corners keep their size and the middle stretches.
void ShapePainter::AddShadow(const BoxShape& box) {
  float reach = brush.ToWindow(box.Shadow);
  Rect area = brush.ToWindow(box.Area.Moved(box.ShadowOffset));
  float corner = std::min({brush.ToWindow(box.Radius), area.Size().x / 2, area.Size().y / 2});
  glm::vec2 inner = glm::min(glm::vec2(std::max(reach, corner * .75f)), area.Size() / 2.f);  // a round box casts a round shadow
  // The cuts along both axes. A 100 x 40 box with reach 10 and corner 20 has inner = max(10, 15) =
  // 15, so x is cut at -10, 15, 85 and 110.
  const glm::vec2 places[] = {area.Min - reach, area.Min + inner, area.Max - inner, area.Max + reach};
  const Rect& spot = brush.Atlas.SoftSpot().InTexture;
  // Both middle cuts use the spot's centre, so the middle pieces stretch a single line or point of
  // the texture.
  const glm::vec2 inAtlas[] = {spot.Min, spot.Centre(), spot.Centre(), spot.Max};
  bool hidesMiddle = brush.IsSolid(box.Top) && brush.IsSolid(box.Bottom);
  for (int row = 0; row < 3; ++row) {
    for (int column = 0; column < 3; ++column) {
      Rect piece{{places[column].x, places[row].y}, {places[column + 1].x, places[row + 1].y}};
      if (piece.Size().x <= 0 || piece.Size().y <= 0 || (hidesMiddle && row == 1 && column == 1)) continue;
      brush.AddPiece(piece, {{inAtlas[column].x, inAtlas[row].y}, {inAtlas[column + 1].x, inAtlas[row + 1].y}},
                     brush.Colour(box.ShadowColour));
    }
  }
}

void ShapePainter::Add(const RingShape& ring) {
  float amount = std::min(ring.Amount, 1.f), width = brush.ToWindow(ring.Radius - ring.InnerRadius);
  if (amount <= 0) return;
  bool isClosed = amount == 1;
  glm::vec2 centre = brush.ToWindow(ring.Centre);
  if (isClosed && ring.InnerRadius <= 0) return brush.List.AddCircleFilled(centre, width, brush.Colour(ring.Colour));

  // A thick line along the middle of the ring; a closed ring stops one segment short. The caps are perpendicular to the end segments, so
  // those are kept short.
  float start = (ring.Start - .25f) * glm::two_pi<float>();
  int steps = std::max(3, int(brush.List._CalcCircleAutoSegmentCount(brush.ToWindow(ring.Radius)) * 3 * amount));
  // With 72 steps a closed ring covers 71/72 of a turn and the closing flag draws the last
  // segment. A full turn would repeat the first point.
  float turn = glm::two_pi<float>() * (isClosed ? 1 - 1.f / steps : amount);
  brush.List.PathArcTo(centre, brush.ToWindow(ring.Radius + ring.InnerRadius) / 2, start, start + turn, isClosed ? steps - 1 : steps);
  brush.List.PathStroke(brush.Colour(ring.Colour), isClosed ? ImDrawFlags_Closed : 0, width);
}

void ShapePainter::Add(const LineShape& line) {
  for (glm::vec2 point : line.Points) brush.List.PathLineTo(brush.ToWindow(point));
  brush.List.PathStroke(brush.Colour(line.Colour), line.Closed ? ImDrawFlags_Closed : 0, brush.ToWindow(line.Width));
}

void ShapePainter::Add(const PolygonShape& polygon) {
  // Smooth edges need the points in clockwise order.
  float area = 0;
  // Sums twice the signed area. As y points down, clockwise is positive: (0,0), (1,0), (1,1) gives
  // 1.
  for (size_t i = 0; i < polygon.Points.size(); ++i) {
    glm::vec2 a = polygon.Points[i], b = polygon.Points[(i + 1) % polygon.Points.size()];
    area += a.x * b.y - b.x * a.y;
  }
  for (glm::vec2 point : polygon.Points) brush.List.PathLineTo(brush.ToWindow(point));
  if (area < 0) std::reverse(brush.List._Path.begin(), brush.List._Path.end());
  brush.List.PathFillConvex(brush.Colour(polygon.Colour));
}

}  // namespace vantor::engine
