#include "tests/Support/Screen.h"

#include <thread>

#include "engine/Graphics/SceneView.h"
#include "engine/Presentation/Presenter.h"
#include "engine/Widgets/Widgets.h"
#include "game/Camera/CameraUtils.h"
#include "tests/Support/Ui.h"

namespace vantor::test {

static Presenter& DrawScreen() {
  static glm::ivec2 size = Widgets::GetScreenSize();
  static auto* const presenter = new Presenter({.Size = size});  // never closed: the driver may be gone before static objects are
  if (size != glm::ivec2(Widgets::GetScreenSize())) presenter->Resize(size = Widgets::GetScreenSize());
  presenter->PollInput();
  DrawList widgets;
  Widgets::Paint(widgets);
  presenter->Draw(SceneView::Collect(), widgets);
  return *presenter;
}

void Screen::SetUp() {
  if (std::getenv("VANTOR_PICTURES")) camera::CameraUtils::DrawnScene = [] { return DrawScreen().CaptureScene(); };
  if (!std::getenv("VANTOR_WATCH")) return;
  Ui::ShowFrame = [] {
    const auto next = std::chrono::steady_clock::now() + std::chrono::milliseconds(33);
    DrawScreen();
    std::this_thread::sleep_until(next);
  };
}

void Screen::Save(const std::string& name) {
  const char* folder = std::getenv("VANTOR_PICTURES");
  const char* prefix = std::getenv("VANTOR_PICTURES_OF");
  if (!folder || (prefix && !name.starts_with(prefix))) return;
  std::filesystem::create_directories(folder);
  DrawScreen();  // the first frame renders the pictures of models
  Presenter::Save(DrawScreen().CaptureScreen(), std::filesystem::path(folder) / (name + ".png"));
  if (!std::getenv("VANTOR_FORMATS")) return;
  const auto before = Widgets::GetScreenSize();
  for (const glm::ivec2 format : Formats) {
    Ui::SetScreen(format);
    Ui::Step();
    DrawScreen();
    Presenter::Save(DrawScreen().CaptureScreen(), std::filesystem::path(folder) / Format("{0}-{1}x{2}.png", name, format.x, format.y));
  }
  Ui::SetScreen(before);
}

}  // namespace vantor::test
