#pragma once
#include <OgreImage.h>

#include <memory>
#include <unordered_map>

#include "engine/Graphics/Pictures.h"
#include "engine/Presentation/ScenePainter.h"

namespace vantor::engine {

// The widgets' pictures on the GPU, each created when it is first shown.
class PictureStore {
 public:
  // A picture is either icon glyphs or a texture.
  struct Entry {
    std::vector<IconGlyph> Glyphs;
    Ogre::TexturePtr Texture;
  };

  explicit PictureStore(ScenePainter& painter) : painter(painter) {}
  ~PictureStore();

  // Call between frames: releases the pictures that were removed.
  void StartFrame();
  const Entry& Find(const std::string& name);

 private:
  Entry Load(const IconPicture& icon) { return {icon.Glyphs, nullptr}; }
  Entry Load(const ModelPicture& model);
  Entry Load(const ImagePicture& image);
  Entry Load(const PixelPicture& pixels);
  Entry Upload(Ogre::Image& image);
  static void Release(const Entry& entry);

  ScenePainter& painter;
  std::unordered_map<std::string, Entry> entries;
  int knownRemovals = 0;           // of pictures
  std::unique_ptr<Canvas> studio;  // models are drawn here with smooth edges, which takes several times a picture's memory
};

}  // namespace vantor::engine
