/*
 * Names what happens to syndicates and fixes the data that goes with an event, so that senders and
 * listeners agree on a type. CARRIES ties an event to one payload type; MySyndicateOpened and
 * MembershipEnded, for instance, have none declared. SyndicatesInitialized carries an optional
 * record, because it is also sent when there is no syndicate to give.
 */
#pragma once
#include "game/Core/EventData.h"
#include "game/Core/Vectors.h"

namespace vantor::syndicate {

// Declared but not defined: the payloads hold these by Ptr, so users of the events needn't take in
// the records too. Whoever reads a record's fields includes its own header.
struct SyndicateItem;
struct SyndicateStatusData;
struct SyndicateUserData;

// SyndicateSystem takes this as the order for the first load and answers with
// SyndicatesInitialized, also if the load fails or the HQ level is too low.
ENUM(SyndicateAction, InitSyndicates = 1)

ENUM(SyndicateEvent, SyndicatesInitialized, EnableSyndicates, MySyndicateLoaded, OtherDetailsLoaded, SuggestionsLoaded, SearchCompletetd,
     TitleChecked, Created, StatusUpdated, PlayerStatusUpdated, MySyndicateUpdated, MySyndicateOpened, LeaveCompleted, UserApplication,
     UserApplicationApproveConfirmed, UserRejected, VisitedPlayerInviteConfirmed, VisitedPlayerInviteFailed, SyndicateApplyConfirmFailed,
     SyndicateInvitationAcceptedFailed, SydicateApplyConfirmed, InviteAcceptConfirmed, SetSyndicateMinHqLevel, SetSyndicateMaxMemberCount,
     SetSyndicateRefreshEnabled,
     MembershipEnded)  // however it came about: whoever shows or holds something of the syndicate lets go of it

CARRIES(SyndicateEvent::SyndicatesInitialized, std::optional<Ptr<SyndicateItem>>)  // the player's own
CARRIES(SyndicateEvent::EnableSyndicates, bool)
CARRIES(SyndicateEvent::MySyndicateLoaded, Ptr<SyndicateItem>)
CARRIES(SyndicateEvent::OtherDetailsLoaded, Ptr<SyndicateItem>)
CARRIES(SyndicateEvent::SuggestionsLoaded, Ptr<List<Ptr<SyndicateItem>>>)
CARRIES(SyndicateEvent::SearchCompletetd, Ptr<List<Ptr<SyndicateItem>>>)
CARRIES(SyndicateEvent::TitleChecked, bool)
CARRIES(SyndicateEvent::Created, Ptr<SyndicateItem>)
CARRIES(SyndicateEvent::StatusUpdated, Ptr<SyndicateStatusData>)
CARRIES(SyndicateEvent::PlayerStatusUpdated, Ptr<SyndicateStatusData>)
CARRIES(SyndicateEvent::MySyndicateUpdated, Ptr<SyndicateItem>)
CARRIES(SyndicateEvent::LeaveCompleted, bool)
CARRIES(SyndicateEvent::UserApplication, Ptr<SyndicateUserData>)
CARRIES(SyndicateEvent::UserApplicationApproveConfirmed, std::string)  // the player's id
CARRIES(SyndicateEvent::UserRejected, std::string)
CARRIES(SyndicateEvent::VisitedPlayerInviteConfirmed, std::string)
CARRIES(SyndicateEvent::VisitedPlayerInviteFailed, std::string)  // the reason's text key
CARRIES(SyndicateEvent::SyndicateApplyConfirmFailed, std::string)
CARRIES(SyndicateEvent::SyndicateInvitationAcceptedFailed, std::string)
CARRIES(SyndicateEvent::SetSyndicateMinHqLevel, int)
CARRIES(SyndicateEvent::SetSyndicateMaxMemberCount, int)

}  // namespace vantor::syndicate
