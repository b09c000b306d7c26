#include "game/Features/Help/Contexts/HelpEventContexts.h"

#include "game/Core/Logging/LogFactory.h"
#include "game/Features/Help/Contexts/HelpContext.h"
#include "game/Features/RealTimeOperations/Data/UnitTypeColorDef.h"
#include "game/Features/RealTimeOperations/Objectives/Objective.h"
#include "game/Features/RealTimeOperations/Objectives/ObjectiveTypes.h"

namespace vantor::help {

using realtimeoperations::ObjectivesKind;

namespace {

struct EventPage {
  std::vector<ObjectivesKind> Kinds;
  const char* Prefix;  // the prefix of its text keys
  std::vector<const char*> Units;
  std::vector<int> ParagraphsPerTopic;
};

const EventPage* FindEventPage(ObjectivesKind kind) {
  using enum ObjectivesKind;
  static const EventPage pages[] = {
      {{BuildingFire}, "FIREFIGHTING", {"F_CAR_TL", "F_CAR_RW", "F_CAR_LF"}, {3, 2, 1, 1}},
      {{Injured}, "TREATINJURED", {"R_CAR_NA", "R_CAR_RW"}, {1, 1, 1, 1}},
      {{Gaper}, "SENDAWAYGAPER", {"P_CAR_SW"}, {1}},
      {{Burried}, "LIFTOBJECT", {"T_CAR_KF"}, {1, 1}},
      {{Gangster}, "UNARMEDCRIMINALS", {"P_CAR_SW"}, {1}},
      {{Terrorist}, "ARMEDCRIMINALS", {"P_CAR_SEK"}, {2}},
      {{RescueWreck, CutFence}, "CUTWRECKS", {"F_CAR_RW"}, {1, 1}},
      {{TowCar}, "WRECKS", {"T_CAR_AW"}, {1, 1}},
      {{RescueDrowningPerson}, "RESCUEDROWNING", {"R_CAR_RB"}, {1, 1}},
      {{Defect, DefectHydrant, DefectRailwayBarrier, DefectElectricity, DefectGas, DefectLift}, "DEFECT", {"T_CAR_IG"}, {1, 1}},
      {{Bomb, BombAircraft, BombTerrorist}, "DEFUSE", {"T_CAR_IG"}, {1, 1}},
      {{BHRescue}, "BHRESCUE", {"T_CAR_BH"}, {1, 1}},
      {{MissingPerson, MissingGangster}, "MISSINGPERSON", {"R_CAR_SH"}, {1, 1}},
  };
  for (const auto& page : pages)
    if (std::ranges::count(page.Kinds, kind) > 0) return &page;
  return nullptr;
}

std::optional<ObjectivesKind> KindOf(const HelpPageContext& page) {
  const std::string& name = page.TypeId;
  if (name.empty()) return std::nullopt;
  if (ObjectivesKind kind{}; FromName(name, kind)) return kind;
  Logger(&page).LogWarning("Unknown objective kind: {0}", name);
  return std::nullopt;
}

}  // namespace

HelpAppropriateUnitItemContext::HelpAppropriateUnitItemContext(std::string unitTypeId)
    : UnitTypeIds(std::move(unitTypeId)),
      Name("Unit." + UnitTypeIds),
      UnitColor(realtimeoperations::UnitTypeColorDef::GetUnitTypeColor(UnitTypeIds)) {}

void HelpAppropriateUnitItemContext::OnOpenHelpClicked() { HelpContext::OpenUnitHelp(UnitTypeIds); }

void HelpEventContext::Fill() {
  const auto kind = KindOf(*this);
  const auto* page = kind ? FindEventPage(*kind) : nullptr;
  if (!page) return;
  for (const char* unit : page->Units) AppropriateUnits.Add(New<HelpAppropriateUnitItemContext>(unit));
  ShowAppropriateUnits = true;
  for (int number = 0; const int paragraphs : page->ParagraphsPerTopic)
    AddTopic(Format("Vantor_{0}_TOPIC_0{1}", page->Prefix, ++number), paragraphs, kind == ObjectivesKind::Injured);
}

void HelpEventContext::AddTopic(const std::string& title, int paragraphCount, bool hasTextBelowTitle) {
  const auto topic = New<HelpEventTopicContext>();
  topic->Title = title;
  for (int number = 1; number <= paragraphCount; ++number) {
    const auto paragraph = New<HelpParagraphContext>();
    paragraph->Title = Format("{0}_TITEL_0{1}", title, number);
    paragraph->Text = Format("{0}_DESCRIPTION_0{1}", hasTextBelowTitle ? paragraph->Title.Get() : title, number);
    paragraph->Image = Format("{0}_PICTURE_0{1}", title, number);
    topic->Paragraphs.Add(paragraph);
  }
  Topics.Add(topic);
}

Ptr<GameWindowContext> HelpEventContext::GetWindowContext() { return New<HelpEventWindowContext>(this); }

void HelpObjectiveContext::Fill() {
  const auto kind = KindOf(*this);
  if (!kind) return;
  const auto objective = realtimeoperations::ObjectiveTypes::Create(*kind, nullptr);
  if (!objective) return Logger(this).LogWarning("Unknown objective type for kind: {0}", TypeId.Get());
  objective->InitHelpContext(*this);
}

Ptr<GameWindowContext> HelpObjectiveContext::GetWindowContext() { return New<HelpObjectiveWindowContext>(this); }

}  // namespace vantor::help
