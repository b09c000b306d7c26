#pragma once
#include "game/Core/Vectors.h"

namespace vantor::syndicate {

ENUM(SyndicateAction, InitSyndicates = 1,
     GetLeagueId,         // GetLeagueIdData
     GetSyndicateId,      // GetSyndicateIdData
     GetSyndicateMember)  // GetSyndicateMemberData

ENUM(SyndicateEvent,
     SyndicatesInitialized,  // SyndicateItem: the player's own, or none
     EnableSyndicates,       // bool
     MySyndicateLoaded,      // SyndicateItem, also of the next
     OtherDetailsLoaded,
     SuggestionsLoaded,  // list of SyndicateItem, also of the next
     SearchCompletetd,
     TitleChecked,   // bool
     Created,        // SyndicateItem
     StatusUpdated,  // SyndicateStatusData, also of the next
     PlayerStatusUpdated,
     MySyndicateUpdated,  // SyndicateItem
     MySyndicateOpened,
     LeaveCompleted,                   // bool
     UserApplication,                  // SyndicateUserData
     UserApplicationApproveConfirmed,  // string: the player's id, also of the next two
     UserRejected, VisitedPlayerInviteConfirmed,
     VisitedPlayerInviteFailed,  // string: the reason's text key, also of the next two
     SyndicateApplyConfirmFailed, SyndicateInvitationAcceptedFailed, SydicateApplyConfirmed, InviteAcceptConfirmed,
     SetSyndicateMinHqLevel,      // int
     SetSyndicateMaxMemberCount,  // int
     SetSyndicateRefreshEnabled)

}  // namespace vantor::syndicate
