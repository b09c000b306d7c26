#pragma once
#include "engine/Core/Precompiled.h"
