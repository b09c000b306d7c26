/*
 * Turns an XML file of picture entries into a map of pictures by name. ReadInto repeats an element
 * for each word of its list, writing the word into the attributes in place of the stars, and Read
 * picks the reader that fits the element's tag. The readers check that the glyph, model or file
 * exists, so a wrong entry is reported while loading and not when it is first shown.
 */
#include "engine/Graphics/PictureFile.h"

#include "engine/Core/TextValue.h"
#include "engine/Graphics/IconFont.h"
#include "engine/Graphics/ModelLibrary.h"
#include "engine/Storage/Resources.h"

namespace vantor::engine {

// Removing the attribute changes the document itself, since the node is only a handle. ReadIcon
// depends on this: any attribute that remains makes the element a glyph of its own.
static std::string TakeAttribute(pugi::xml_node element, const char* name) {
  std::string value = element.attribute(name).value();
  element.remove_attribute(name);
  return value;
}

static std::string FillStars(const std::string& text, const std::string& word) { return ReplaceAll(text, "*", word); }

// "B_*" expands to all models with that prefix.
static std::vector<std::string> Expand(const std::string& words) {
  std::vector<std::string> result;
  for (const std::string& word : Split(words, ',')) {
    if (word.ends_with('*')) {
      for (const std::string& model : ModelLibrary::Shared().GetNames()) {
        // A lone "*" has an empty prefix and matches all models.
        if (model.starts_with(word.substr(0, word.size() - 1))) result.push_back(model);
      }
    } else {
      result.push_back(word);
    }
  }
  return result;
}

void PictureFile::ReadInto(std::map<std::string, Picture>& pictures) const {
  const std::string folder = file.GetRoot().attribute("folder").value();
  for (pugi::xml_node element : file.GetRoot().children()) {
    const std::string name = folder + TakeAttribute(element, "name"), each = TakeAttribute(element, "each");
    // The texts are kept as written, because set_value overwrites them: after the first word there
    // would be no stars left for the second.
    std::vector<std::pair<pugi::xml_attribute, std::string>> texts;
    for (pugi::xml_attribute attribute : element.attributes()) texts.emplace_back(attribute, attribute.value());
    for (pugi::xml_node glyph : element.children()) {
      for (pugi::xml_attribute attribute : glyph.attributes()) texts.emplace_back(attribute, attribute.value());
    }
    // Without a list, a single empty word gives one pass. A list whose prefixes match no model
    // defines no pictures.
    for (const std::string& word : each.empty() ? std::vector<std::string>(1) : Expand(each)) {
      for (auto& [attribute, text] : texts) attribute.set_value(FillStars(text, word).c_str());
      const std::string fullName = FillStars(name, word);
      // The map is shared by all files read into it, so a name that is taken in another file fails
      // as well.
      if (!pictures.emplace(fullName, Read(element)).second) file.Fail(element, "there already is a picture " + fullName);
    }
  }
}

Picture PictureFile::Read(pugi::xml_node element) const {
  const std::string_view kind = element.name();
  if (kind == "icon") return ReadIcon(element);
  if (kind == "model") return ReadModel(element);
  if (kind == "image") return ReadImage(element);
  file.Fail(element, "a picture is an icon, a model or an image");
}

IconPicture PictureFile::ReadIcon(pugi::xml_node element) const {
  IconPicture icon;
  auto add = [&](pugi::xml_node glyph) {
    file.Fill(glyph, icon.Glyphs.emplace_back());
    if (!IconFont::Get().Find(icon.Glyphs.back().Glyph)) file.Fail(glyph, "the icon font has no " + icon.Glyphs.back().Glyph);
  };
  // The element's own glyph comes first and thus lies behind its children. An icon that had only a
  // name is skipped here and consists of its children alone.
  if (element.first_attribute()) add(element);
  for (pugi::xml_node glyph : element.children("glyph")) add(glyph);
  return icon;
}

ModelPicture PictureFile::ReadModel(pugi::xml_node element) const {
  ModelPicture picture;
  // Mesh is not filled from the file; Pictures::Find sets it when the picture is requested.
  file.Fill(element, picture);
  if (!ModelLibrary::Shared().Has(picture.Model)) file.Fail(element, "there is no model " + picture.Model);
  return picture;
}

ImagePicture PictureFile::ReadImage(pugi::xml_node element) const {
  auto image = Resources::Find(element.attribute("File").value());
  if (!image) file.Fail(element, "there is no such file");
  return {*image};
}

}  // namespace vantor::engine
