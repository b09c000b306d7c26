#pragma once
#include "engine/Core/Core.h"
#include "engine/Scene/Routine.h"

namespace vantor::engine {

class SceneObject;
struct Frame;

// A component that gives a scene object its logic. The callbacks come in this order: OnWake, OnEnable, OnStart, then OnUpdate and
// OnLateUpdate every frame; OnDisable and OnEnable when it is toggled; OnDestroy. All behaviours of a loaded scene wake and are enabled
// before any of them starts. Constructors only set members.
class Behaviour : public Object {
 public:
  virtual void OnWake() {}
  virtual void OnEnable() {}
  virtual void OnStart() {}
  virtual void OnUpdate() { updates = false; }  // the default opts out of updates; overrides must not call it
  virtual void OnLateUpdate() { updatesLate = false; }
  virtual void OnDisable() {}
  virtual void OnDestroy() {}
  virtual void OnDraw(Frame& frame) const {}  // adds what it shows of the 3D scene

  virtual void OnPause(bool isPaused) {}  // the application went to the background or came back
  virtual void OnQuit() {}
  virtual void OnLevelLoaded(const std::string& scene) {}  // a load replaced the main scene

  // Lower numbers start and update first; equal ones in the order in which they woke.
  virtual int GetExecutionOrder() const { return 0; }

  SceneObject& GetObject() const;
  const std::string& GetName() const;  // the name of its object

  bool IsEnabled() const { return enabled; }
  void SetEnabled(bool enable);
  bool IsActive() const;  // enabled, and on an active object

  // Runs the routine up to its first wait, then over the next frames until it ends, is stopped, or the object is deactivated.
  Ptr<RoutineTask> StartRoutine(Routine routine);
  void StopRoutines();

  void Destroy();  // destroys only this behaviour, immediately

  FIELDS(Behaviour, KEY(enabled, "Enabled"))

 private:
  friend class SceneObject;
  friend class World;
  void Wake();
  void Follow();  // calls OnEnable or OnDisable when IsActive has changed
  void Die();

  Ref<SceneObject> object;
  bool enabled = true;
  bool isAwake = false, isOn = false, updates = true, updatesLate = true;
  int64_t serial = 0;
};

// Runs a callback and logs any exception, so that the frame continues.
template <class Call>
void Protect(const Object& owner, Call&& call) {
  try {
    call();
  } catch (const std::exception& error) {
    Console::Error(TypeName(typeid(owner)) + ": " + error.what());
  }
}

}  // namespace vantor::engine
