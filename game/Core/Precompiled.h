#pragma once
// The precompiled header: widely used headers that seldom change.
#include "engine/Binding/Context.h"
#include "engine/Core/Core.h"
#include "engine/Core/Precompiled.h"
#include "engine/Core/TextFormat.h"
#include "engine/Core/TextValue.h"
#include "engine/Scene/SceneObject.h"
#include "engine/Scene/Time.h"
#include "engine/Scene/World.h"
#include "game/Core/GameSystem.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Core/PerGame.h"
#include "game/Core/Vectors.h"
