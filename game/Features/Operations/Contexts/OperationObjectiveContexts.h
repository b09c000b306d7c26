#pragma once
#include "game/Shell/GameContext.h"
#include "game/UI/GameWindowContext.h"

namespace vantor::operations {

class ObjectiveIconContext : public GameContext {
 public:
  Property<std::string> Name, SpriteName, SpriteNameOpMap;
  FIELDS(ObjectiveIconContext, BASE(GameContext), Name, SpriteName, SpriteNameOpMap)
};

// An objective as the map lists it.
class OperationObjectiveContext : public GameContext {
 public:
  Property<std::string> Name;
  Collection<Ptr<ObjectiveIconContext>> SpriteList;
  FIELDS(OperationObjectiveContext, BASE(GameContext), Name, SpriteList)
};

// An objective of the running operation.
class ObjectiveItemContext : public GameWindowContext {
 public:
  Property<std::string> ObjectiveText;
  Property<glm::vec4> ObjectiveTextColor;
  Property<int> ObjectiveState, ObjectiveTarget;  // what is done of what is needed
  Property<bool> IsCounterVisible{true}, IsEvenListMember;
  Property<std::string> ObjectiveIcon, ObjectiveIcon2, ObjectiveIcon3;
  Property<bool> HasObjectiveIcon2, HasObjectiveIcon3;
  FIELDS(ObjectiveItemContext, BASE(GameWindowContext), ObjectiveText, ObjectiveTextColor, ObjectiveState, ObjectiveTarget,
         IsCounterVisible, IsEvenListMember, ObjectiveIcon, ObjectiveIcon2, ObjectiveIcon3, HasObjectiveIcon2, HasObjectiveIcon3)
};

class OperationObjectivesPanelContext : public GameContext {
 public:
  Property<std::string> EventTitle;
  Property<int> EventDifficulty, EventStrength;
  Property<bool> ShowObjectives{true};
  Collection<Ptr<ObjectiveItemContext>> ObjectiveItems;
  FIELDS(OperationObjectivesPanelContext, BASE(GameContext), EventTitle, EventDifficulty, EventStrength, ShowObjectives, ObjectiveItems)
};

}  // namespace vantor::operations
