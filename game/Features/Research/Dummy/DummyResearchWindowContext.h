#pragma once
#include "game/Features/Research/Contexts/ResearchWindowContext.h"

namespace vantor::research {

// Sample data for laying the research window out without a game.
class DummyResearchWindowContext : public ResearchWindowContext {
 public:
  DummyResearchWindowContext();
  FIELDS(DummyResearchWindowContext, BASE(ResearchWindowContext))
};

}  // namespace vantor::research
