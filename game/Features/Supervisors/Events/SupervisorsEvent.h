#pragma once
#include "game/Core/EventData.h"
#include "game/Core/Vectors.h"

namespace vantor::supervisors {

// The figure that talks to the player.
ENUM(SupervisorsEvent, ShowHint, ShowHintSmall, ShowHintSmallWithAutoSkip, DismissHint, SupervisorBigClicked, HideUIOnSupervisorBig,
     EnableSkipHint, FirstStartAfterUpdate)

CARRIES(SupervisorsEvent::ShowHint, std::optional<std::string>)
CARRIES(SupervisorsEvent::ShowHintSmall, std::optional<std::string>)
CARRIES(SupervisorsEvent::ShowHintSmallWithAutoSkip, std::optional<std::string>)
CARRIES(SupervisorsEvent::DismissHint, std::optional<std::string>)
CARRIES(SupervisorsEvent::SupervisorBigClicked, std::optional<std::string>)
CARRIES(SupervisorsEvent::HideUIOnSupervisorBig, bool)  // hide
CARRIES(SupervisorsEvent::EnableSkipHint, std::optional<std::string>)
CARRIES(SupervisorsEvent::FirstStartAfterUpdate, std::optional<std::string>)

}  // namespace vantor::supervisors
