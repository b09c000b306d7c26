/*
 * Connects the window, the graphics device and the painters, and passes input back. Draw fits the
 * screen and the canvas to the window, paints the scene into the canvas and hands it to the widget
 * painter. PollInput also decides whether the display may sleep. The capture methods copy pixels
 * back to memory, in the form that Save writes.
 */
#include "engine/Presentation/Presenter.h"

#include <Ogre.h>
#include <SDL.h>
#include <spawn.h>
#include <sys/wait.h>
#include <unistd.h>

#include <fstream>
#include <thread>

#include "engine/Core/Console.h"
#include "engine/Input/ScreenSleep.h"
#include "engine/Presentation/WidgetPainter.h"
#include "engine/Presentation/Window.h"
#include "engine/Scene/Time.h"
#include "engine/Storage/Notifications.h"
#include "engine/Widgets/TextInput.h"

namespace vantor::engine {

// In dependency order: each member may use those above it.
struct Presenter::Parts {
  // The window comes first, since the device needs its handle. Destruction runs in reverse, so the
  // pictures release their textures while the device still exists.
  explicit Parts(const PresenterOptions& options)
      : window(options.Title, options.Size, options.Fullscreen, options.Hidden), device(window.Handle(), window.SizeInPixels()) {}

  void FitCanvas(const Frame& frame);

  Window window;
  GraphicsDevice device;
  ScenePainter scene{device};
  PictureStore pictures{scene};
  WidgetPainter widgets{device, pictures};
  std::unique_ptr<Canvas> canvas;
  double lastInputAt = 0;
};

// Uses the desktop's own tool. The texts are passed as arguments, never through a shell.
static void ShowOnDesktop(const Notification& notification) {
  // The double dash ends the options, so a title such as "-5" is taken as text.
  const char* words[] = {"notify-send", "--", notification.Title.c_str(), notification.Text.c_str(), nullptr};
  pid_t process = 0;
  if (posix_spawnp(&process, words[0], nullptr, nullptr, const_cast<char**>(words), environ) != 0)
    return Console::Print(notification.Title + ": " + notification.Text);
  // A child that nobody waits for stays a zombie. The detached thread waits without holding up the
  // frame.
  std::thread([process] { waitpid(process, nullptr, 0); }).detach();
}

Presenter::Presenter(const PresenterOptions& options) : parts(std::make_unique<Parts>(options)) { Notifications::Shower = &ShowOnDesktop; }
// Defined here because unique_ptr needs the complete Parts to destroy it.
Presenter::~Presenter() = default;

RawInput Presenter::PollInput() {
  std::optional<Rect> typedInto;
  if (const auto field = TextInput::GetFocused())
    typedInto = {field->ToScreen(field->GetArea().Min), field->ToScreen(field->GetArea().Max)};
  parts->window.OfferKeyboard(typedInto);
  auto input = parts->window.Poll();
  if (!input.Touches.empty() || !input.Keys.empty()) parts->lastInputAt = Time::RealNow();
  const bool maySleep = parts->window.IsMinimised() || Time::RealNow() - parts->lastInputAt >= ScreenSleep::KeepAwakeFor;
  maySleep ? SDL_EnableScreenSaver() : SDL_DisableScreenSaver();
  return input;
}

void Presenter::Resize(glm::ivec2 size) { parts->window.Resize(size); }
void Presenter::SetFullscreen(bool fullscreen) { parts->window.SetFullscreen(fullscreen); }

void Presenter::Draw(const Frame& frame, const DrawList& widgets) {
  if (parts->window.IsMinimised()) return;
  parts->device.FitScreen(parts->window.SizeInPixels());
  // Needed even without cameras, as the sample count is read below.
  parts->FitCanvas(frame);
  if (!frame.Cameras.empty()) parts->scene.Draw(frame, *parts->canvas);
  // The last argument is true only if smooth edges are wanted but the canvas has no multisampling,
  // as in software.
  parts->widgets.Draw(widgets, frame.Cameras.empty() ? nullptr : parts->canvas.get(), frame.SmoothEdges && parts->canvas->Samples() == 0);
}

void Presenter::Parts::FitCanvas(const Frame& frame) {
  // Fractions are cut off and at least one pixel remains: 1281 x 720 at 0.5 gives 640 x 360.
  glm::ivec2 size = glm::max(glm::vec2(window.SizeInPixels()) * frame.Resolution, 1.f);
  int samples = frame.SmoothEdges && !device.IsSoftware() ? 4 : 0;  // in software, multisampling would double the frame time
  if (canvas && canvas->Size() == size && canvas->Samples() == samples) return;
  if (canvas) {
    // The old canvas goes first, so that the two do not exist together.
    canvas.reset();
    device.DropDepths();
  }
  canvas = std::make_unique<Canvas>(size, samples);
}

PixelPicture Presenter::CaptureScene() {
  if (!parts->canvas) return {};
  PixelPicture picture{parts->canvas->Size()};
  picture.Bytes.resize(size_t(picture.Size.x) * picture.Size.y * 4);
  parts->canvas->Texture()->getBuffer()->blitToMemory(
      Ogre::PixelBox(picture.Size.x, picture.Size.y, 1, Ogre::PF_BYTE_RGBA, picture.Bytes.data()));
  return picture;
}

PixelPicture Presenter::CaptureScreen() {
  PixelPicture picture{{parts->device.Screen().getWidth(), parts->device.Screen().getHeight()}};
  picture.Bytes.resize(size_t(picture.Size.x) * picture.Size.y * 4);
  Ogre::Box all(0, 0, picture.Size.x, picture.Size.y);
  parts->device.Screen().copyContentsToMemory(all, Ogre::PixelBox(all, Ogre::PF_BYTE_RGBA, picture.Bytes.data()),
                                              Ogre::RenderTarget::FB_AUTO);
  return picture;
}

void Presenter::Save(const PixelPicture& picture, const std::filesystem::path& pngFile) {
  std::vector<uint8_t> bytes = picture.Bytes;
  Ogre::Image image;
  image.loadDynamicImage(bytes.data(), picture.Size.x, picture.Size.y, Ogre::PF_BYTE_RGBA);
  // Opening empties an existing file, so encoding comes first: if it fails, that file is
  // untouched.
  const auto png = image.encode("png")->getAsString();
  std::ofstream file(pngFile, std::ios::binary);
  const bool isOpen = file.is_open();
  // The flush brings out a late error such as a full disk, which the stream's destructor would
  // swallow.
  if (file.write(png.data(), static_cast<std::streamsize>(png.size())).flush()) return;
  // Removes a half-written file, but nothing that could not be opened or that is no regular file,
  // such as a device.
  if (std::error_code ignored; isOpen && std::filesystem::is_regular_file(pngFile, ignored)) std::filesystem::remove(pngFile, ignored);
  throw InvalidOperationError("The picture can't be written to " + pngFile.string() + ".");
}

void Presenter::ShowFatalError(const std::string& message) {
  SDL_ShowSimpleMessageBox(SDL_MESSAGEBOX_ERROR, PresenterOptions().Title.c_str(), message.c_str(), nullptr);
}

}  // namespace vantor::engine
