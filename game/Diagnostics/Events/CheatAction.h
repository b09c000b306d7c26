#pragma once
#include "game/Core/Vectors.h"

namespace vantor::diagnostics {

ENUM(CheatAction,
     AddCredits,   // AddCreditsData
     AddEmeralds,  // AddEmeraldsData
     AddXP,        // int
     CloneUser)

struct AddCreditsData : Object {
  int Amount = 0;  // less than 0 takes them away
};

struct AddEmeraldsData : Object {
  int Amount = 0;
};

}  // namespace vantor::diagnostics
