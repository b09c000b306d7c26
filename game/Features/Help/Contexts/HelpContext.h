#pragma once
#include "game/Features/Help/Contexts/HelpPageContext.h"

namespace vantor::help {

// The pages of the help, and the ways into them from other screens.
class HelpContext : public GameContext {
 public:
  explicit HelpContext(Ref<constructions::MapContext> map = nullptr) : map(std::move(map)) {}

  Property<Ptr<HelpMainMenuContext>> Root;  // null until the help is built

  static void OpenUnitHelp(const std::string& typeId);  // a crew member's is that of its vehicle
  static void OpenConstructionHelp(const std::string& typeId);

  // Searches the entries of the main menu's categories; null if there is no such page.
  template <class T>
  Ptr<T> GetHelpContextByTypeId(const std::string& typeId) const {
    if (!Root.Get() || typeId.empty()) return nullptr;
    for (const auto& category : Root->Children)
      if (const auto menu = As<HelpMenuContext>(category))
        for (const auto& entry : menu->Children)
          if (const auto page = As<T>(entry); page && page->TypeId.Get() == typeId) return page;
    return nullptr;
  }
  FIELDS(HelpContext, BASE(GameContext), Root)

 protected:
  void SetEventListeners() override;

 private:
  void OnHelpInitialized(int rootEntityId);

  Ref<constructions::MapContext> map;
};

}  // namespace vantor::help
