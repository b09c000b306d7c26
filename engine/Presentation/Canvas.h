#pragma once
#include <OgreTexture.h>

#include <glm/glm.hpp>

namespace vantor::engine {

// A texture that can be rendered to and then displayed.
class Canvas {
 public:
  // samples is the multisampling level; 0 turns it off.
  Canvas(glm::ivec2 size, int samples, Ogre::PixelFormat format = Ogre::PF_BYTE_RGBA);
  ~Canvas();
  Canvas(const Canvas&) = delete;

  glm::ivec2 Size() const { return {texture->getWidth(), texture->getHeight()}; }
  int Samples() const { return texture->getFSAA(); }
  const Ogre::TexturePtr& Texture() const { return texture; }
  Ogre::RenderTarget& Target();
  // Call when drawing is complete, to make the result visible in the texture.
  void Finish();

 private:
  Ogre::TexturePtr texture;
};

}  // namespace vantor::engine
