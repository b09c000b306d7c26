#pragma once
#include "engine/Core/FieldsInSource.h"
#include "game/Features/Building/Events/BuildEvents.h"
#include "game/Features/Selection/Events/SelectionEvents.h"
#include "game/UI/RingMenu/RingMenuContext.h"

namespace vantor::constructions {
class ConstructionContext;
class MapContext;
}  // namespace vantor::constructions

namespace vantor::rescuebase {

// The ring menu of a construction: opens as soon as one is selected, with the buttons that apply to it.
class ContextMenuContext : public ui::RingMenuContext {
 public:
  using ConstructionContext = constructions::ConstructionContext;

  explicit ContextMenuContext(Ptr<constructions::MapContext> map = nullptr);
  ~ContextMenuContext() override;

  Property<Ptr<ConstructionContext>> SelectedConstruction;
  FIELDS_IN_SOURCE(ContextMenuContext)

 protected:
  void SetEventListeners() override;
  void OnCloseRingMenu() override;
  void OnTapScene(glm::vec2 point) override;

 private:
  void OnSelectionChanged(const Ptr<selection::SelectionChangedData>& data);
  void OpenFor(const ConstructionContext& construction);
  void ShowButtons(const ConstructionContext& construction);
  void AddButtons(const ConstructionContext& construction);
  void UpdateButtons();  // if the menu is open

  // The buttons.
  void OnHelp();
  void OnUpgradeConstructionButtonClicked();
  void OnResearch();
  void OnFinishBuildButtonClicked();
  void OnFinishUpgrade();
  // The kind selects the texts of the title and the question.
  void AskForEmeralds(const std::string& kind, Property<float> constructions::ConstructionContext::* secondsLeft,
                      const Ptr<GameEvent>& action, EventWith<> closedEvent);
  void OnFinished(int entityId);
  void OnStore();
  void OnReplaceBuilding();
  void OnOpenDailyScoreTable();

  void OnSelectDecorationRow();
  void LeaveRow();
  void SetMoveEnabled(bool isEnabled);

  void OnPositioningEnded();

  Ptr<constructions::MapContext> map;
  Ptr<List<int>> row;  // the selected row of hedges or paths, or null
};

}  // namespace vantor::rescuebase
