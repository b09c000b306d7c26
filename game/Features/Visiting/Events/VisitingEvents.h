#pragma once
#include "game/Core/EventData.h"
#include "game/Core/Vectors.h"

namespace vantor::syndicate {
struct SyndicateUserAdminRights;
}

namespace vantor::visiting {

struct PlayerLeftData;
struct PlayerVisitedData;
struct VisitPlayerData;

ENUM(VisitPlayerAction, VisitPlayer, LeavePlayer, LoadingProgressUpdate)

ENUM(VisitPlayerEvent,
     VisitingPlayer,  // from now on the player can only look
     LeavingPlayer,   // the player can act again
     PlayerLeft, VisitedPlayerConstructionsLoaded, IsVisiting, UpdateSyndicateAdminRights)

// The stages of a visit, which VisitStages.h puts in their order
ENUM(VisitedPlayerEvent, AchievementSystem, ConstructionSystem, PlayerStatusSystem, SyndicateSystem, WindowUIContext, SupplyCrateSystem,
     Complete, CompleteBackFromVisit)
ENUM(LeftPlayerEvent, AchievementSystem, ConstructionSystem, PlayerStatusSystem)

CARRIES(VisitPlayerAction::VisitPlayer, Ptr<VisitPlayerData>)

CARRIES(VisitPlayerEvent::UpdateSyndicateAdminRights, Ptr<syndicate::SyndicateUserAdminRights>)

CARRIES(VisitedPlayerEvent::AchievementSystem, Ptr<PlayerVisitedData>)
CARRIES(VisitedPlayerEvent::ConstructionSystem, Ptr<PlayerVisitedData>)
CARRIES(VisitedPlayerEvent::PlayerStatusSystem, Ptr<PlayerVisitedData>)
CARRIES(VisitedPlayerEvent::SyndicateSystem, Ptr<PlayerVisitedData>)
CARRIES(VisitedPlayerEvent::WindowUIContext, Ptr<PlayerVisitedData>)

CARRIES(LeftPlayerEvent::AchievementSystem, Ptr<PlayerLeftData>)
CARRIES(LeftPlayerEvent::ConstructionSystem, Ptr<PlayerLeftData>)
CARRIES(LeftPlayerEvent::PlayerStatusSystem, Ptr<PlayerLeftData>)

}  // namespace vantor::visiting
