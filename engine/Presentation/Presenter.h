#pragma once
#include <filesystem>
#include <memory>
#include <string>

#include "engine/Graphics/DrawList.h"
#include "engine/Graphics/Frame.h"
#include "engine/Graphics/Picture.h"
#include "engine/Input/RawInput.h"

namespace vantor::engine {

struct PresenterOptions {
  std::string Title = "Vantor";
  glm::ivec2 Size{1280, 720};
  bool Fullscreen = false;
  bool Hidden = false;
};

// The application window. It displays finished frames and returns the player's input. It holds no game state, so everything else runs
// without it.
class Presenter {
 public:
  explicit Presenter(const PresenterOptions& options);
  ~Presenter();

  RawInput PollInput();
  void Draw(const Frame& frame, const DrawList& widgets);

  void Resize(glm::ivec2 size);
  void SetFullscreen(bool fullscreen);

  // The last frame drawn, with or without the widgets.
  PixelPicture CaptureScreen();
  PixelPicture CaptureScene();
  static void Save(const PixelPicture& picture, const std::filesystem::path& pngFile);

  static void ShowFatalError(const std::string& message);  // in a system dialog; needs no Presenter

 private:
  struct Parts;
  std::unique_ptr<Parts> parts;
};

}  // namespace vantor::engine
