#pragma once
#include "engine/Core/Enum.h"

namespace vantor::realtimeoperations {

// What happens to the objects of an operation's scene and counts for its objectives, one enumeration for each kind of objective.
// They are reported to their hubs: see BehaviourEventHubs.
ENUM(BHRescueBehaviourEvent, BecomeBurried, BecomeRescued)
ENUM(BurriedBehaviourEvent, BecomeBurried, BecomeRescued)
ENUM(CutFenceBehaviourEvent, FenceClosed, FenceOpened)
ENUM(DefectBehaviourEvent, DefectRemoved, DefectAdded)
ENUM(DefuseBehaviourEvent, DefuseRemoved, DefuseAdded,
     DefuseTargetRemoved)  // it exploded
ENUM(DogTrackPersonBehaviourEvent, PersonFound, PersonLost, PersonDied)
ENUM(FireBehaviourEvent, StartBurning, StopBurning)
ENUM(GaperBehaviourEvent, WalkToGapingPosition, WalkAway, Injured)
ENUM(PersonArrestBehaviourEvent, GetArrested, ArrestedInjured, BecomeGangster)
ENUM(PersonDrowningBehaviourEvent, GetDrowned, GetRescued)
ENUM(PersonInjuryBehaviourEvent, GetInjured, GetHealed, Died)
ENUM(RescueDrownWreckBehaviourEvent, Rescued)
ENUM(TerroristBehaviourEvent, GetArrested, ArrestedInjured, BecomeTerrorist)
ENUM(TowCarBehaviourEvent, CarWreckRemoved, CarBecomeWreck)
ENUM(TrapPersonBehaviourEvent, PersonFreed, BecomeTrapped)
ENUM(WindowPersonBehaviourEvent, TrapPerson, SavePerson)

}  // namespace vantor::realtimeoperations
