#pragma once
#include "game/Core/Vectors.h"

namespace vantor::syndicatelog {

// The syndicate's log, and the units that its members lend each other. Beside each value stands its data.
ENUM(SyndicateLogEvent,
     LogItemsUpdate,          // List<Ptr<SyndicateLogItem>>
     LoanLogItemsUpdate,      // List<Ptr<SyndicateLogItem>>
     AvailableUnitsUpdate,    // List<Ptr<SyndicateUnitItem>>
     LastLogTimestampUpdate,  // int64_t: server time in seconds up to which all is read
     NewLogEntriesUpdate)     // int: unread entries

ENUM(SyndicateLogUIEvent, ReloadAvailableUnits, LoadLogItems,
     ResetLogTimestamp,  // int64_t: server time in seconds up to which all is read
     CloseRequestWindow,
     AddUnitRequest,     // SyndicateUnitContext
     RemoveUnitRequest,  // SelectedSyndicateUnitContext
     CloseShareUnitsWindow,
     AddUnitToShare,     // SyndicateUnitContext
     RemoveUnitToShare,  // SelectedSyndicateUnitContext
     LoadLoans,
     RequestUnits,          // RequestSyndicateUnitsData
     LoadRequests,          // bool: only one's own
     ReturnUnits,           // int: the loan's id
     SendUnits,             // SentSyndicateUnitsData
     OpenShareUnitsWindow,  // LogItemContext
     HideUnitsRequest,      // LogItemContext
     EnableShareUnits)      // bool

}  // namespace vantor::syndicatelog
