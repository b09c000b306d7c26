#pragma once
#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "game/Core/Precompiled.h"
#include "tests/Support/Story.h"
