/*
 * Creates a manual Ogre texture as a render target and removes it from the texture manager on
 * destruction.
 */
#include "engine/Presentation/Canvas.h"

#include <Ogre.h>
#include <OgreDepthBuffer.h>

namespace vantor::engine {

Canvas::Canvas(glm::ivec2 size, int samples, Ogre::PixelFormat format) {
  // Gives each canvas its own name, since Ogre rejects duplicates within a group.
  static int count = 0;
  texture = Ogre::TextureManager::getSingleton().createManual("canvas/" + std::to_string(count++), Ogre::RGN_DEFAULT, Ogre::TEX_TYPE_2D,
                                                              size.x, size.y, 0, format, Ogre::TU_RENDERTARGET, nullptr, false, samples);
  // A depth texture serves as its own depth buffer, so none is attached from a pool.
  if (Ogre::PixelUtil::isDepth(format)) Target().setDepthBufferPool(Ogre::DepthBuffer::POOL_NO_DEPTH);
}

Canvas::~Canvas() {
  Target().removeAllViewports();
  Ogre::TextureManager::getSingleton().remove(texture);
}

Ogre::RenderTarget& Canvas::Target() { return *texture->getBuffer()->getRenderTarget(); }

void Canvas::Finish() { Target().swapBuffers(); }

}  // namespace vantor::engine
