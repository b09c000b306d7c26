/*
 * Defines the account cheats as events, with the data that listeners receive.
 */
#pragma once
#include "game/Core/EventData.h"
#include "game/Core/Vectors.h"

namespace vantor::diagnostics {

ENUM(CheatAction, AddCredits, AddEmeralds, AddXP, CloneUser)

struct AddCreditsData : Object {
  int Amount = 0;  // negative to take them away
};

struct AddEmeraldsData : Object {
  int Amount = 0;
};

// The type given here must match the handler's parameter; CloneUser carries nothing and has no
// entry.
CARRIES(CheatAction::AddCredits, Ptr<AddCreditsData>)
CARRIES(CheatAction::AddEmeralds, Ptr<AddEmeraldsData>)
CARRIES(CheatAction::AddXP, int)

}  // namespace vantor::diagnostics
