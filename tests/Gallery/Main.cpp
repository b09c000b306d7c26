// Shows a scene that was put together by hand under screens with every widget, and tells how fast they are drawn:
//   xvfb-run -s "-screen 0 1280x720x24" build/vantor_gallery depots=250 window=Options save=picture.png
#include <chrono>
#include <ctime>
#include <iostream>
#include <map>

#include "engine/Binding/ContextHolder.h"
#include "engine/Graphics/Camera.h"
#include "engine/Input/Input.h"
#include "engine/Presentation/Presenter.h"
#include "engine/Scene/World.h"
#include "engine/Widgets/Widgets.h"
#include "tests/Gallery/GallerySamples.h"
#include "tests/Gallery/GalleryScene.h"
#include "tests/Support/GalleryScreen.h"
#include "tests/Support/TestContent.h"

using namespace vantor::engine;

// Milliseconds of computing time; they say more than the clock where others use the machine too.
static double Used(clockid_t clock) {
  timespec time;
  clock_gettime(clock, &time);
  return time.tv_sec * 1e3 + time.tv_nsec / 1e6;
}

static void Open(const std::string& scene, const Ptr<Context>& context) {
  for (const auto& root : World::LoadNow(scene, LoadMode::Additive)->GetRoots()) root->GetOrAdd<ContextHolder>()->SetContext(context);
}

int main(int count, char** words) {
  std::map<std::string, std::string> options{{"width", "1280"}, {"height", "720"}, {"smooth", "1"}, {"resolution", "1"},
                                             {"frames", "60"},  {"depots", "0"},   {"drag", "0"},   {"window", ""},
                                             {"samples", "0"},  {"move", "0"},     {"resize", "0"}};
  for (int i = 1; i < count; ++i) {
    std::string word = words[i];
    options[word.substr(0, word.find('='))] = word.substr(word.find('=') + 1);
  }
  auto number = [&](const char* option) { return std::stof(options.at(option)); };

  vantor::test::TestContent content;
  Presenter presenter({.Size = {number("width"), number("height")}});
  Frame frame = MakeScene(number("depots"));
  frame.Resolution = number("resolution");
  frame.SmoothEdges = number("smooth") > 0;
  const bool showsSamples = number("samples") > 0, showsPictures = options.contains("pictures");
  if (showsSamples) AddSamples(frame);

  Widgets::Register();
  Input::Register();
  const auto camera = SceneObject::Create("Camera");
  camera->Tag = "MainCamera";
  camera->SetEulerAngles({43, -20, 0});
  camera->Add<Camera>()->Near = 2;
  const auto screen = New<vantor::test::GalleryScreen>();
  if (!showsSamples && !showsPictures) Open("GalleryHud", screen);
  if (!options["window"].empty()) {
    screen->Show(options["window"]);
    Open("GalleryWindow", screen);
  }

  std::chrono::steady_clock::time_point start;
  double ownStart = 0, allStart = 0;
  constexpr int Warm = 10;
  const int frames = number("frames") + Warm;
  for (int i = 0; i < frames; ++i) {
    if (i == Warm) {
      start = std::chrono::steady_clock::now();
      ownStart = Used(CLOCK_THREAD_CPUTIME_ID);
      allStart = Used(CLOCK_PROCESS_CPUTIME_ID);
    }
    const glm::ivec2 sizes[] = {{960, 720}, {1600, 720}, {1280, 720}};
    if (number("resize") > 0 && i % 10 == 0) presenter.Resize(sizes[i / 10 % 3]);
    Input::Feed(presenter.PollInput());
    camera->SetPosition(glm::vec3(-70 + i * number("drag"), 0, 34) - camera->GetForward() * 76.f);
    World::Step(1 / 30.f, [&] {
      frame.Models.back().Transform[3].x += number("move");
      frame.Cameras = {camera->Get<Camera>()->GetView()};
      auto widgets = showsSamples ? MakeSampleWidgets() : showsPictures ? MakePictureSheet(options["pictures"]) : DrawList();
      Widgets::Paint(widgets);
      presenter.Draw(frame, widgets);
    });
  }
  std::chrono::duration<float> seconds = std::chrono::steady_clock::now() - start;
  std::cout << frames - Warm << " frames, " << (frames - Warm) / seconds.count() << " a second; each took "
            << (Used(CLOCK_THREAD_CPUTIME_ID) - ownStart) / (frames - Warm) << " ms of this thread and "
            << (Used(CLOCK_PROCESS_CPUTIME_ID) - allStart) / (frames - Warm) << " ms of all\n";
  if (options.contains("save")) Presenter::Save(presenter.CaptureScreen(), options["save"]);
}
