#include "tests/Gallery/GalleryWidgets.h"

#include <glm/gtc/constants.hpp>

namespace vantor::engine {
namespace {

glm::vec4 Rgb(uint32_t code, float alpha = 1) { return {glm::vec3(code >> 16, code >> 8 & 255, code & 255) / 255.f, alpha}; }

const glm::vec4 White(1), Ink = Rgb(0x24344f), Soft = Rgb(0x6b7a94), Card = Rgb(0xfffdf7), CardLow = Rgb(0xf3ead9), CardLip = Rgb(0xcdbfa5),
                          Night = Rgb(0x1d2c47, .86f), Blue = Rgb(0x3d8bfd), Green = Rgb(0x43c465), Orange = Rgb(0xff9d2e),
                          Red = Rgb(0xf2493d), Gold = Rgb(0xffc93c), Violet = Rgb(0x8d6bf0), Shadow = Rgb(0x0c1830, .45f);

class Sketch {
 public:
  explicit Sketch(glm::vec2 screen) : screen(screen) {}

  void Raised(const Rect& area, float radius, glm::vec4 top, glm::vec4 bottom, glm::vec4 lip, float height) {
    List.Add(BoxShape{.Area = area,
                      .Top = top,
                      .Bottom = bottom,
                      .Radius = radius,
                      .Border = 2,
                      .BorderColour = {1, 1, 1, .35f},
                      .Lip = height,
                      .LipColour = lip,
                      .Shadow = 16,
                      .ShadowColour = Shadow,
                      .ShadowOffset = {0, height + 5}});
  }
  void Disc(glm::vec2 centre, float radius, glm::vec4 top, glm::vec4 bottom) {
    List.Add(BoxShape{.Area = Rect::Around(centre, glm::vec2(radius * 2)), .Top = top, .Bottom = bottom, .Radius = radius});
  }
  void Icon(glm::vec2 centre, float size, const std::string& name, glm::vec4 colour = White) {
    List.Add(ImageShape{.Area = Rect::Around(centre, glm::vec2(size)), .Picture = "icon/" + name, .Tint = colour});
  }
  void Label(glm::vec2 at, float size, const std::string& text, glm::vec4 colour, float align = 0, bool isShaded = false) {
    TextShape shape{.Area = {at, at}, .Text = text, .Size = size, .Colour = colour, .Align = {align, .5f}};
    if (isShaded) {
      shape.Outline = 1.2f;
      shape.ShadowOffset = {0, 2};
    }
    List.Add(shape);
  }
  void Button(glm::vec2 centre, float radius, glm::vec4 colour, const std::string& icon, const std::string& label = "", int badge = 0) {
    List.Add(BoxShape{.Area = Rect::Around(centre, glm::vec2(radius * 2)),
                      .Top = glm::mix(colour, White, .22f),
                      .Bottom = colour,
                      .Radius = radius,
                      .Border = 3,
                      .BorderColour = White,
                      .Lip = 4,
                      .LipColour = glm::mix(colour, Rgb(0x101c38), .38f),
                      .Shadow = radius * .55f,
                      .ShadowColour = Shadow,
                      .ShadowOffset = {0, 8}});
    Icon(centre, radius * 1.12f, icon);
    if (!label.empty()) Label(centre + glm::vec2(0, radius + 15), 16, label, White, .5f, true);
    if (badge > 0) {
      glm::vec2 corner = centre + glm::vec2(radius, -radius) * .72f;
      Disc(corner, 12, White, White);
      Disc(corner, 10, Red, Red);
      Label(corner, 15, std::to_string(badge), White, .5f);
    }
  }
  void Bar(const Rect& area, float part, glm::vec4 colour) {
    float radius = area.Size().y / 2;
    List.Add(BoxShape{.Area = area, .Top = Rgb(0xd9cfbb), .Bottom = Rgb(0xd9cfbb), .Radius = radius});
    Rect filled = area.Grown(-2);
    filled.Max.x = filled.Min.x + filled.Size().x * part;
    List.Add(BoxShape{.Area = filled, .Top = glm::mix(colour, White, .35f), .Bottom = colour, .Radius = radius - 2});
  }

