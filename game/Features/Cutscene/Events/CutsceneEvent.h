#pragma once
#include "game/Core/EventData.h"
#include "game/Core/Vectors.h"

namespace vantor::cutscene {

class CutsceneContext;
class CutsceneElement;

ENUM(CutsceneEvent, CutsceneStarted, CutsceneFinished, CutsceneElementFinished)

CARRIES(CutsceneEvent::CutsceneFinished, std::optional<Ptr<CutsceneContext>>)  // empty if there was nothing to play
CARRIES(CutsceneEvent::CutsceneElementFinished, Ptr<CutsceneElement>)

}  // namespace vantor::cutscene
