/*
 * Declares the events that connect the log and unit windows with the systems that talk to the
 * server, and the type of value that each event carries. In the main, a SyndicateLogUIEvent asks
 * for something to be done, and a SyndicateLogEvent brings the result. LoadLogItems, for example,
 * leads to LastLogTimestampUpdate and then LogItemsUpdate. Systems queue UI events too, such as
 * LoadLoans after a loan has been returned.
 */
#pragma once
#include "game/Core/EventData.h"
#include "game/Core/Vectors.h"

namespace vantor::syndicate {
// The payloads are named only inside Ptr here, so declarations are enough. Code that reads their
// members has to include the headers that define them.
struct RequestSyndicateUnitsData;
struct SentSyndicateUnitsData;
struct SyndicateUnitItem;
}  // namespace vantor::syndicate

namespace vantor::syndicatelog {

class LogItemContext;
class SelectedSyndicateUnitContext;
class SyndicateUnitContext;
struct SyndicateLogItem;

// The syndicate's log, and the units that its members lend each other.
ENUM(SyndicateLogEvent, LogItemsUpdate, LoanLogItemsUpdate, AvailableUnitsUpdate, LastLogTimestampUpdate, NewLogEntriesUpdate)

ENUM(SyndicateLogUIEvent, ReloadAvailableUnits, LoadLogItems, ResetLogTimestamp, CloseRequestWindow, AddUnitRequest, RemoveUnitRequest,
     CloseShareUnitsWindow, AddUnitToShare, RemoveUnitToShare, LoadLoans, RequestUnits, LoadRequests, ReturnUnits, SendUnits,
     OpenShareUnitsWindow, HideUnitsRequest, EnableShareUnits)

CARRIES(SyndicateLogEvent::LogItemsUpdate, Ptr<List<Ptr<SyndicateLogItem>>>)
CARRIES(SyndicateLogEvent::LoanLogItemsUpdate, Ptr<List<Ptr<SyndicateLogItem>>>)
CARRIES(SyndicateLogEvent::AvailableUnitsUpdate, Ptr<List<Ptr<syndicate::SyndicateUnitItem>>>)
CARRIES(SyndicateLogEvent::LastLogTimestampUpdate, int64_t)  // the read mark, in server seconds
CARRIES(SyndicateLogEvent::NewLogEntriesUpdate, int)         // unread entries

CARRIES(SyndicateLogUIEvent::ResetLogTimestamp, int64_t)  // the read mark, in server seconds
CARRIES(SyndicateLogUIEvent::AddUnitRequest, Ptr<SyndicateUnitContext>)
CARRIES(SyndicateLogUIEvent::RemoveUnitRequest, Ptr<SelectedSyndicateUnitContext>)
CARRIES(SyndicateLogUIEvent::AddUnitToShare, Ptr<SyndicateUnitContext>)
CARRIES(SyndicateLogUIEvent::RemoveUnitToShare, Ptr<SelectedSyndicateUnitContext>)
CARRIES(SyndicateLogUIEvent::RequestUnits, Ptr<syndicate::RequestSyndicateUnitsData>)
CARRIES(SyndicateLogUIEvent::LoadRequests, bool)  // only one's own
CARRIES(SyndicateLogUIEvent::ReturnUnits, int)    // the loan's id
CARRIES(SyndicateLogUIEvent::SendUnits, Ptr<syndicate::SentSyndicateUnitsData>)
CARRIES(SyndicateLogUIEvent::OpenShareUnitsWindow, Ptr<LogItemContext>)
CARRIES(SyndicateLogUIEvent::HideUnitsRequest, Ptr<LogItemContext>)
CARRIES(SyndicateLogUIEvent::EnableShareUnits, bool)

}  // namespace vantor::syndicatelog
