/*
 * Loads the style sheet at the first lookup and answers all lookups by name from it. Boxes,
 * colours and layers come straight from the one Sheet, while Text combines a text style with a
 * colour and keeps the result. A name that isn't found is logged and answered with a fallback, so
 * painting goes on.
 */
#include "engine/Widgets/Styles.h"

#include "engine/Core/Console.h"
#include "engine/Core/TextValue.h"
#include "engine/Core/XmlFile.h"

namespace vantor::engine {

namespace {

constexpr glm::vec4 conspicuous{1, 0, .8f, 1};

struct Sheet {
  std::map<std::string, glm::vec4, std::less<>> Colours;
  std::map<std::string, BoxStyle, std::less<>> Boxes;
  std::map<std::string, TextStyle, std::less<>> Texts;
  std::unordered_map<std::string, int> Layers;

  // The colours must be read before the boxes and texts, because Read replaces colour names in
  // their attributes.
  Sheet() {
    const XmlFile file("styles/styles.xml");
    for (auto element : file.GetRoot().children("colours"))
      for (auto attribute : element.attributes()) Colours[attribute.name()] = FromText<glm::vec4>(attribute.value());
    // The number is the place in the list: "back,front" gives 0 and 1. A repeated name keeps its
    // first number and uses up none.
    for (const auto& name : Split(file.GetRoot().child("layers").attribute("order").value(), ',')) Layers.emplace(name, Layers.size());
    for (auto element : file.GetRoot().children("box")) Read(file, element, Boxes);
    for (auto element : file.GetRoot().children("text")) Read(file, element, Texts);
  }

 private:
  // <box name="card" like="dialog" Top="cream" …/>
  template <class Style>
  void Read(const XmlFile& file, pugi::xml_node element, std::map<std::string, Style, std::less<>>& styles) {
    // These are copies, because removing the attributes below ends the life of their text. They
    // are removed as they are not fields of a style.
    const std::string name = element.attribute("name").value(), like = element.attribute("like").value();
    element.remove_attribute("name");
    element.remove_attribute("like");
    if (!like.empty() && !styles.contains(like)) file.Fail(element, "there is no style " + like + " before it");
    auto& style = styles[name];
    // The base is copied before Fill, so the element's own attributes override it. The reference
    // to style stays valid, because a std::map doesn't move its entries on insertion.
    if (!like.empty()) style = styles[like];
    // An attribute whose whole value is the name of a colour gets that colour's numbers as text,
    // which Fill can then read like any other.
    for (auto attribute : element.attributes())
      if (auto found = Colours.find(attribute.value()); found != Colours.end()) attribute.set_value(Value(found->second).ToText().c_str());
    file.Fill(element, style);
  }
};

const Sheet& GetSheet() {
  static const Sheet sheet;
  return sheet;
}

void LogMissing(const std::string& what, const std::string& name) {
  // Widgets look up their styles on each paint, so without this set one wrong name would flood the
  // console.
  static std::set<std::string> logged;
  if (logged.insert(what + name).second) Console::Error("There is no " + what + " \"" + name + "\" in the style sheet.");
}

}  // namespace

// The tint colours the surface and the lip; border and shadow keep their own colours.
BoxShape BoxStyle::On(const Rect& area, const glm::vec4& tint) const {
  return {.Area = area,
          .Top = Top * tint,
          .Bottom = Bottom * tint,
          .Radius = Radius,
          .Border = Border,
          .BorderColour = BorderColour,
          .Lip = Lip,
          .LipColour = LipColour * tint,
          .Shadow = Shadow,
          .ShadowColour = ShadowColour,
          .ShadowOffset = ShadowOffset};
}

const BoxStyle& Styles::Box(const std::string& name) {
  if (auto found = GetSheet().Boxes.find(name); found != GetSheet().Boxes.end()) return found->second;
  LogMissing("box", name);
  // Static, because Box returns a reference that must outlive the call.
  static const BoxStyle standIn = [] {
    BoxStyle style;
    style.Top = style.Bottom = conspicuous;
    return style;
  }();
  return standIn;
}

glm::vec4 Styles::Colour(const std::string& name) {
  if (auto found = GetSheet().Colours.find(name); found != GetSheet().Colours.end()) return found->second;
  LogMissing("colour", name);
  return conspicuous;
}

int Styles::Layer(const std::string& name) {
  if (auto found = GetSheet().Layers.find(name); found != GetSheet().Layers.end()) return found->second;
  LogMissing("layer", name);
  return 0;
}

const TextStyle& Styles::Text(const std::string& name) {
  // Callers keep references into this map; an unordered_map leaves them valid when it grows.
  static std::unordered_map<std::string, TextStyle> combined;
  if (auto known = combined.find(name); known != combined.end()) return known->second;
  // For "title white" this is 5, which splits it into "title" and "white". Without a space it is
  // the full length, so the whole name is the style.
  const auto space = std::min(name.find(' '), name.size());
  // The entry is made even for an unknown style, which then keeps the default look.
  auto& style = combined[name];
  if (auto found = GetSheet().Texts.find(name.substr(0, space)); found != GetSheet().Texts.end())
    style = found->second;
  else
    LogMissing("text", name);
  if (space < name.size()) style.Colour = Colour(name.substr(space + 1));
  return style;
}

}  // namespace vantor::engine
