#include "game/Features/Research/Register.h"

#include "game/Core/Systems.h"
#include "game/Features/Constructions/Contexts/ConstructionContext.h"
#include "game/Features/Research/Contexts/ResearchWindowContext.h"
#include "game/Features/Research/Dummy/DummyResearchWindowContext.h"
#include "game/Features/Research/Systems/ResearchSystem.h"
#include "game/UI/WindowModels.h"

namespace vantor::research {

static Ptr<GameWindowContext> MakeWindow(const Value& building) {
  const auto window = New<ResearchWindowContext>();
  window->Research = building.As<Ptr<constructions::ConstructionContext>>()->Research.Get();
  window->Research->Open();
  return window;
}

void Register() {
  Systems::Register<ResearchSystem>();
  Types::Register<ResearchWindowContext, DummyResearchWindowContext>();
  ui::WindowModels::Register(ResearchWindowContext::WindowId, MakeWindow);
}

}  // namespace vantor::research
