#include "engine/Graphics/Pictures.h"

#include "engine/Core/Console.h"
#include "engine/Core/TextValue.h"
#include "engine/Core/XmlFile.h"
#include "engine/Graphics/IconFont.h"
#include "engine/Graphics/ModelLibrary.h"
#include "engine/Storage/Resources.h"

namespace vantor::engine {
namespace {

constexpr std::string_view IconFolder = "icon/", ModelFolder = "model/";

class Book {
 public:
  Book() {
    for (const std::string& file : Resources::List("pictures")) {
      if (file.ends_with(".xml")) Read(XmlFile(file));
    }
  }

  std::map<std::string, Picture> Entries;

 private:
  void Read(const XmlFile& file) {
    const std::string folder = file.GetRoot().attribute("folder").value();
    for (pugi::xml_node element : file.GetRoot().children()) {
      const std::string name = folder + Take(element, "name"), each = Take(element, "each");
      std::vector<std::pair<pugi::xml_attribute, std::string>> texts;
      auto collect = [&](pugi::xml_node node) {
        for (pugi::xml_attribute attribute : node.attributes()) texts.emplace_back(attribute, attribute.value());
      };
      collect(element);
      for (pugi::xml_node glyph : element.children()) collect(glyph);
      for (const std::string& word : each.empty() ? std::vector<std::string>(1) : Words(each)) {
        for (auto& [attribute, text] : texts) attribute.set_value(Filled(text, word).c_str());
        if (!Entries.emplace(Filled(name, word), ReadPicture(file, element)).second)
          file.Fail(element, "there already is a picture " + Filled(name, word));
      }
    }
  }

  static std::string Take(pugi::xml_node element, const char* attribute) {
    std::string value = element.attribute(attribute).value();
    element.remove_attribute(attribute);
    return value;
  }

  static std::string Filled(std::string text, const std::string& word) {
    for (size_t star; (star = text.find('*')) != std::string::npos;) text.replace(star, 1, word);
    return text;
  }

  // "B_*" stands for all models whose names begin so.
  static std::vector<std::string> Words(const std::string& each) {
    std::vector<std::string> words;
    for (const std::string& word : Split(each, ',')) {
      if (!word.ends_with('*'))
        words.push_back(word);
      else
        std::ranges::copy_if(ModelLibrary::Shared().GetNames(), std::back_inserter(words),
                             [&](const std::string& model) { return model.starts_with(word.substr(0, word.size() - 1)); });
    }
    return words;
  }

  static Picture ReadPicture(const XmlFile& file, pugi::xml_node element) {
    const std::string_view kind = element.name();
    if (kind == "icon") return ReadIcon(file, element);
    if (kind == "model") return ReadModel(file, element);
    if (kind == "image") return ReadImage(file, element);
    file.Fail(element, "a picture is an icon, a model or an image");
  }

  static Picture ReadIcon(const XmlFile& file, pugi::xml_node element) {
    IconPicture icon;
    auto add = [&](pugi::xml_node glyph) {
      file.Fill(glyph, icon.Glyphs.emplace_back());
      if (!IconFont::Get().Find(icon.Glyphs.back().Glyph)) file.Fail(glyph, "the icon font has no " + icon.Glyphs.back().Glyph);
    };
    if (element.first_attribute()) add(element);
    for (pugi::xml_node glyph : element.children("glyph")) add(glyph);
    return icon;
  }

  static Picture ReadModel(const XmlFile& file, pugi::xml_node element) {
    ModelPicture picture;
    file.Fill(element, picture);
    if (!ModelLibrary::Shared().Has(picture.Model)) file.Fail(element, "there is no model " + picture.Model);
    return picture;
  }

  static Picture ReadImage(const XmlFile& file, pugi::xml_node element) {
    auto image = Resources::Find(element.attribute("File").value());
    if (!image) file.Fail(element, "there is no such file");
    return ImagePicture{*image};
  }
};

Book& GetBook() {
  static Book book;
  return book;
}

IconPicture MakeIcon(const std::string& glyph, const glm::vec4& colour = glm::vec4(1)) {
  IconPicture icon{std::vector<IconGlyph>(1)};
  icon.Glyphs[0].Glyph = glyph;
  icon.Glyphs[0].Colour = colour;
  return icon;
}

std::optional<Picture> FindUnlisted(const std::string& name) {
  if (name.starts_with(IconFolder)) {
    std::string glyph = name.substr(IconFolder.size());
    if (IconFont::Get().Find(glyph)) return MakeIcon(glyph);
  }
  if (name.starts_with(ModelFolder)) {
    ModelPicture picture;
    picture.Model = name.substr(ModelFolder.size());
    return picture;
  }
  return std::nullopt;
}

}  // namespace

Picture Pictures::Find(const std::string& name) {
  auto found = GetBook().Entries.find(name);
  std::optional<Picture> picture = found != GetBook().Entries.end() ? found->second : FindUnlisted(name);
  if (!picture) {
    Console::Warn("There is no picture \"" + name + "\".");
    return StandIn();
  }
  if (auto* model = std::get_if<ModelPicture>(&*picture); model && !model->Mesh) model->Mesh = ModelLibrary::Shared().Get(model->Model);
  return *picture;
}

IconPicture Pictures::StandIn() { return MakeIcon("help-circle", {1, 0, .8f, 1}); }

bool Pictures::Exists(const std::string& name) { return GetBook().Entries.contains(name) || FindUnlisted(name); }

std::vector<std::string> Pictures::List(const std::string& folder) {
  std::vector<std::string> names;
  for (const auto& [name, picture] : GetBook().Entries) {
    if (name.starts_with(folder)) names.push_back(name);
  }
  return names;
}

void Pictures::Add(const std::string& name, Picture picture) { GetBook().Entries.insert_or_assign(name, std::move(picture)); }

}  // namespace vantor::engine
