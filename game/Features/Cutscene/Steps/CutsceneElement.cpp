#include "game/Features/Cutscene/Steps/CutsceneElement.h"

#include "engine/Scene/World.h"
#include "game/Core/EventManager.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Features/Cutscene/Events/CutsceneEvent.h"
#include "game/Features/RealTimeOperations/Objects/VantorBaseObject.h"

namespace vantor::cutscene {

void CutsceneElement::Init(const Ptr<realtimeoperations::OperationBase>& runningOperation) {
  operation = runningOperation;
  Load();
}

void CutsceneElement::StartCutscene() {
  Protect(*this, [&] { BeforeStart(); });
  StartRoutine(Play());
}

// A step that fails still ends, or the player would never get the controls.
Routine CutsceneElement::Play() {
  co_await Seconds(startDelay);
  isRunning = true;
  Protect(*this, [&] { OnStepStarted(); });
  for (const double startTime = Time::Now(); isRunning;) {
    const auto elapsed = static_cast<float>(Time::Now() - startTime);
    Protect(*this, [&] { OnStepUpdate(elapsed < duration ? glm::smoothstep(0.f, duration, elapsed) : 1); });
    if (elapsed >= duration) FinishCutscneElement();
    co_await NextFrame();
  }
}

void CutsceneElement::FinishCutscneElement() {
  if (!std::exchange(isRunning, false)) return;
  Protect(*this, [&] { OnStepFinished(); });
  if (operation) operation->GetEventManager()->QueueEvent(CutsceneEvent::CutsceneElementFinished, Ptr(this));
}

Ptr<SceneObject> CutsceneElement::FindTarget(const std::string& name) {
  for (const bool withInactive : {false, true}) {
    for (const auto& target : World::FindAll<realtimeoperations::VantorBaseObject>(withInactive))
      if (target->Name == name) return &target->GetObject();
    if (const auto object = World::FindObject(name, withInactive)) return object;
  }
  Logger<CutsceneElement>().LogError("Cant find object with name:{0}", name);
  return nullptr;
}

}  // namespace vantor::cutscene
