#include "game/Features/Help/Contexts/HelpContext.h"

#include "game/Core/Localization.h"
#include "game/Core/TypeIdComparator.h"
#include "game/Features/Help/Contexts/HelpDepartmentContexts.h"
#include "game/Features/Help/Events/HelpEvents.h"
#include "game/Features/Units/Data/UnitTypeIdConverter.h"
#include "game/Shell/GameContextBehaviour.h"
#include "game/Shell/WindowUtils.h"

namespace vantor::help {

template <class Page>
static bool OpenPage(const std::string& typeId) {
  const auto page = shell::FindModel<HelpContext>()->GetHelpContextByTypeId<Page>(typeId);
  if (page) page->Open();
  return bool(page);
}

// The help has no pages yet on what comes with much higher levels.
void HelpContext::OpenUnitHelp(const std::string& typeId) {
  const auto vehicle = units::UnitTypeIdConverter::ToCarTypeId(typeId);
  if (!OpenPage<HelpUnitContext>(vehicle)) WindowUtils::ShowInformationDialog("Unit." + vehicle, "Unit." + vehicle + ".Description");
}

// A statue, the event tent and the antennas have windows of their own.
static bool OpenDecoBoostHelp(const std::string& typeId) {
  static constexpr std::pair<bool (*)(TypeIdComparator::Id), const char*> windows[] = {
      {TypeIdComparator::IsFirefighterStatue, "HelpStatueFiredepartment"},
      {TypeIdComparator::IsPoliceStatue, "HelpStatuePolicedepartment"},
      {TypeIdComparator::IsMedicStatue, "HelpStatueMedicaldepartment"},
      {TypeIdComparator::IsTechStatue, "HelpStatueEngineerdepartment"},
      {TypeIdComparator::IsEventTent, "HelpOktoberfestzelt"},
      {TypeIdComparator::IsAntenna, "HelpAntennas"}};
  for (const auto& [fits, windowId] : windows)
    if (fits(typeId)) return bool(shell::WindowManager::Instance->OpenWindow(windowId, New<HelpSupportWindowContext>()));
  return false;
}

void HelpContext::OpenConstructionHelp(const std::string& typeId) {
  if (OpenDecoBoostHelp(typeId) || OpenPage<HelpConstructionContext>(typeId)) return;
  const auto key = "Building." + (Localization::Exists("Building." + typeId + ".Description") ? typeId : "Newer");
  WindowUtils::ShowInformationDialog(key + ".Name", key + ".Description");
}

void HelpContext::SetEventListeners() { Listen(HelpEvent::HelpInitialized, &HelpContext::OnHelpInitialized); }

void HelpContext::OnHelpInitialized(int rootEntityId) {
  if (!EntityManager->EntityIsAlive(rootEntityId)) return;  // a newer tree has replaced it
  Root = New<HelpMainMenuContext>(map);
  Root->Init(EventManager, EntityManager, rootEntityId);
}

}  // namespace vantor::help
