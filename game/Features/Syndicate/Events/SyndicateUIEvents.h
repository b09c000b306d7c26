/*
 * Defines what the syndicate screens ask for and the data that goes with a request;
 * SyndicateSystem handles many of them, such as Create, Save and Ban. Requests about a known
 * syndicate or player carry its id as text, while GetByName and CheckTitle carry a title. Errors
 * have an enum of their own and bring the backend's error record along.
 */
#pragma once
#include "game/Core/EventData.h"
#include "game/Core/Vectors.h"

namespace vantor::backend::syndicate {
// This must stand in the backend's namespace: declared inside vantor::syndicate, it would be a
// different type from the one that the error events carry.
struct SyndicateError;
}

namespace vantor::syndicate {

struct CreateSyndicateData;
struct UpdateSyndicateData;

// The player's requests on the syndicate screens.
ENUM(SyndicateUIEvent, ReloadMySyndicate, LoadSuggestions, ShowDetails, Search, GetByName, CheckTitle, Create, Apply, AcceptInvitation,
     Leave, Edit, SearchMode, Back, Save, IconSelected, LoadPlayerApplications, Confirm, Reject, Invite, Promote, Degrade, Ban)

ENUM(SyndicateErrorEvent, SaveError, CreateError, RequestUnitsError)

ENUM(SyndicateUserAdminUIEvent, Close)

CARRIES(SyndicateUIEvent::ReloadMySyndicate, std::optional<bool>)  // true if the cached record is good enough
CARRIES(SyndicateUIEvent::ShowDetails, std::string)
CARRIES(SyndicateUIEvent::Search, std::string)
CARRIES(SyndicateUIEvent::GetByName, std::string)  // a title
CARRIES(SyndicateUIEvent::CheckTitle, std::string)
CARRIES(SyndicateUIEvent::Create, Ptr<CreateSyndicateData>)
CARRIES(SyndicateUIEvent::Apply, std::string)  // the syndicate's id
CARRIES(SyndicateUIEvent::AcceptInvitation, std::string)
CARRIES(SyndicateUIEvent::Save, Ptr<UpdateSyndicateData>)
CARRIES(SyndicateUIEvent::IconSelected, int)
CARRIES(SyndicateUIEvent::Confirm, std::string)  // a player's id
CARRIES(SyndicateUIEvent::Reject, std::string)
CARRIES(SyndicateUIEvent::Invite, std::string)
CARRIES(SyndicateUIEvent::Promote, std::string)
CARRIES(SyndicateUIEvent::Degrade, std::string)
CARRIES(SyndicateUIEvent::Ban, std::string)

CARRIES(SyndicateErrorEvent::SaveError, Ptr<backend::syndicate::SyndicateError>)
CARRIES(SyndicateErrorEvent::CreateError, Ptr<backend::syndicate::SyndicateError>)
CARRIES(SyndicateErrorEvent::RequestUnitsError, Ptr<backend::syndicate::SyndicateError>)

}  // namespace vantor::syndicate
