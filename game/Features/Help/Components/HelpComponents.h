#pragma once
#include "game/Core/EntityComponent.h"

namespace vantor::help {

// The kinds of entries in the help.
ENUM(HelpCategory, Menu, Construction, Department, Unit, Personnel, PlayScreen, MissionScreen, ControlScreen, Control, Various, Booster,
     Syndicate, Event)

struct HelpComponent : EntityComponent {
  HelpCategory Category = HelpCategory::Menu;
  std::vector<int> Children;  // entities
  std::string Icon;
  std::string Title, Description;  // text keys
  std::string WindowId;            // where it opens; empty for the usual window of its kind
  std::string WindowTitle;         // a text key
  FIELDS(HelpComponent, BASE(EntityComponent), Category, Children, Icon, Title, Description, WindowId, WindowTitle)
};

struct HelpConstructionComponent : EntityComponent {
  int MaxCreditsBuffer = 0;
  int CreditsPerHour = 0;
  FIELDS(HelpConstructionComponent, BASE(EntityComponent), KEY(MaxCreditsBuffer, "HelpUnitComponent.MaxCreditsBuffer"),
         KEY(CreditsPerHour, "HelpUnitComponent.CreditsPerHour"))
};

struct HelpUnitComponent : EntityComponent {
  std::string Depot;  // the type that gives the unit
  FIELDS(HelpUnitComponent, BASE(EntityComponent), Depot)
};

}  // namespace vantor::help