  void Player();
  void Money();
  void Vehicles();
  void RoundButtons();
  void RingMenu(glm::vec2 centre);
  void Window();

  DrawList List;

 private:
  glm::vec2 screen;
};

Rect Box(float x, float y, float width, float height) { return {{x, y}, {x + width, y + height}}; }

void Sketch::Player() {
  Raised(Box(58, 20, 250, 62), 20, Card, CardLow, CardLip, 5);
  glm::vec2 face(62, 58);
  List.Add(BoxShape{.Area = Rect::Around(face, glm::vec2(92)),
                    .Top = Rgb(0x8fd3ff),
                    .Bottom = Blue,
                    .Radius = 46,
                    .Border = 4,
                    .BorderColour = White,
                    .Shadow = 20,
                    .ShadowColour = Shadow,
                    .ShadowOffset = {0, 6}});
  List.Add(ImageShape{.Area = Rect::Around(face, glm::vec2(82)), .Picture = "model/chief", .Radius = 41});
  Label({118, 41}, 21, "Captain Robin", Ink);
  Bar(Box(118, 55, 172, 17), .64f, Green);
  Label({204, 63.5f}, 13, "640 / 1000", Ink, .5f);
  Icon({98, 92}, 46, "star", Rgb(0xb87400));
  Icon({98, 90}, 46, "star", Gold);
  Label({98, 92}, 17, "12", Rgb(0x6d4300), .5f);
}

void Sketch::Money() {
  struct {
    const char* Icon;
    glm::vec4 Colour;
    const char* Amount;
    float Width;
  } currencies[] = {{"account-multiple", Rgb(0xb9f28f), "42", 116}, {"diamond", Rgb(0x59d4ff), "315", 116}, {"coin", Gold, "48,250", 156}};
  float right = screen.x - 108;
  for (const auto& currency : currencies) {
    Rect area = Box(right - currency.Width, 26, currency.Width, 42);
    List.Add(BoxShape{.Area = area,
                      .Top = Rgb(0x2d4168, .94f),
                      .Bottom = Night,
                      .Radius = 21,
                      .Shadow = 12,
                      .ShadowColour = Shadow,
                      .ShadowOffset = {0, 4}});
    float middle = area.Centre().y;
    Icon({area.Min.x + 22, middle}, 30, currency.Icon, currency.Colour);
    Label({area.Min.x + 44, middle}, 22, currency.Amount, White);
    Disc({area.Max.x - 20, middle}, 15, Rgb(0x7fe08f), Green);
    Icon({area.Max.x - 20, middle}, 21, "plus");
    right -= currency.Width + 16;
  }
}

void Sketch::RoundButtons() {
  Button({screen.x - 50, 48}, 28, Rgb(0x7486a8), "settings");
  Button({screen.x - 50, 128}, 28, Blue, "email", "", 3);
  Button({screen.x - 50, 204}, 28, Violet, "trophy");
  Button({52, screen.y - 66}, 38, Red, "fire", "Missions", 2);
  Button({144, screen.y - 58}, 30, Orange, "clipboard-check", "Tasks");
  Button({screen.x - 58, screen.y - 66}, 38, Green, "home-modern", "Build");
  Button({screen.x - 150, screen.y - 58}, 30, Blue, "cart", "Shop");
}

void Sketch::Vehicles() {
  struct {
    const char* Model;
    const char* State;
    glm::vec4 Lamp;
  } fleet[] = {{"F_CAR_RW", "Ready", Green}, {"R_CAR_RW", "Ready", Green}, {"P_CAR_SW", "On duty", Blue}, {"T_CAR_KF", "Repair", Orange}};
  float left = screen.x / 2 - 243;
  for (const auto& vehicle : fleet) {
    Rect area = Box(left, screen.y - 102, 114, 86);
    Raised(area, 18, Card, CardLow, CardLip, 4);
    List.Add(ImageShape{.Area = Box(area.Centre().x - 43, area.Min.y - 17, 86, 86), .Picture = std::string("model/") + vehicle.Model});
    Disc({area.Min.x + 20, area.Max.y - 15}, 5, vehicle.Lamp, vehicle.Lamp);
    Label({area.Min.x + 31, area.Max.y - 15}, 15, vehicle.State, Soft);
    left += 124;
  }
}

void Sketch::RingMenu(glm::vec2 centre) {
  constexpr float Radius = 92;
  List.Add(RingShape{.Centre = centre, .Radius = Radius + 10, .InnerRadius = Radius - 10, .Colour = {1, 1, 1, .27f}});
  List.Add(RingShape{.Centre = centre, .Radius = Radius + 1.25f, .InnerRadius = Radius - 1.25f, .Colour = {1, 1, 1, .6f}});
  struct {
    const char* Icon;
    glm::vec4 Colour;
    const char* Label;
  } commands[] = {{"information-variant", Blue, "Info"},
                  {"arrow-up-bold", Green, "Upgrade"},
                  {"account-multiple", Orange, "Crew"},
                  {"cursor-move", Violet, "Move"},
                  {"delete", Red, "Sell"}};
  float angle = -glm::half_pi<float>();
  for (const auto& command : commands) {
    Button(centre + glm::vec2(std::cos(angle), std::sin(angle)) * Radius, 27, command.Colour, command.Icon, command.Label);
    angle += glm::two_pi<float>() / 5;
  }
}

void Sketch::Window() {
  Rect area = Rect::Around(screen / 2.f - glm::vec2(0, 8), {464, 300});
  Raised(area, 28, Card, CardLow, CardLip, 7);
  Rect head{{area.Min.x + 44, area.Min.y - 26}, {area.Max.x - 44, area.Min.y + 30}};
  Raised(head, 18, Rgb(0xff6a55), Red, Rgb(0xa92420), 5);
  Label(head.Centre(), 30, "New fire engine!", White, .5f, true);
  Rect stage = Box(area.Min.x + 26, area.Min.y + 50, 150, 128);
  List.Add(BoxShape{.Area = stage, .Top = Rgb(0xbfe6ff), .Bottom = Rgb(0x8ccaf3), .Radius = 20});
  List.Add(BoxShape{.Area = Box(stage.Min.x + 22, stage.Max.y - 40, 106, 20),
                    .Top = Shadow * 0.f,
                    .Bottom = Shadow * 0.f,
                    .Shadow = 12,
                    .ShadowColour = Shadow,
                    .ShadowOffset = {0, 0}});
  List.Add(ImageShape{.Area = Box(stage.Min.x - 5, stage.Min.y - 19, 160, 160), .Picture = "model/F_CAR_RW"});
  List.Add(TextShape{.Area = Box(stage.Max.x + 20, stage.Min.y + 2, 242, 70),
                     .Text = "The crew is proud of it and ready to go. What shall it be called?",
                     .Size = 19,
                     .Colour = Ink,
                     .Align = {0, 0},
                     .Wrap = true});
  Rect field = Box(stage.Max.x + 20, stage.Max.y - 48, 242, 48);
  List.Add(BoxShape{.Area = field, .Radius = 12, .Border = 2.5f, .BorderColour = CardLip});
  Label({field.Min.x + 14, field.Centre().y}, 23, "Big Red", Ink);
  Rect later = Box(area.Min.x + 26, area.Max.y - 84, 170, 56), name = Box(area.Max.x - 222, area.Max.y - 84, 196, 56);
  Raised(later, 16, Rgb(0xe6ebf4), Rgb(0xdfe6f1), Rgb(0x9fa8ba), 5);
  Label(later.Centre(), 23, "Later", Ink, .5f);
  Raised(name, 16, glm::mix(Green, White, .2f), Green, Rgb(0x31895a), 5);
  Icon({name.Min.x + 58, name.Centre().y}, 26, "check");
  Label({name.Min.x + 78, name.Centre().y}, 23, "Name it", White);
}

}  // namespace

DrawList MakeWidgets(glm::vec2 screen, glm::vec2 selected, bool withWindow) {
  Sketch sketch(screen);
  sketch.Player();
  sketch.Money();
  sketch.RoundButtons();
  sketch.Vehicles();
  sketch.RingMenu(selected);
  if (withWindow) sketch.Window();
  return sketch.List;
}

}  // namespace vantor::engine
