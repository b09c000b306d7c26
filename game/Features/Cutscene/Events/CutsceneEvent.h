#pragma once
#include "game/Core/EventData.h"
#include "game/Core/Vectors.h"

namespace vantor::cutscene {

class CutsceneContext;

ENUM(CutsceneEvent, CutsceneStarted, CutsceneFinished,
     CutsceneElementFinished)  // CutsceneLogic

CARRIES(CutsceneEvent::CutsceneFinished, std::optional<Ptr<CutsceneContext>>)  // none when there was nothing to play

}  // namespace vantor::cutscene
