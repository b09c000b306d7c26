/*
 * Starts OGRE inside an existing window and then bypasses its scene rendering: callers choose a
 * target, clear it and draw objects one by one. SetTarget must come first, because ForTarget and
 * both clearing methods work on the viewport it stores. Log messages from OGRE are passed on to
 * the console if they are warnings or worse.
 */
#include "engine/Presentation/GraphicsDevice.h"

#include <Ogre.h>

#include <algorithm>
#include <glm/gtc/matrix_transform.hpp>

#include "engine/Core/Console.h"
#include "engine/Storage/Resources.h"

namespace vantor::engine {

GraphicsDevice::GraphicsDevice(const std::string& windowHandle, glm::ivec2 size) : log(std::make_unique<Ogre::LogManager>()) {
  // The log manager exists before the root, which then uses it instead of making its own, so
  // messages from startup reach the listener too.
  log->createLog("", true, false, true)->addListener(this);
  root = std::make_unique<Ogre::Root>("", "", "");
  for (const char* plugin : {"RenderSystem_GL3Plus", "Codec_STBI"}) root->loadPlugin(std::string(OGRE_PLUGIN_DIR "/") + plugin);
  root->setRenderSystem(root->getAvailableRenderers().front());
  // Initialises without a window, since the next lines create one inside the parent window.
  root->initialise(false);
  Ogre::NameValuePairList options{{"parentWindowHandle", windowHandle}, {"vsync", "false"}};
  screen = root->createRenderWindow("screen", size.x, size.y, false, &options);
  screen->setAutoUpdated(false);
  scene = root->createSceneManager();
  auto& resources = Ogre::ResourceGroupManager::getSingleton();
  resources.addResourceLocation(Resources::GetRoot() / "shaders", "FileSystem", Ogre::RGN_DEFAULT);
  // Shaders need a graphics context to compile, so resources are initialised only once the window
  // exists.
  resources.initialiseAllResourceGroups();
}

void GraphicsDevice::messageLogged(const std::string& message, Ogre::LogMessageLevel level, bool, const std::string&, bool&) {
  if (level >= Ogre::LML_WARNING) Console::Warn(message);
}

bool GraphicsDevice::IsSoftware() const {
  const std::string& name = root->getRenderSystem()->getCapabilities()->getDeviceName();
  // Looks for a part of the name, because drivers add details such as versions to it.
  return std::ranges::any_of(std::initializer_list{"llvmpipe", "softpipe", "SwiftShader"},
                             [&](const char* renderer) { return name.find(renderer) != std::string::npos; });
}

void GraphicsDevice::FitScreen(glm::ivec2 size) {
  if (size == glm::ivec2(screen->getWidth(), screen->getHeight())) return;
  screen->resize(size.x, size.y);
  screen->windowMovedOrResized();
}

void GraphicsDevice::SetTarget(Ogre::RenderTarget& target, const glm::vec4& part) {
  // Each target keeps one viewport that is resized for the part in use, so drawing to another part
  // takes another call.
  viewport = target.getNumViewports() > 0 ? target.getViewport(0) : target.addViewport(nullptr);
  viewport->setDimensions(part.x, part.y, part.z, part.w);
  System()._setViewport(viewport);
}

glm::mat4 GraphicsDevice::ForTarget(const glm::mat4& projection) const {
  // The flip is applied after the projection and negates the vertical clip coordinate: .5 becomes
  // -.5.
  return viewport->getTarget()->requiresTextureFlipping() ? glm::scale(glm::mat4(1), {1, -1, 1}) * projection : projection;
}

void GraphicsDevice::Clear(const glm::vec4& colour) {
  viewport->clear(Ogre::FBT_COLOUR | Ogre::FBT_DEPTH, Ogre::ColourValue(colour.r, colour.g, colour.b, colour.a));
}

void GraphicsDevice::ClearDepth() { viewport->clear(Ogre::FBT_DEPTH); }

void GraphicsDevice::SetClip(const Rect& pixels) {
  // Rounds outwards so that partly covered pixels stay visible: 10.6 to 20.2 becomes 10 to 21.
  System().setScissorTest(true, Ogre::Rect(pixels.Min.x, pixels.Min.y, std::ceil(pixels.Max.x), std::ceil(pixels.Max.y)));
}

void GraphicsDevice::EndClip() { System().setScissorTest(false); }

void GraphicsDevice::Draw(Ogre::Renderable& object, const Material& material) {
  // Renders at once, without a render queue, so the order of calls is the order on screen.
  for (Ogre::Pass* pass : material.Passes()) scene->_injectRenderWithPass(pass, &object, false);
}

}  // namespace vantor::engine
