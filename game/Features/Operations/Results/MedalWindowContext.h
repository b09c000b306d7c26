#pragma once
#include "game/Features/RealTimeOperations/Data/MedalType.h"
#include "game/UI/GameWindowContext.h"

namespace vantor::operations {

// Presents a medal that the player has won or, if there is none, a new best time.
class MedalWindowContext : public GameWindowContext {
 public:
  static constexpr const char* WindowId = "Medal";

  MedalWindowContext() = default;
  explicit MedalWindowContext(realtimeoperations::MedalType medal);

  Property<std::string> MedalName, MedalSprite;
  Property<glm::vec4> GlowColor, RaysColor, OutlineColor;
  Property<bool> IsMedalWindow;

  void OnClose();
  FIELDS(MedalWindowContext, BASE(GameWindowContext), MedalName, MedalSprite, GlowColor, RaysColor, OutlineColor, IsMedalWindow, OnClose)
};

}  // namespace vantor::operations
