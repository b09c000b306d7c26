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

// Uses OGRE as an immediate-mode renderer that draws buffers with materials into the window or into textures.
class GraphicsDevice : Ogre::LogListener {
 public:
  GraphicsDevice(const std::string& windowHandle, glm::ivec2 size);

  // True if there is no GPU and the CPU does all rendering.
  bool IsSoftware() const;

  Ogre::RenderWindow& Screen() { return *screen; }
  void FitScreen(glm::ivec2 size);
  // OGRE pools depth buffers by size, so resizing the window would pile them up.
  void DropDepths() { System()._cleanupDepthBuffers(false); }

  // Directs drawing to a viewport of this target: left, top, width and height from 0 to 1.
  void SetTarget(Ogre::RenderTarget& target, const glm::vec4& part = {0, 0, 1, 1});
  // Adjusts a projection for the current target: textures are drawn upside down.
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
