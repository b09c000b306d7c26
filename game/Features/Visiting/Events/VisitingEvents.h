#pragma once
#include "game/Core/Vectors.h"

namespace vantor::visiting {

ENUM(VisitPlayerAction,
     VisitPlayer,  // VisitPlayerData
     LeavePlayer, LoadingProgressUpdate)

ENUM(VisitPlayerEvent,
     VisitingPlayer,  // from now on the player can only look
     LeavingPlayer,   // and now he can play again
     PlayerLeft, VisitedPlayerConstructionsLoaded,
     IsVisiting,                  // IsVisitingEventData: a question, fired at once
     UpdateSyndicateAdminRights)  // SyndicateUserAdminRights towards the visited player

// A visit passes through the features one after the other: each takes what it shows, and hands the data on.
ENUM(VisitedPlayerEvent,
     AchievementSystem,  // PlayerVisitedData, also of the other stations
     ConstructionSystem, LevelUpInfoSystem, PlayerStatusSystem, SyndicateSystem, WindowUIContext, SupplyCrateSystem, Complete,
     CompleteBackFromVisit)

// So does the way home, with a PlayerLeftData.
ENUM(LeftPlayerEvent, AchievementSystem, ConstructionSystem, LevelUpInfoSystem, PlayerStatusSystem, SyndicateSystem, WindowUIContext)

}  // namespace vantor::visiting
