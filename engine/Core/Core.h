#pragma once
// What nearly every file of the program uses.
#include "engine/Core/Console.h"
#include "engine/Core/Delegate.h"
#include "engine/Core/Errors.h"
#include "engine/Core/TypeInfo.h"
