/*
 * Looks up pictures by name in one map, which holds the entries of the picture files as well as
 * those added at run time. Names not in the map may still stand for a glyph or a model, which
 * FindUnlisted works out on each call. Every access to the map goes through GetListed, whose first
 * call reads the files.
 */
#include "engine/Graphics/Pictures.h"

#include "engine/Core/Console.h"
#include "engine/Graphics/IconFont.h"
#include "engine/Graphics/ModelLibrary.h"
#include "engine/Graphics/PictureFile.h"
#include "engine/Storage/Resources.h"

namespace vantor::engine {

static std::map<std::string, Picture>& GetListed() {
  // If a file throws, the static stays uninitialized and the next call reads everything again.
  static std::map<std::string, Picture> pictures = [] {
    std::map<std::string, Picture> read;
    for (const std::string& file : Resources::List("pictures")) {
      if (file.ends_with(".xml")) PictureFile(file).ReadInto(read);
    }
    return read;
  }();
  return pictures;
}

static IconPicture MakeIcon(const std::string& glyph, const glm::vec4& colour = glm::vec4(1)) {
  IconPicture icon{std::vector<IconGlyph>(1)};
  icon.Glyphs[0].Glyph = glyph;
  icon.Glyphs[0].Colour = colour;
  return icon;
}

static std::optional<Picture> FindUnlisted(const std::string& name) {
  constexpr std::string_view IconFolder = "icon/", ModelFolder = "model/";
  if (name.starts_with(IconFolder)) {
    std::string glyph = name.substr(IconFolder.size());
    if (IconFont::Get().Find(glyph)) return MakeIcon(glyph);
  } else if (name.starts_with(ModelFolder) || ModelLibrary::Shared().Has(name)) {
    ModelPicture picture;
    picture.Model = name.starts_with(ModelFolder) ? name.substr(ModelFolder.size()) : name;
    return picture;
  }
  return std::nullopt;
}

Picture Pictures::Find(const std::string& name) {
  auto listed = GetListed().find(name);
  // Listed pictures come first, so an entry can carry a model's name and show it with another yaw
  // or pitch.
  std::optional<Picture> picture = listed != GetListed().end() ? listed->second : FindUnlisted(name);
  if (!picture) {
    Console::Warn("There is no picture \"" + name + "\".");
    return MakePlaceholder();
  }
  // The mesh goes into the copy that is returned. The map's own entry stays without one, so
  // listing a model doesn't load it.
  if (auto* model = std::get_if<ModelPicture>(&*picture)) model->Mesh = ModelLibrary::Shared().Get(model->Model);
  return *picture;
}

IconPicture Pictures::MakePlaceholder() { return MakeIcon("help-circle", {1, 0, .8f, 1}); }

bool Pictures::Exists(const std::string& name) { return GetListed().contains(name) || FindUnlisted(name); }

std::vector<std::string> Pictures::List(const std::string& folder) {
  std::vector<std::string> names;
  for (const auto& [name, picture] : GetListed()) {
    // This compares only the beginning of the name: without its closing slash, "Icons/Com" would
    // also match "Icons/Commands/".
    if (name.starts_with(folder)) names.push_back(name);
  }
  return names;
}

// Replacing a picture doesn't raise the removal count, so caches can't notice it that way.
void Pictures::Add(const std::string& name, Picture picture) { GetListed().insert_or_assign(name, std::move(picture)); }

static int removalCount = 0;

// Erasing an unknown name adds 0. A cache compares the count with the one it saw last.
void Pictures::Remove(const std::string& name) { removalCount += int(GetListed().erase(name)); }
int Pictures::GetRemovalCount() { return removalCount; }

}  // namespace vantor::engine
