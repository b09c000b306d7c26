#pragma once
#include <OgreTexture.h>

#include <glm/glm.hpp>

namespace vantor::engine {

// A picture on the graphics card that is first drawn and then shown.
class Canvas {
 public:
  // samples: how finely edges are smoothed, 0 for not at all
  Canvas(glm::ivec2 size, int samples, Ogre::PixelFormat format = Ogre::PF_BYTE_RGBA);
  ~Canvas();
  Canvas(const Canvas&) = delete;

  glm::ivec2 Size() const { return {texture->getWidth(), texture->getHeight()}; }
  int Samples() const { return texture->getFSAA(); }
  const Ogre::TexturePtr& Texture() const { return texture; }
  Ogre::RenderTarget& Target();
  // To be called when all is drawn: from now on the texture shows it.
  void Finish();

 private:
  Ogre::TexturePtr texture;
};

}  // namespace vantor::engine
