#pragma once
#include "game/Features/Advertising/Providers/IAdService.h"
#include "game/Shell/IntroVideoContext.h"
#include "game/Shell/WindowManager.h"

namespace vantor::advertising {

// Plays the game's own film in place of every advertisement.
class LocalFilmService : public IAdService {
 public:
  void Load(AdKind, std::function<void(bool)> onAnswer) override { onAnswer(true); }
  void Show(AdKind, std::function<void(bool)> onClosed) override {
    const auto ending = std::make_shared<Ending>(std::move(onClosed));
    shell::WindowManager::Instance->OpenWindow(shell::IntroVideoContext::WindowId, New<shell::IntroVideoContext>(), nullptr,
                                               [ending](const Value& wasWatched) { ending->Tell(wasWatched.AsOr(false)); });
  }

 private:
  // A film whose window is taken away, or never opens, has ended, too.
  class Ending {
   public:
    explicit Ending(std::function<void(bool)> onClosed) : onClosed(std::move(onClosed)) {}
    Ending(const Ending&) = delete;
    ~Ending() { Tell(false); }
    void Tell(bool wasWatched) {
      if (const auto tell = std::exchange(onClosed, nullptr)) tell(wasWatched);
    }

   private:
    std::function<void(bool)> onClosed;
  };
};

}  // namespace vantor::advertising
