#pragma once
#include "game/UI/GameWindowContext.h"

namespace vantor::shell {

// A short film about the game. It ends by itself, then its window returns true, or with a tap.
class IntroVideoContext : public GameWindowContext {
 public:
  static constexpr const char* WindowId = "IntroVideo";
  static constexpr const char* ShownPreference = "ShowIntro";  // 1 once the first start has played it
  static void PlayIntroVideo();

  IntroVideoContext();
  void Update(float seconds) override;

  Property<std::string> Picture;  // the one of the scenes behind the loading screen that shows
  Property<std::string> Text;     // a key
  FIELDS(IntroVideoContext, BASE(GameWindowContext), Picture, Text)

 private:
  float elapsed = 0;
};

}  // namespace vantor::shell
