#pragma once
#include "game/Features/RealTimeOperations/Data/ObjectTypes.h"
#include "game/Features/RealTimeOperations/Data/SquadType.h"

namespace vantor::realtimeoperations {

// A prototype: the tuning values that all scene objects of one kind share. See content/Prototypes/README.md.
class VantorBaseObjectType : public Object {
 public:
  std::string Name;
  std::string Slug;  // the unit type id, "F_PERS_FWM"
  float Speed = 2;
  float MinimumActionRange = 1;
  float ActionRadius = 5;           // the radius of a helicopter's water drop
  int Level = 0, DisplayLevel = 0;  // research levels
  bool IsSpecialForce = false;

  ActorType GetActorType() const { return actorType; }
  SquadType GetSquadType() const { return squadType; }
  bool IsSquad() const { return squadType != SquadType::SQUAD_NONE; }
  const std::string& GetHelpIcon() const { return helpIcon; }

 protected:
  void SetUnit(SquadType type, std::string icon = "") {
    squadType = type;
    if (!icon.empty()) helpIcon = std::move(icon);
  }

  ActorType actorType = ActorType::AT_UNDEFINED;
  std::string helpIcon = "Help_Icon_Default";

 private:
  SquadType squadType = SquadType::SQUAD_NONE;

  FIELDS(VantorBaseObjectType, Name, Speed, MinimumActionRange, ActionRadius)
};

}  // namespace vantor::realtimeoperations
