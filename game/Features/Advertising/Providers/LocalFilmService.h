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
    shell::WindowManager::Instance->OpenWindow(shell::IntroVideoContext::WindowId, New<shell::IntroVideoContext>(), nullptr,
                                               [onClosed](const Value& wasWatched) { onClosed(wasWatched.AsOr(false)); });
  }
};

}  // namespace vantor::advertising
