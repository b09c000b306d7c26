#pragma once
#include "game/Core/Vectors.h"

namespace vantor::supervisors {

// The figure that talks to the player. The hints' data is the text (string), or none.
ENUM(SupervisorsEvent, ShowHint, ShowHintSmall, ShowHintSmallWithAutoSkip, DismissHint, SupervisorBigClicked,
     HideUIOnSupervisorBig,  // bool: hide
     EnableSkipHint, FirstStartAfterUpdate)

}  // namespace vantor::supervisors
