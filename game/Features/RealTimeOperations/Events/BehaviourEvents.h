#pragma once
#include "game/Core/EventData.h"
#include "game/Core/Vectors.h"

namespace vantor::engine {
class SceneObject;
}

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

CARRIES(BHRescueBehaviourEvent::BecomeBurried, Ptr<SceneObject>)
CARRIES(BHRescueBehaviourEvent::BecomeRescued, Ptr<SceneObject>)

CARRIES(BurriedBehaviourEvent::BecomeBurried, Ptr<SceneObject>)
CARRIES(BurriedBehaviourEvent::BecomeRescued, Ptr<SceneObject>)

CARRIES(CutFenceBehaviourEvent::FenceClosed, Ptr<SceneObject>)
CARRIES(CutFenceBehaviourEvent::FenceOpened, Ptr<SceneObject>)

CARRIES(DefectBehaviourEvent::DefectRemoved, Ptr<SceneObject>)
CARRIES(DefectBehaviourEvent::DefectAdded, Ptr<SceneObject>)

CARRIES(DefuseBehaviourEvent::DefuseRemoved, Ptr<SceneObject>)
CARRIES(DefuseBehaviourEvent::DefuseAdded, Ptr<SceneObject>)
CARRIES(DefuseBehaviourEvent::DefuseTargetRemoved, Ptr<SceneObject>)

CARRIES(DogTrackPersonBehaviourEvent::PersonFound, Ptr<SceneObject>)
CARRIES(DogTrackPersonBehaviourEvent::PersonLost, Ptr<SceneObject>)
CARRIES(DogTrackPersonBehaviourEvent::PersonDied, Ptr<SceneObject>)

CARRIES(FireBehaviourEvent::StartBurning, Ptr<SceneObject>)
CARRIES(FireBehaviourEvent::StopBurning, Ptr<SceneObject>)

CARRIES(GaperBehaviourEvent::WalkToGapingPosition, Ptr<SceneObject>)
CARRIES(GaperBehaviourEvent::WalkAway, Ptr<SceneObject>)
CARRIES(GaperBehaviourEvent::Injured, Ptr<SceneObject>)

CARRIES(PersonArrestBehaviourEvent::GetArrested, Ptr<SceneObject>)
CARRIES(PersonArrestBehaviourEvent::ArrestedInjured, Ptr<SceneObject>)
CARRIES(PersonArrestBehaviourEvent::BecomeGangster, Ptr<SceneObject>)

CARRIES(PersonDrowningBehaviourEvent::GetDrowned, Ptr<SceneObject>)
CARRIES(PersonDrowningBehaviourEvent::GetRescued, Ptr<SceneObject>)

CARRIES(PersonInjuryBehaviourEvent::GetInjured, Ptr<SceneObject>)
CARRIES(PersonInjuryBehaviourEvent::GetHealed, Ptr<SceneObject>)
CARRIES(PersonInjuryBehaviourEvent::Died, Ptr<SceneObject>)

CARRIES(RescueDrownWreckBehaviourEvent::Rescued, Ptr<SceneObject>)

CARRIES(TerroristBehaviourEvent::GetArrested, Ptr<SceneObject>)
CARRIES(TerroristBehaviourEvent::ArrestedInjured, Ptr<SceneObject>)
CARRIES(TerroristBehaviourEvent::BecomeTerrorist, Ptr<SceneObject>)

CARRIES(TowCarBehaviourEvent::CarWreckRemoved, Ptr<SceneObject>)
CARRIES(TowCarBehaviourEvent::CarBecomeWreck, Ptr<SceneObject>)

CARRIES(TrapPersonBehaviourEvent::PersonFreed, Ptr<SceneObject>)
CARRIES(TrapPersonBehaviourEvent::BecomeTrapped, Ptr<SceneObject>)

CARRIES(WindowPersonBehaviourEvent::TrapPerson, Ptr<SceneObject>)
CARRIES(WindowPersonBehaviourEvent::SavePerson, Ptr<SceneObject>)

}  // namespace vantor::realtimeoperations
