#include "game/Features/Help/Register.h"

#include "game/Core/Systems.h"
#include "game/Features/Help/Contexts/HelpContext.h"
#include "game/Features/Help/Contexts/HelpDepartmentContexts.h"
#include "game/Features/Help/Contexts/HelpEventContexts.h"
#include "game/Features/Help/Contexts/HelpGuideContexts.h"
#include "game/Features/Help/Systems/HelpSystem.h"
#include "game/Shell/GameRootContext.h"
#include "game/UI/WindowModels.h"

namespace vantor::help {

void Register() {
  Systems::Register<HelpSystem>();
  Types::Register<HelpMainMenuWindowContext, HelpMenuWindowContext, HelpSupportWindowContext, HelpScreenGuideWindowContext,
                  HelpControlWindowContext, HelpMenuDepartmentWindowContext, HelpConstructionWindowContext, HelpUnitWindowContext,
                  HelpEventWindowContext, HelpObjectiveWindowContext, HelpControlItem, HelpParagraphContext, HelpScreenshotContext,
                  HelpAppropriateUnitsContext, HelpGenericWindowContext, HelpButtonContext>();
  ui::WindowModels::Register("HelpMainMenu", [](const auto& root, const Value&) {
    return root->Help->Root.Get() ? root->Help->Root->GetWindowContext() : nullptr;
  });
}

}  // namespace vantor::help
