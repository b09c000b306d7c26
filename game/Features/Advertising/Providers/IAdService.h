#pragma once
#include "engine/Core/Core.h"

namespace vantor::advertising {

enum class AdKind { RewardedVideo, Interstitial };

// A source of advertisements. Each is loaded, and can then be shown once.
class IAdService : public Object {
 public:
  virtual void Load(AdKind kind, std::function<void(bool isLoaded)> onAnswer) = 0;
  virtual void Show(AdKind kind, std::function<void(bool wasWatched)> onClosed) = 0;
};

}  // namespace vantor::advertising
