#pragma once
#include "game/Core/Vectors.h"

namespace vantor::options {

ENUM(GameOptionsEvents, JumpToAccountQsr, JumpToAccountFacebook, JumpToTermsAndConditions, JumpToPrivacy, UpdateMenus)

}  // namespace vantor::options
