#include "game/Features/SyndicateLog/Contexts/BaseSyndicateUnitsContext.h"

#include "game/Features/Syndicate/Data/SyndicateUnitsData.h"
#include "game/Features/SyndicateLog/Events/SyndicateLogEvents.h"
#include "game/Features/Units/Data/UnitTypes.h"

namespace vantor::syndicatelog {

void BaseSyndicateUnitsContext::SetEventListeners() {
  Listen(SyndicateLogEvent::AvailableUnitsUpdate, &BaseSyndicateUnitsContext::OnAvailableUnitsUpdate);
  SetCategory(category);
  SetSelection({});
}

void BaseSyndicateUnitsContext::OnAvailableUnitsUpdate(const Ptr<List<Ptr<syndicate::SyndicateUnitItem>>>& items) {
  for (const auto& item : *items) {
    MaxHqRequestUnits = item->MaxHqUnits;
    if (!Offers(*item)) continue;
    auto& cell = unitCells[item->Type];
    if (!cell) {
      cell = New<SyndicateUnitContext>();
      cell->Init(EventManager, EntityManager);
      cell->SetType(item->Type);
    }
    cell->Limits = *item;
  }
  SetCategory(category);
  OnLimitsChanged();
}

void BaseSyndicateUnitsContext::ShowDepartmentOf(const std::string& typeId) {
  if (const auto cell = unitCells.find(typeId); cell != unitCells.end()) SetCategory(cell->second->Limits.Group);
}

void BaseSyndicateUnitsContext::SetCategory(const std::string& prefix) {
  category = prefix;
  HighlightedButton = units::VantorPrototypeGroupPrefixes::IndexOf(category) + 1;
  ShowsFire = category == "F_";
  ShowsMedical = category == "R_";
  ShowsPolice = category == "P_";
  ShowsTechnical = category == "T_";
  CurrentUnits.Clear();
  for (const auto& [typeId, cell] : unitCells)
    if (cell->Limits.Group == category) CurrentUnits.Add(cell);
  while (CurrentUnits.GetCount() < MinCellsPerCategory) CurrentUnits.Add(New<SyndicateUnitContext>());
}

Ptr<SelectedSyndicateUnitContext> BaseSyndicateUnitsContext::MakeSelectedCell(const std::string& typeId, bool isEnabled) const {
  const auto cell = New<SelectedSyndicateUnitContext>();
  cell->Init(EventManager, EntityManager);
  cell->SetType(typeId);
  cell->SetEnabled(isEnabled);
  return cell;
}

void BaseSyndicateUnitsContext::SetSelection(const std::vector<std::string>& typeIds) {
  SelectedUnits.Clear();
  for (const auto& typeId : typeIds) SelectedUnits.Add(MakeSelectedCell(typeId, true));
  while (SelectedUnits.GetCount() < MinCellsSelectedUnits) SelectedUnits.Add(MakeSelectedCell("", false));
  Recount();
}

std::vector<std::string> BaseSyndicateUnitsContext::GetSelection() const {
  std::vector<std::string> typeIds;
  for (const auto& cell : SelectedUnits)
    if (cell->Enabled) typeIds.push_back(cell->Type);
  return typeIds;
}

void BaseSyndicateUnitsContext::AddSelectionTo(syndicate::AbstractSyndicateUnitsData& data) const {
  for (const auto& typeId : GetSelection()) data.AddUnit(typeId, 1);
}

void BaseSyndicateUnitsContext::Recount() {
  const auto selection = GetSelection();
  CountSelectedUnits = static_cast<int>(selection.size());
  for (const auto& [typeId, cell] : unitCells) {
    const bool isAskedFor =
        std::ranges::any_of(SelectedUnits, [&](const auto& slot) { return !slot->Enabled && slot->Type.Get() == typeId; });
    cell->UpdateValues(static_cast<int>(std::ranges::count(selection, typeId)), CountSelectedUnits, isAskedFor);
  }
}

void BaseSyndicateUnitsContext::SetError(const std::string& text) {
  ErrorText = text;
  ShowError = !text.empty();
}

}  // namespace vantor::syndicatelog
