#include "game/Features/Help/Register.h"

#include "game/Core/Systems.h"
#include "game/Features/Help/Contexts/HelpContext.h"
#include "game/Features/Help/Contexts/HelpDepartmentContexts.h"
#include "game/Features/Help/Contexts/HelpEventContexts.h"
#include "game/Features/Help/Contexts/HelpGuideContexts.h"
#include "game/Features/Help/Systems/HelpSystem.h"
#include "game/Shell/GameContextBehaviour.h"
#include "game/UI/WindowModels.h"

namespace vantor::help {

void Register() {
  Systems::Register<HelpSystem>();
  Types::Register<HelpMainMenuWindowContext, HelpMenuWindowContext, HelpSupportWindowContext, HelpScreenGuideWindowContext,
                  HelpControlWindowContext, HelpMenuDepartmentWindowContext, HelpConstructionWindowContext, HelpUnitWindowContext,
                  HelpEventWindowContext, HelpObjectiveWindowContext, HelpControlItem, HelpParagraphContext, HelpScreenshotContext,
                  HelpAppropriateUnitsContext, HelpGenericWindowContext, HelpButtonContext>();
  ui::WindowModels::Register("HelpMainMenu", [](const Value&) {
    const auto root = shell::FindModel<HelpContext>()->Root.Get();
    return root ? root->GetWindowContext() : nullptr;
  });
}

}  // namespace vantor::help
