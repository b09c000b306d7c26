#pragma once
#include "engine/Binding/Binding.h"

namespace vantor::chat {

// Keeps the newest line of the list around its object in view. Whoever has scrolled up to read older ones is left there until he returns,
// or until the bound value changes.
class ScrollToEndBinding : public PathBinding {
 public:
  void OnEnable() override;
  void OnUpdate() override;
  FIELDS(ScrollToEndBinding, BASE(PathBinding))

 private:
  void Apply() override { isFollowing = true; }

  bool isFollowing = true;
  std::optional<float> shownOffset;
};

}  // namespace vantor::chat
