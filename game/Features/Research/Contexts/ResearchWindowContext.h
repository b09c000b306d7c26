#pragma once
#include "game/Features/Research/Contexts/ResearchContext.h"
#include "game/UI/GameWindowContext.h"

namespace vantor::research {

// The window of the research building.
class ResearchWindowContext : public GameWindowContext {
 public:
  static constexpr const char* WindowId = "Research";

  Ptr<ResearchContext> Research;
  FIELDS(ResearchWindowContext, BASE(GameWindowContext), Research)
};

}  // namespace vantor::research
