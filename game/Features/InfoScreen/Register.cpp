#include "game/Features/InfoScreen/Register.h"

#include "game/Core/Systems.h"
#include "game/Features/InfoScreen/Contexts/InfoScreenContext.h"
#include "game/Features/InfoScreen/Contexts/InfoScreenWindowContext.h"
#include "game/Features/InfoScreen/Systems/InfoScreenSystem.h"
#include "game/Features/LevelUpInfo/Events/QueuedWindowEvent.h"
#include "game/Shell/GameContextBehaviour.h"
#include "game/UI/Contexts/WindowUIContext.h"
#include "game/UI/WindowModels.h"

namespace vantor::infoscreen {

// It waits for its turn among the other news.
static Ptr<GameWindowContext> QueueInfoScreen(const Value& number) {
  const auto screen = shell::FindModel<InfoScreenContext>();
  screen->EmergencyText = InfoScreenSystem::Instance->GetEmergencyScreenText();
  const auto window = New<InfoScreenWindowContext>();
  window->Number = number.As<int>();
  window->InfoScreenContext = screen;
  screen->EventManager->FireImmediately(levelupinfo::QueuedWindowEvent::Add, Ptr<levelupinfo::QueuedWindowContext>(window));
  return nullptr;
}

void Register() {
  Systems::Register<InfoScreenSystem>();
  Types::Register<InfoScreenWindowContext>();
  ui::WindowModels::Register("InfoScreen", QueueInfoScreen);
  ui::WindowUIContext::HasSeasonInfo = [] {
    return InfoScreenSystem::Instance && InfoScreenSystem::Instance->ShowInfoScreenThisSeason(InfoScreenSystem::SeasonInfoNumber);
  };
}

}  // namespace vantor::infoscreen
