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

// A visit passes through the features one after the other: each takes what it shows, and hands the data on.
ENUM(VisitedPlayerEvent, AchievementSystem, ConstructionSystem, LevelUpInfoSystem, PlayerStatusSystem, SyndicateSystem, WindowUIContext,
     SupplyCrateSystem, Complete, CompleteBackFromVisit)

// The same for the way home, with a PlayerLeftData.
ENUM(LeftPlayerEvent, AchievementSystem, ConstructionSystem, LevelUpInfoSystem, PlayerStatusSystem, SyndicateSystem, WindowUIContext)

CARRIES(VisitPlayerAction::VisitPlayer, Ptr<VisitPlayerData>)

CARRIES(VisitPlayerEvent::UpdateSyndicateAdminRights, Ptr<syndicate::SyndicateUserAdminRights>)

CARRIES(VisitedPlayerEvent::AchievementSystem, Ptr<PlayerVisitedData>)
CARRIES(VisitedPlayerEvent::ConstructionSystem, Ptr<PlayerVisitedData>)
CARRIES(VisitedPlayerEvent::LevelUpInfoSystem, Ptr<PlayerVisitedData>)
CARRIES(VisitedPlayerEvent::PlayerStatusSystem, Ptr<PlayerVisitedData>)
CARRIES(VisitedPlayerEvent::SyndicateSystem, Ptr<PlayerVisitedData>)
CARRIES(VisitedPlayerEvent::WindowUIContext, Ptr<PlayerVisitedData>)
CARRIES(VisitedPlayerEvent::SupplyCrateSystem, std::optional<Ptr<PlayerVisitedData>>)
CARRIES(VisitedPlayerEvent::Complete, Value)
CARRIES(VisitedPlayerEvent::CompleteBackFromVisit, Value)

CARRIES(LeftPlayerEvent::AchievementSystem, Ptr<PlayerLeftData>)
CARRIES(LeftPlayerEvent::ConstructionSystem, Ptr<PlayerLeftData>)
CARRIES(LeftPlayerEvent::LevelUpInfoSystem, Ptr<PlayerLeftData>)
CARRIES(LeftPlayerEvent::PlayerStatusSystem, Ptr<PlayerLeftData>)
CARRIES(LeftPlayerEvent::SyndicateSystem, Ptr<PlayerLeftData>)
CARRIES(LeftPlayerEvent::WindowUIContext, Ptr<PlayerLeftData>)

}  // namespace vantor::visiting
