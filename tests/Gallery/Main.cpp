// Shows one of everything that the engine offers, and reports how fast it is drawn: xvfb-run -s "-screen 0 1280x720x24"
// build/vantor_gallery window=Options save=picture.png depots=250 measures a large headquarters instead. tell=1 prints where everything is
// in the end; with headless=1 that must be the same.
#include <chrono>
#include <ctime>
#include <iostream>
#include <map>

#include "engine/Graphics/Camera.h"
#include "engine/Presentation/Presenter.h"
#include "engine/Widgets/MessageBox.h"
#include "tests/Gallery/GallerySamples.h"
#include "tests/Gallery/GalleryScene.h"
#include "tests/Support/Gallery.h"
#include "tests/Support/TestContent.h"

using namespace vantor::engine;
using vantor::test::Gallery;

// CPU time in milliseconds, which is more telling than wall time on a shared machine.
static double Used(clockid_t clock) {
  timespec time;
  clock_gettime(clock, &time);
  return time.tv_sec * 1e3 + time.tv_nsec / 1e6;
}

// Measures the frames from its construction on.
class FrameTimer {
 public:
  void Print(int frames) const {
    const std::chrono::duration<float> seconds = std::chrono::steady_clock::now() - start;
    std::cout << frames << " frames, " << frames / seconds.count() << " a second; each took "
              << (Used(CLOCK_THREAD_CPUTIME_ID) - ownStart) / frames << " ms of this thread and "
              << (Used(CLOCK_PROCESS_CPUTIME_ID) - allStart) / frames << " ms of all\n";
  }

 private:
  std::chrono::steady_clock::time_point start = std::chrono::steady_clock::now();
  double ownStart = Used(CLOCK_THREAD_CPUTIME_ID), allStart = Used(CLOCK_PROCESS_CPUTIME_ID);
};

static std::map<std::string, std::string> ReadOptions(int count, char** words) {
  std::map<std::string, std::string> options{{"width", "1280"}, {"height", "720"}, {"smooth", "1"}, {"resolution", "1"},
                                             {"frames", "60"},  {"depots", "0"},   {"drag", "0"},   {"move", "0"},
                                             {"samples", "0"},  {"resize", "0"},   {"tell", "0"},   {"headless", "0"}};
  for (int i = 1; i < count; ++i) {
    std::string word = words[i];
    options[word.substr(0, word.find('='))] = word.substr(word.find('=') + 1);
  }
  return options;
}

static void AddOverviewCamera() {
  const auto camera = SceneObject::Create("Camera");
  camera->Tag = "MainCamera";
  camera->SetEulerAngles({43, -20, 0});
  camera->SetPosition(glm::vec3(-70, 0, 34) - camera->GetForward() * 76.f);
  camera->Add<Camera>()->Near = 2;
}

int main(int count, char** words) {
  auto options = ReadOptions(count, words);
  auto number = [&](const char* option) { return std::stof(options.at(option)); };

  vantor::test::TestContent content;
  Gallery::Register();
  const auto screen = New<vantor::test::GalleryScreen>();
  const bool showsSamples = number("samples") > 0, showsPictures = options.contains("pictures");
  const bool showsMade = showsSamples || showsPictures || number("depots") > 0;
  Frame made = MakeScene(number("depots"));
  if (showsSamples) AddSamples(made);
  if (showsMade)
    AddOverviewCamera();
  else
    Gallery::Open("GalleryStreet", screen);
  if (!showsSamples && !showsPictures) Gallery::Open("GalleryHud", screen);
  if (options.contains("window")) {
    screen->Show(options["window"]);
    Gallery::Open("GalleryWindow", screen);
  }
  if (options.contains("message")) MessageBox::Show("Fire station", options["message"]);

  const glm::ivec2 size(number("width"), number("height"));
  const auto presenter = number("headless") > 0 ? nullptr : std::make_unique<Presenter>(PresenterOptions{.Size = size});
  auto draw = [&] {
    Frame frame = showsMade ? made : SceneView::Collect();
    frame.Resolution = number("resolution");
    frame.SmoothEdges = number("smooth") > 0;
    frame.Cameras = {Camera::GetMain()->GetView()};
    auto widgets = showsSamples ? MakeSampleWidgets() : showsPictures ? MakePictureSheet(options["pictures"]) : DrawList();
    Widgets::Paint(widgets);
    presenter->Draw(frame, widgets);
  };

  FrameTimer timer;
  constexpr int Warm = 10;
  const int frames = number("frames") + Warm;
  for (int i = 0; i < frames; ++i) {
    if (i == Warm) timer = {};
    const glm::ivec2 sizes[] = {{960, 720}, {1600, 720}, {1280, 720}};
    if (number("resize") > 0 && i % 10 == 0) presenter->Resize(sizes[i / 10 % 3]);
    made.Models.back().Transform[3].x += number("move");
    auto& camera = Camera::GetMain()->GetObject();
    camera.SetPosition(camera.GetPosition() + glm::vec3(number("drag"), 0, 0));
    Input::Feed(presenter ? presenter->PollInput() : RawInput{.ScreenSize = VirtualSize(size)});
    World::Step(1 / 30.f, presenter ? std::function<void()>(draw) : nullptr);
  }
  if (number("tell") > 0) {
    std::cout << Gallery::Describe();
    return 0;
  }
  timer.Print(frames - Warm);
  if (options.contains("save")) Presenter::Save(presenter->CaptureScreen(), options["save"]);
}
