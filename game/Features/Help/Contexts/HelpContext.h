#pragma once
#include "game/Features/Constructions/Contexts/MapContext.h"
#include "game/UI/GameEntityContext.h"

namespace vantor::help {

// A page of the help.
class HelpPageContext : public ui::GameEntityContext {
 public:
  std::string WindowId;  // where it opens

  Property<std::string> Name, Icon, Description, WindowTitle;  // texts are keys
  Property<std::string> TypeId;                                // the construction or unit that it is about
  FIELDS(HelpPageContext, BASE(ui::GameEntityContext), Name, Icon, Description, WindowTitle, TypeId)
};

class HelpContext : public GameContext {
 public:
  explicit HelpContext(Ptr<constructions::MapContext> map = nullptr) : map(std::move(map)) {}

  Property<Ptr<HelpPageContext>> Root;  // the main menu, once the help is there
  std::map<std::string, Ptr<HelpPageContext>> PagesByTypeId;

  Ptr<HelpPageContext> GetHelpContextByTypeId(const std::string& typeId) const {  // or null
    const auto page = PagesByTypeId.find(typeId);
    return page == PagesByTypeId.end() ? nullptr : page->second;
  }
  FIELDS(HelpContext, BASE(GameContext), Root)

 private:
  Ptr<constructions::MapContext> map;  // pages look constructions up in it
};

}  // namespace vantor::help
