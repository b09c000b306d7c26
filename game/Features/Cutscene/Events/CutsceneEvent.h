#pragma once
#include "game/Core/Vectors.h"

namespace vantor::cutscene {

ENUM(CutsceneEvent, CutsceneStarted,
     CutsceneFinished,         // CutsceneContext; none when there was nothing to play
     CutsceneElementFinished)  // CutsceneLogic

}  // namespace vantor::cutscene
