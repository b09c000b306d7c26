#pragma once
#include "game/UI/GameWindowContext.h"

namespace vantor::shell {

// A short film about the game. A tap skips it; if it plays to the end, its window returns true.
class IntroVideoContext : public GameWindowContext {
 public:
  static constexpr const char* WindowId = "IntroVideo";
  static constexpr const char* ShownPreference = "ShowIntro";  // 1 once the first start has played it
  static void PlayIntroVideo();

  IntroVideoContext();
  void Update(float seconds) override;

  Property<std::string> Picture;  // which of the loading screen's backdrops is shown
  Property<std::string> Text;     // a key
  FIELDS(IntroVideoContext, BASE(GameWindowContext), Picture, Text)

 private:
  float elapsed = 0;
};

}  // namespace vantor::shell
