#include "game/Features/Operations/Contexts/ObjectiveItemContext.h"

#include "game/Features/Help/Contexts/HelpEventContexts.h"
#include "game/Features/Operations/Utils/OperationUtils.h"
#include "game/Features/RealTimeOperations/Objectives/ObjectiveTypes.h"
#include "game/Shell/WindowManager.h"

namespace vantor::operations {

ObjectiveItemContext::ObjectiveItemContext(int listIndex)
    : ObjectiveItemContext(realtimeoperations::ObjectiveTypes::Create(realtimeoperations::ObjectivesKind::ObjectFire,
                                                                      New<realtimeoperations::ObjectiveTarget>()),
                           listIndex) {}

ObjectiveItemContext::ObjectiveItemContext(Ptr<realtimeoperations::Objective> objective, int listIndex) : objective(std::move(objective)) {
  IsEvenListMember = listIndex % 2 == 0;
  this->objective->ObjectiveChanged.Add(this, &ObjectiveItemContext::OnObjectiveChanged);
  OnObjectiveChanged();
}

ObjectiveItemContext::~ObjectiveItemContext() = default;

void ObjectiveItemContext::OnObjectiveChanged() {
  ObjectiveText = "Objective." + ToName(objective->GetDefinition());
  ObjectiveState = objective->CountSettled();
  ObjectiveTarget = objective->CountAll();
  IsDone = objective->ObjectiveIsAchieved;

  const auto icons = OperationUtils::GetCommandIconNames(*objective);
  const auto spriteAt = [&](size_t index) { return index < icons.size() ? OperationUtils::CommandSprites + icons[index] : ""; };
  ObjectiveIcon = spriteAt(0);
  ObjectiveIcon2 = spriteAt(1);
  ObjectiveIcon3 = spriteAt(2);
  HasObjectiveIcon2 = icons.size() > 1;
  HasObjectiveIcon3 = icons.size() > 2;
}

void ObjectiveItemContext::OnHelpButton() {
  const auto page = New<help::HelpObjectiveContext>();
  page->TypeId = std::string(ToName(objective->GetDefinition()));
  page->Name = ObjectiveText.Get();
  page->Icon = ObjectiveIcon.Get();
  objective->InitHelpContext(*page);
  page->Open();
}

void ObjectiveItemContext::Close(const Value& returnValue) {
  GameWindowContext::Close(returnValue);
  if (objective) objective->ObjectiveChanged.RemoveAll(this);
}

}  // namespace vantor::operations
