/*
 * Names the kinds of log entry by which SyndicateLogItem tells applications, invitations, requests
 * and loans apart; Undefined is its default.
 */
#pragma once
#include "game/Core/Vectors.h"

namespace vantor::syndicatelog {

ENUM(SyndicateLogItemType, Undefined, Applied, Invited, Confirmed, Rejected, Promoted, Degraded, Banned, Left, UnitsRequested,
     MyUnitsRequest, UnitsSent, UnitsGiven, Joined, ApplicationOpen, ApplicationExpired, ApplicationRejected, ApplicationConfirmed)

}  // namespace vantor::syndicatelog
