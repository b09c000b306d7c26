#pragma once
#include "engine/Graphics/Picture.h"

namespace vantor::engine {

// Every picture that widgets can show, by its name. The files of content/pictures say what a name leads to:
//
//   <pictures folder="Icons/Commands/">
//     <icon name="douse" Glyph="water" Colour="#54bfe8"/>
//     <icon name="heal"> <glyph Glyph="shield" Colour="#ff8a2b"/> <glyph Glyph="plus" Size=".6"/> </icon>
//     <model name="ladder" Model="F_CAR_DL" Yaw="40"/>
//     <image name="map" File="pictures/map.png"/>
//     <model name="icon_*" each="F_CAR_RW, B_*" Model="*"/>
//   </pictures>
//
// The last entry defines one picture for each word of the list, which replaces the stars; "B_*" stands for all models with that prefix.
// Some names need no entry: "icon/GLYPH" is a glyph of the icon font in white, and "model/MODEL", or just the model's name, is a model.
class Pictures {
 public:
  // Never empty: a missing picture is logged once and gets a conspicuous placeholder.
  static Picture Find(const std::string& name);
  static IconPicture MakePlaceholder();
  static bool Exists(const std::string& name);
  // The names in a folder and its subfolders, in alphabetical order.
  static std::vector<std::string> List(const std::string& folder);

  // For pictures made at run time. Pictures are cached by name, so each one needs a new name.
  static void Add(const std::string& name, Picture picture);
  static void Remove(const std::string& name);
  static int GetRemovalCount();  // lets whoever caches pictures notice that some were removed
};

}  // namespace vantor::engine
