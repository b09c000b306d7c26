#pragma once
#include "game/UI/GameWindowContext.h"

namespace vantor::realtimeoperations {
class Objective;
}

namespace vantor::operations {

// One line of the objectives panel; it follows its objective.
class ObjectiveItemContext : public GameWindowContext {
 public:
  explicit ObjectiveItemContext(int listIndex = 1);                                   // a placeholder: a fire objective without targets
  ObjectiveItemContext(Ptr<realtimeoperations::Objective> objective, int listIndex);  // counted from 1
  ~ObjectiveItemContext() override;

  Property<std::string> ObjectiveText;  // a text key
  Property<glm::vec4> ObjectiveTextColor;
  Property<int> ObjectiveState, ObjectiveTarget;  // progress and target
  Property<bool> IsDone, IsEvenListMember;
  Property<std::string> ObjectiveIcon, ObjectiveIcon2, ObjectiveIcon3;
  Property<bool> HasObjectiveIcon2, HasObjectiveIcon3;

  void OnHelpButton();
  void Close(const Value& returnValue = {}) override;
  FIELDS(ObjectiveItemContext, BASE(GameWindowContext), ObjectiveText, ObjectiveTextColor, ObjectiveState, ObjectiveTarget, IsDone,
         IsEvenListMember, ObjectiveIcon, ObjectiveIcon2, ObjectiveIcon3, HasObjectiveIcon2, HasObjectiveIcon3, OnHelpButton)

 private:
  void OnObjectiveChanged();

  Ptr<realtimeoperations::Objective> objective;
};

}  // namespace vantor::operations
