#pragma once
#include "game/Features/Help/Contexts/HelpContext.h"

namespace vantor::help {

// What a help page consists of. All texts are keys.
struct HelpContentContext : Context {
  FIELDS(HelpContentContext, BASE(Context))
};

struct HelpAppropriateUnitsContext : HelpContentContext {
  Collection<std::string> UnitTypeIds;
  FIELDS(HelpAppropriateUnitsContext, BASE(HelpContentContext), UnitTypeIds)
};

struct HelpParagraphContext : HelpContentContext {
  Property<std::string> Title, Text, Image;
  Property<Ptr<HelpAppropriateUnitsContext>> Units;
  FIELDS(HelpParagraphContext, BASE(HelpContentContext), Title, Text, Image, Units)
};

struct HelpScreenshotContext : HelpContentContext {
  Property<std::string> Id;
  FIELDS(HelpScreenshotContext, BASE(HelpContentContext), Id)
};

struct HelpTopicContext : Context {
  Property<std::string> Title;
  Collection<Ptr<HelpContentContext>> Contents;
  FIELDS(HelpTopicContext, BASE(Context), Title, Contents)
};

// The help of an objective, filled by the objective itself.
class HelpObjectiveContext : public HelpPageContext {
 public:
  Collection<Ptr<HelpTopicContext>> Topics;
  FIELDS(HelpObjectiveContext, BASE(HelpPageContext), Topics)
};

}  // namespace vantor::help
