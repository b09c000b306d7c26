#pragma once
#include "engine/Core/FieldsInSource.h"
#include "game/Features/Help/Components/HelpComponents.h"
#include "game/UI/GameEntityContext.h"
#include "game/UI/GameWindowContext.h"

namespace vantor::ui {
class SupportContext;
}
namespace vantor::constructions {
class MapContext;
}

namespace vantor::help {

// A page of the help, showing one entity of the help tree.
class HelpPageContext : public ui::GameEntityContext {
 public:
  explicit HelpPageContext(std::string windowId = "");
  ~HelpPageContext() override;

  std::string WindowId;
  Ptr<help::HelpComponent> HelpComponent;
  Property<std::string> Name, Icon, Description, WindowTitle;  // texts are keys
  Property<std::string> TypeId;                                // the construction, unit or objective that it is about
  Ptr<ui::SupportContext> SupportContext;

  void Init(const Ptr<core::EventManager>& eventManager, const Ptr<core::EntityManager>& entityManager, int entityId);
  virtual Ptr<GameWindowContext> GetWindowContext();  // a new one each time; throws for a page without a window of its own
  void Open(const Ptr<shell::Window>& parent = nullptr);
  FIELDS_IN_SOURCE(HelpPageContext)

 protected:
  virtual void Fill() {}  // called at the end of Init
};

class HelpMenuContext : public HelpPageContext {
 public:
  explicit HelpMenuContext(Ref<constructions::MapContext> map = nullptr, std::string windowId = "HelpMenu")
      : HelpPageContext(std::move(windowId)), map(std::move(map)) {}

  Collection<Ptr<HelpPageContext>> Children;

  Ptr<GameWindowContext> GetWindowContext() override;
  FIELDS(HelpMenuContext, BASE(HelpPageContext), Children)

 protected:
  void Fill() override;

 private:
  Ptr<HelpPageContext> CreateContext(int entityId) const;

  Ref<constructions::MapContext> map;
};

class HelpMainMenuContext : public HelpMenuContext {
 public:
  explicit HelpMainMenuContext(Ref<constructions::MapContext> map = nullptr) : HelpMenuContext(std::move(map), "HelpMainMenu") {}

  Ptr<GameWindowContext> GetWindowContext() override;
  FIELDS(HelpMainMenuContext, BASE(HelpMenuContext))
};

}  // namespace vantor::help
