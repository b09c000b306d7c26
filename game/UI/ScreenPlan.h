#pragma once
#include "engine/Graphics/Rect.h"
#include "engine/Scene/SceneObject.h"

namespace vantor::ui {

// Whatever is on the screen makes room for all that comes before it here.
ENUM(ScreenRank, Control, Advice, Warning, Scene, RingMenu, Mark, Icon)

// On a widget that must stay visible and touchable.
class KeepClear : public Behaviour {
 public:
  ScreenRank Rank = ScreenRank::Control;

  void OnEnable() override;
  void OnDisable() override;
  FIELDS(KeepClear, BASE(Behaviour), Rank)
};

// What is taken of the screen, collected once a frame.
class ScreenPlan {
 public:
  static const ScreenPlan& Get();
  // Where the player sees a person or something of that size; nullopt behind the camera.
  static std::optional<Rect> Locate(glm::vec3 place);
  // Whether enough of what stands there for a finger is on the screen, and nothing that comes before this rank covers it.
  static bool IsSeen(glm::vec3 place, ScreenRank rank = ScreenRank::Scene);

  // Whether the area is on the screen, and nothing that comes before this rank lies there.
  bool IsFree(const Rect& area, ScreenRank rank = ScreenRank::Scene) const;
  bool IsTakenBy(ScreenRank rank, const Rect& area) const;  // whether anything of this rank lies there
  // The nearest place for the area that is free for this rank and of the others; if there is none, the one that covers least.
  Rect FindRoom(const Rect& area, ScreenRank rank, const std::vector<Rect>& others = {}) const;

 private:
  struct Taken {
    Rect Area;
    ScreenRank Rank;
  };
  void Collect();

  std::vector<Taken> taken;
  int64_t frame = -1;
};

}  // namespace vantor::ui
