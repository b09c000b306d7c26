#include "engine/Scene/Behaviour.h"

#include "engine/Scene/World.h"

namespace vantor::engine {

SceneObject& Behaviour::GetObject() const { return *object; }

const std::string& Behaviour::GetName() const { return object->Name; }

bool Behaviour::IsActive() const { return enabled && object && object->IsActive(); }

void Behaviour::SetEnabled(bool enable) {
  enabled = enable;
  if (isAwake) Follow();
}

void Behaviour::Wake() {
  if (isAwake || IsGone()) return;
  isAwake = true;
  Protect(*this, [&] { OnWake(); });
}

void Behaviour::Follow() {
  if (!isAwake || IsGone() || isOn == IsActive()) return;
  isOn = !isOn;
  if (isOn) World::Enlist(this);
  Protect(*this, [&] { isOn ? OnEnable() : OnDisable(); });
}

Ptr<RoutineTask> Behaviour::StartRoutine(Routine routine) { return World::Start(this, std::move(routine)); }

void Behaviour::Destroy() {
  if (IsGone()) return;
  const Ptr<Behaviour> self = this;
  const auto owner = object.Lock();
  Die();
  if (owner) std::erase(owner->behaviours, self);
  World::FreeLater(self);
}

void Behaviour::Die() {
  if (IsGone()) return;
  enabled = false;
  Follow();
  if (isAwake) Protect(*this, [&] { OnDestroy(); });
  StopRoutines();
  MarkGone();
}

}  // namespace vantor::engine
