// Shows a scene and widgets that were put together by hand, and tells how fast they are drawn:
//   xvfb-run -s "-screen 0 1280x720x24" build/vantor_gallery depots=250 save=picture.png
#include <chrono>
#include <ctime>
#include <iostream>
#include <map>

#include "engine/Graphics/Projection.h"
#include "engine/Presentation/Presenter.h"
#include "tests/Gallery/GallerySamples.h"
#include "tests/Gallery/GalleryScene.h"
#include "tests/Gallery/GalleryWidgets.h"

using namespace vantor::engine;

// Milliseconds of computing time; they say more than the clock where others use the machine too.
static double Used(clockid_t clock) {
  timespec time;
  clock_gettime(clock, &time);
  return time.tv_sec * 1e3 + time.tv_nsec / 1e6;
}

int main(int count, char** words) {
  std::map<std::string, std::string> options{{"width", "1280"}, {"height", "720"}, {"smooth", "4"}, {"frames", "60"},
                                             {"depots", "0"},   {"drag", "0"},     {"window", "0"}, {"samples", "0"}};
  for (int i = 1; i < count; ++i) {
    std::string word = words[i];
    options[word.substr(0, word.find('='))] = word.substr(word.find('=') + 1);
  }
  auto number = [&](const char* option) { return std::stof(options.at(option)); };

  Presenter presenter({.Size = {number("width"), number("height")}, .Samples = int(number("smooth"))});
  Frame frame = MakeScene(number("depots"));
  const bool showsSamples = number("samples") > 0;
  if (showsSamples) AddSamples(frame);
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
    RawInput input = presenter.PollInput();
    glm::vec3 focus(-70 + i * number("drag"), 0, 34);
    glm::quat rotation = glm::quat(glm::radians(glm::vec3(43, -20, 0)));
    frame.Cameras = {{.Position = focus - rotation * glm::vec3(0, 0, 76), .Rotation = rotation, .Near = 2}};
    auto selected = Projection(frame.Cameras[0], input.ScreenSize).ToScreen({-46, 3, 46});
    presenter.Draw(frame, showsSamples ? MakeSampleWidgets() : MakeWidgets(input.ScreenSize, glm::vec2(*selected), number("window") > 0));
  }
  std::chrono::duration<float> seconds = std::chrono::steady_clock::now() - start;
  std::cout << frames - Warm << " frames, " << (frames - Warm) / seconds.count() << " a second; each took "
            << (Used(CLOCK_THREAD_CPUTIME_ID) - ownStart) / (frames - Warm) << " ms of this thread and "
            << (Used(CLOCK_PROCESS_CPUTIME_ID) - allStart) / (frames - Warm) << " ms of all\n";
  if (options.contains("save")) Presenter::Save(presenter.CaptureScreen(), options["save"]);
}
