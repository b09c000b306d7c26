#pragma once
#include "engine/Binding/Collection.h"
#include "engine/Binding/Context.h"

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

struct HelpEventTopicContext : HelpContentContext {
  Property<std::string> Title;
  Collection<Ptr<HelpParagraphContext>> Paragraphs;
  FIELDS(HelpEventTopicContext, BASE(HelpContentContext), Title, Paragraphs)
};

// A unit that suits a task; it links to the unit's page.
struct HelpAppropriateUnitItemContext : HelpContentContext {
  explicit HelpAppropriateUnitItemContext(std::string unitTypeId = "");

  std::string UnitTypeIds, Name;
  glm::vec4 UnitColor;

  void OnOpenHelpClicked();
  FIELDS(HelpAppropriateUnitItemContext, BASE(HelpContentContext), UnitTypeIds, Name, UnitColor, OnOpenHelpClicked)
};

}  // namespace vantor::help
