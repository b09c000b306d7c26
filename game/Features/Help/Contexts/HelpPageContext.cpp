#include "game/Features/Help/Contexts/HelpPageContext.h"

#include "game/Features/Constructions/Components/ConstructionComponents.h"
#include "game/Features/Help/Contexts/HelpDepartmentContexts.h"
#include "game/Features/Help/Contexts/HelpEventContexts.h"
#include "game/Features/Help/Contexts/HelpGuideContexts.h"
#include "game/Shell/WindowManager.h"
#include "game/UI/Contexts/SupportContext.h"

namespace vantor::help {

FIELDS_OF(HelpPageContext, BASE(ui::GameEntityContext), Name, Icon, Description, WindowTitle, TypeId, SupportContext)

HelpPageContext::~HelpPageContext() = default;

HelpPageContext::HelpPageContext(std::string windowId) : WindowId(std::move(windowId)), SupportContext(New<ui::SupportContext>()) {}

void HelpPageContext::Init(const Ptr<core::EventManager>& eventManager, const Ptr<core::EntityManager>& entityManager, int entityId) {
  GameEntityContext::Init(eventManager, entityManager, entityId);
  HelpComponent = GetComponent<help::HelpComponent>();
  if (!HelpComponent) return;
  Name = HelpComponent->Title;
  Icon = HelpComponent->Icon;
  Description = HelpComponent->Description;
  WindowTitle = HelpComponent->WindowTitle;
  if (!HelpComponent->WindowId.empty()) WindowId = HelpComponent->WindowId;
  if (const auto type = GetComponent<constructions::TypeComponent>()) TypeId = type->TypeId;
  Fill();
}

Ptr<GameWindowContext> HelpPageContext::GetWindowContext() { throw std::logic_error("The help page " + Name.Get() + " has no window."); }

void HelpPageContext::Open(const Ptr<shell::Window>& parent) {
  shell::WindowManager::Instance->OpenWindow(WindowId, GetWindowContext(), parent);
}

void HelpMenuContext::Fill() {
  for (const int entityId : HelpComponent->Children) {
    const auto page = CreateContext(entityId);
    page->Init(EventManager, EntityManager, entityId);
    Children.Add(page);
  }
}

Ptr<HelpPageContext> HelpMenuContext::CreateContext(int entityId) const {
  const auto entry = EntityManager->GetComponent<help::HelpComponent>(entityId);
  switch (entry ? entry->Category : HelpCategory::Menu) {
    case HelpCategory::Construction:
      return New<HelpConstructionContext>(map);
    case HelpCategory::Department:
      return New<HelpMenuDepartmentContext>(map);
    case HelpCategory::Unit:
    case HelpCategory::Personnel:
      return New<HelpUnitContext>();
    case HelpCategory::PlayScreen:
      return New<HelpPlayScreenContext>();
    case HelpCategory::MissionScreen:
      return New<HelpMissionScreenContext>();
    case HelpCategory::ControlScreen:
      return New<HelpControlContext>();
    case HelpCategory::Control:
      return New<HelpControlItem>();
    case HelpCategory::Event:
      return New<HelpEventContext>();
    default:
      return New<HelpMenuContext>(map);
  }
}

Ptr<GameWindowContext> HelpMenuContext::GetWindowContext() { return New<HelpMenuWindowContext>(this); }
Ptr<GameWindowContext> HelpMainMenuContext::GetWindowContext() { return New<HelpMainMenuWindowContext>(this); }

}  // namespace vantor::help
