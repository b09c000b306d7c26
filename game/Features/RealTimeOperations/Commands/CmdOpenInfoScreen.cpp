#include "game/Features/RealTimeOperations/Commands/CmdOpenInfoScreen.h"

#include "game/Features/Help/Contexts/HelpContext.h"
#include "game/Features/RealTimeOperations/Objects/Persons/VantorMobileObject.h"
#include "game/Features/RealTimeOperations/Prototypes/VantorBaseObjectType.h"
#include "game/Features/RealTimeOperations/Session/GameSession.h"
#include "game/Features/Units/Utils/UnitTypeIdConverter.h"
#include "game/Shell/GameContextBehaviour.h"
#include "game/Shell/GameRootContext.h"
#include "game/Shell/WindowManager.h"

namespace vantor::realtimeoperations {

bool CmdOpenInfoScreen::CheckCaller(const Ptr<VantorMobileObject>& caller) const { return caller && caller->IsSquad(); }

bool CmdOpenInfoScreen::PushActions(const CommandContext& context) const {
  const auto& help = shell::GameContextBehaviour::Instance->GetGameRootContext()->Help;
  const auto page = help->GetHelpContextByTypeId(units::UnitTypeIdConverter::ToCarTypeId(context.caller->Prototype->Slug));
  if (!page) return false;
  shell::WindowManager::Instance->OpenWindow(page->WindowId, page);
  GameSession::Instance().StopEventTime();
  return true;
}

}  // namespace vantor::realtimeoperations
