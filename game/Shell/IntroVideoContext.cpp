#include "game/Shell/IntroVideoContext.h"

#include "engine/Scene/Time.h"
#include "game/Shell/WindowManager.h"

namespace vantor::shell {

static const char* const pictures[] = {"Village", "Highway", "Harbour", "Forest", "Airport", "Title"};
static constexpr float secondsEach = 3;

void IntroVideoContext::PlayIntroVideo() { WindowManager::Instance->OpenWindow(WindowId, New<IntroVideoContext>()); }

IntroVideoContext::IntroVideoContext() {
  IsFullscreen = true;
  HasUpdate = true;
  Update(0);
}

// Also runs while the game is paused.
void IntroVideoContext::Update(float) {
  if (IsOpen()) elapsed += Time::UnscaledFrameTime();
  const auto picture = size_t(elapsed / secondsEach);
  if (picture >= std::size(pictures)) return Close(true);
  Picture = std::string(pictures[picture]);
  Text = "IntroVideo." + Picture.Get();
}

}  // namespace vantor::shell
