#pragma once
#include "engine/Core/XmlFile.h"
#include "engine/Graphics/Picture.h"

namespace vantor::engine {

// A file that maps names to pictures; Pictures.h shows the format.
class PictureFile {
 public:
  explicit PictureFile(const std::string& name) : file(name) {}

  void ReadInto(std::map<std::string, Picture>& pictures) const;

 private:
  Picture Read(pugi::xml_node element) const;
  IconPicture ReadIcon(pugi::xml_node element) const;
  ModelPicture ReadModel(pugi::xml_node element) const;
  ImagePicture ReadImage(pugi::xml_node element) const;

  XmlFile file;
};

}  // namespace vantor::engine
