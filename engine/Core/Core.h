#pragma once
// The headers that nearly every file needs.
#include "engine/Core/Console.h"
#include "engine/Core/Delegate.h"
#include "engine/Core/Errors.h"
#include "engine/Core/TypeInfo.h"
