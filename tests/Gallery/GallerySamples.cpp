/*
 * Builds sample content for the renderer: 3D samples added to a frame, a sheet of widget shapes,
 * and a sheet of pictures. AddSamples appends models and lines to what the frame has, but replaces
 * its surfaces and particles. The two sheets are draw lists with fixed coordinates, so a change of
 * one cell's place or size can make it overlap its neighbours.
 */
#include "tests/Gallery/GallerySamples.h"

#include <glm/gtc/matrix_transform.hpp>

#include "engine/Graphics/ModelLibrary.h"
#include "engine/Graphics/ParticleCloud.h"
#include "engine/Graphics/Pictures.h"

namespace vantor::engine {

void AddSamples(Frame& frame) {
  ModelInstance vehicle{.Mesh = ModelLibrary::Shared().Get("F_CAR_DL")};
  // Each change applies to the copy in the frame, so effects do not carry over from one vehicle to
  // the next. The reference is valid only during the call, as the next push_back may move the
  // models.
  auto add = [&](float x, auto change) {
    vehicle.Transform = glm::translate(glm::mat4(1), {x, .1f, 6});
    frame.Models.push_back(vehicle);
    change(frame.Models.back());
  };
  add(-96, [](ModelInstance& model) { model.Opacity = .45f; });
  add(-90, [](ModelInstance& model) { model.Highlight = {1, 1, 1, .5f}; });
  add(-84, [](ModelInstance& model) { model.Tint = {.5f, .5f, .5f}; });
  add(-78, [](ModelInstance& model) { model.CastsShadow = false; });
  add(-72, [](ModelInstance& model) {
    for (const MeshJoint& joint : model.Mesh->Joints) {
      // The matrix moves to the pivot, turns by -.4 radians and moves back, so the part turns
      // about its own joint instead of the model's origin. One matrix is added per joint, in the
      // order of the mesh.
      glm::mat4 turn = glm::rotate(glm::translate(glm::mat4(1), joint.Pivot), -.4f, {1, 0, 0});
      model.Joints.push_back(glm::translate(turn, -joint.Pivot));
    }
  });

  // Eleven parallel lines, 2 apart, from x -60 to -40.
  for (int i = 0; i <= 10; ++i)
    frame.Lines.push_back({.From = {-60 + i * 2, .1f, 0}, .To = {-60 + i * 2, .1f, 12}, .Colour = {1, 1, 1, .6f}});
  const glm::vec4 green(.2f, .9f, .4f, .6f), clear(.2f, .9f, .4f, 0);
  // The colour belongs to the corners, so the area fades from green at z 2 to fully transparent at
  // z 10. The clear colour keeps the same green and differs only in its alpha.
  auto area = std::make_shared<std::vector<SurfaceVertex>>(
      std::vector<SurfaceVertex>{{{-58, .2f, 2}, green}, {{-50, .2f, 2}, green}, {{-50, .2f, 10}, clear}, {{-58, .2f, 10}, clear}});
  // Two triangles that share the diagonal from corner 0 to corner 2 make up the rectangle.
  auto triangles = std::make_shared<std::vector<uint16_t>>(std::vector<uint16_t>{0, 1, 2, 0, 2, 3});
  // Both surfaces share the same corners and indices. Only the place and the drawing order of the
  // second differ.
  frame.Surfaces = {
      {.Vertices = area, .Indices = triangles},
      {.Vertices = area, .Indices = triangles, .Transform = glm::translate(glm::mat4(1), {20, 0, 34}), .Order = SurfaceOrder::InFront}};

  frame.Particles.clear();
  for (auto [effect, x] : {std::pair("fire_large", -26), {"smoke", -36}, {"water_jet", -16}, {"snow", -30}}) {
    for (const auto& emitter : ParticleEffect::Get(effect)->Emitters) {
      ParticleCloud cloud(emitter);
      // 120 steps of a thirtieth of a second run each emitter for 4 seconds, so that the picture
      // shows an effect in progress instead of its empty start.
      for (int i = 0; i < 120; ++i) cloud.Advance(1 / 30.f, emitter->Rate, glm::translate(glm::mat4(1), {x, 1, 26}));
      frame.Particles.push_back(cloud.GetBatch());
    }
  }
}

DrawList MakeSampleWidgets() {
  DrawList list;
  const glm::vec4 ink(.14f, .2f, .31f, 1), blue(.24f, .55f, .99f, 1), red(.95f, .29f, .24f, 1);
  // Cells are 80 wide and high with gaps of 20. Column 2 in row 1 spans 240 to 320 across and 140
  // to 220 down.
  auto cell = [&](int column, int row) { return Rect{{40 + column * 100, 40 + row * 100}, {120 + column * 100, 120 + row * 100}}; };
  // The background comes first and encloses columns 0 to 8 and rows 0 to 3.
  list.Add(BoxShape{.Area = {{20, 20}, {940, 440}}, .Top = {1, 1, 1, .9f}, .Bottom = {.9f, .93f, 1, .9f}, .Radius = 24, .Shadow = 20});

  list.Add(BoxShape{.Area = cell(0, 0), .Top = blue, .Bottom = red, .Radius = 16, .Border = 4, .Lip = 8, .LipColour = ink, .Shadow = 14});
  // The radius of 80 is as large as the whole cell, which tests a radius beyond half the size.
  // Without an offset, the coloured shadow surrounds the box evenly.
  list.Add(BoxShape{.Area = cell(1, 0),
                    .Top = blue,
                    .Bottom = blue,
                    .Radius = 80,
                    .Shadow = 14,
                    .ShadowColour = {1, .8f, .2f, 1},
                    .ShadowOffset = {0, 0}});
  // The rings show a quarter, a half, three quarters and the whole. Each cell has an outer ring
  // with a hole and a half transparent inner one that sets no inner radius.
  for (int i = 0; i < 4; ++i) {
    float amount = .25f + i * .25f;
    glm::vec2 centre = cell(2 + i, 0).Centre();
    list.Add(RingShape{.Centre = centre, .Radius = 38, .InnerRadius = 28, .Amount = amount, .Colour = red});
    list.Add(RingShape{.Centre = centre, .Radius = 22, .Amount = amount, .Colour = {blue.r, blue.g, blue.b, .5f}});
  }
  Rect lines = cell(6, 0);
  // Three points give an open line with two strokes. The next shape also has three, but Closed
  // joins the last to the first.
  list.Add(LineShape{.Points = {lines.Min, lines.Centre(), {lines.Max.x, lines.Min.y}}, .Width = 6, .Colour = ink});
  list.Add(LineShape{.Points = {lines.Max, {lines.Min.x, lines.Max.y}, lines.Centre()}, .Width = 3, .Colour = red, .Closed = true});
  Rect arrow = cell(7, 0);
  list.Add(PolygonShape{.Points = {arrow.Min, {arrow.Max.x, arrow.Centre().y}, {arrow.Min.x, arrow.Max.y}}, .Colour = blue});

  const std::string car = "model/F_CAR_RW";
  // The same picture appears plain, grey and partly filled in several directions, so differences
  // between the cells come from the options alone.
  list.Add(ImageShape{.Area = cell(0, 1), .Picture = car});
  list.Add(ImageShape{.Area = cell(1, 1), .Picture = car, .Grey = true});
  list.Add(ImageShape{.Area = cell(2, 1), .Picture = car, .Amount = .5f});
  list.Add(ImageShape{.Area = cell(3, 1), .Picture = car, .Amount = .5f, .Direction = FillDirection::BottomToTop});
  list.Add(ImageShape{.Area = cell(4, 1), .Picture = car, .Amount = .7f, .Direction = FillDirection::Clockwise});
  list.Add(ImageShape{.Area = cell(5, 1), .Picture = "icon/fire", .Tint = red, .Amount = .6f, .Direction = FillDirection::BottomToTop});
  list.Add(ImageShape{.Area = cell(6, 1), .Picture = "icon/fire", .Tint = red, .Grey = true});
  // This name has no picture on purpose, to show what a missing one looks like.
  list.Add(ImageShape{.Area = cell(7, 1), .Picture = "this one is missing"});

  const std::string text = "Löschzug 3 is on its way to the harbour.";
  // The same sentence fills three boxes of 200 by 80. The first two wrap it with different
  // alignments, and the third shrinks it instead.
  list.Add(TextShape{.Area = {{40, 240}, {240, 320}}, .Text = text, .Size = 20, .Colour = ink, .Align = {0, 0}, .Wrap = true});
  list.Add(TextShape{.Area = {{260, 240}, {460, 320}}, .Text = text, .Size = 20, .Colour = ink, .Align = {.5f, .5f}, .Wrap = true});
  list.Add(TextShape{.Area = {{480, 240}, {680, 320}}, .Text = text, .Size = 20, .Colour = ink, .Align = {1, 1}, .Shrink = true});
  list.Add(TextShape{
      .Area = {{700, 240}, {900, 320}}, .Text = "Outline", .Size = 44, .Align = {.5f, .5f}, .Outline = 2, .ShadowOffset = {0, 4}});

  // The group is passed by value, so its pivot can be set here to the middle of the cell, about
  // which it scales and turns. Each BeginGroup needs its EndGroup, or the shapes that follow would
  // belong to the group as well.
  auto group = [&](int column, BeginGroup begin) {
    Rect area = cell(column, 3);
    begin.Pivot = area.Centre();
    list.Add(begin);
    list.Add(BoxShape{.Area = area, .Top = blue, .Bottom = blue, .Radius = 12});
    list.Add(TextShape{.Area = area, .Text = "Group", .Size = 22, .Align = {.5f, .5f}});
    list.Add(EndGroup());
  };
  group(0, {.Opacity = .4f});
  group(1, {.Scale = .6f});
  group(2, {.Angle = 20});
  // The clip covers a quarter of the cell, from 340 to 380 in both directions, so the box and its
  // text are cut off at the middle.
  group(3, {.Clip = {cell(3, 3).Min, cell(3, 3).Centre()}});
  // Scale, turn and offset together show the order in which they are combined.
  group(4, {.Scale = 1.2f, .Angle = -10, .Offset = {10, 0}});
  return list;
}

// Lays out a folder's pictures in a grid, or a single picture across the whole sheet.
DrawList MakePictureSheet(const std::string& folder) {
  auto names = Pictures::List(folder);
  if (names.empty()) names = {folder};  // one that needs no entry, such as "model/F_CAR_RW"
  // 14 columns of 90 fill 1260, which leaves a margin of 10 on both sides of the 1280 wide sheet.
  // Eight rows of 86 fit its height, enough for 112 pictures.
  const int columns = names.size() > 1 ? 14 : 1;
  const float width = 1260.f / columns, height = names.size() > 1 ? 86 : 700;
  DrawList list;
  list.Add(BoxShape{.Area = {{0, 0}, {1280, 720}}, .Top = {.36f, .47f, .62f, 1}, .Bottom = {.36f, .47f, .62f, 1}});
  int number = 0;
  for (const std::string& name : names) {
    // Picture 15 falls in column 1 and row 1, so its corner is at 100, 96. The row relies on
    // whole-number division before the multiplication.
    glm::vec2 corner(10 + number % columns * width, 10 + number / columns * height);
    // In the grid this leaves a square of 66 by 66, with the 20 below it kept for the name.
    list.Add(ImageShape{.Area = {corner + glm::vec2(12, 0), corner + glm::vec2(width - 12, height - 20)}, .Picture = name});
    // Only the part after the last slash is shown. Without a slash, rfind gives npos, and adding 1
    // wraps it to 0, so the whole name remains.
    list.Add(TextShape{.Area = {corner + glm::vec2(2, height - 18), corner + glm::vec2(width - 2, height - 6)},
                       .Text = name.substr(name.rfind('/') + 1),
                       .Size = 12,
                       .Align = {.5f, .5f},
                       .Shrink = true});
    ++number;
  }
  return list;
}

}  // namespace vantor::engine
