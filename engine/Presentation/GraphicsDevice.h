#pragma once
#include <OgreLogManager.h>
#include <OgreRenderable.h>
#include <OgreRoot.h>

#include <glm/glm.hpp>
#include <memory>
#include <string>

#include "engine/Graphics/Rect.h"
#include "engine/Presentation/Material.h"

namespace vantor::engine {

// OGRE as a plain drawing library: it draws buffers with materials into the window or into textures, one after another.
class GraphicsDevice : Ogre::LogListener {
 public:
  GraphicsDevice(const std::string& windowHandle, glm::ivec2 size);
  ~GraphicsDevice();

  // The processor does all the drawing, because there is no graphics card.
  bool IsSoftware() const;

  Ogre::RenderWindow& Screen() { return *screen; }
  void FitScreen(glm::ivec2 size);
  // Depths are kept for further canvases of the same size. A window that is being resized would pile them up.
  void DropDepths() { System()._cleanupDepthBuffers(false); }

  // All that is drawn next goes into a part of this target, given by its left, top, width and height from 0 to 1.
  void SetTarget(Ogre::RenderTarget& target, const glm::vec4& part = {0, 0, 1, 1});
  // A projection as this target needs it: textures are drawn upside down.
  glm::mat4 ForTarget(const glm::mat4& projection) const;
  void Clear(const glm::vec4& colour);
  void ClearDepth();
  void SetClip(const Rect& pixels);
  void EndClip();
  void Draw(Ogre::Renderable& object, const Material& material);

 private:
  Ogre::RenderSystem& System() { return *root->getRenderSystem(); }
  void messageLogged(const std::string& message, Ogre::LogMessageLevel level, bool maskDebug, const std::string& log, bool& skip) override;

  std::unique_ptr<Ogre::LogManager> log;
  std::unique_ptr<Ogre::Root> root;
  Ogre::RenderWindow* screen = nullptr;
  Ogre::SceneManager* scene = nullptr;
  Ogre::Viewport* viewport = nullptr;
};

}  // namespace vantor::engine
