#include "game/Features/RealTimeOperations/Commands/CmdOpenInfoScreen.h"

#include "game/Features/Help/Contexts/HelpContext.h"
#include "game/Features/RealTimeOperations/Objects/Persons/VantorMobileObject.h"
#include "game/Features/RealTimeOperations/Prototypes/VantorBaseObjectType.h"

namespace vantor::realtimeoperations {

bool CmdOpenInfoScreen::CheckCaller(const Ptr<VantorMobileObject>& caller) const { return caller && caller->IsSquad(); }

void CmdOpenInfoScreen::PushActions(const CommandContext& context) const {
  help::HelpContext::OpenUnitHelp(context.caller->Prototype->Slug);
}

}  // namespace vantor::realtimeoperations
