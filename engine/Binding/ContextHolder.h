#pragma once
#include "engine/Binding/Context.h"
#include "engine/Scene/SceneObject.h"

namespace vantor::engine {

// A behaviour that follows the context of the nearest holder above it.
class IContextFollower {
 public:
  virtual ~IContextFollower() = default;
  virtual void OnContextChanged() = 0;
};

// Gives everything on and below its object a context to bind to, switched-off objects included.
class ContextHolder : public Behaviour {
 public:
  const Ptr<Context>& GetContext() const { return context; }
  void SetContext(Ptr<Context> newContext);  // none unbinds
  void Refresh();                            // binds everything anew

  std::string ContextType;  // makes itself a context of this class when it wakes without one
  void OnWake() override;

  // The holder that counts for an object: the nearest on it or above it; none when there is none.
  static Ptr<ContextHolder> Find(const SceneObject& object) { return object.GetInParents<ContextHolder>(); }

  FIELDS(ContextHolder, BASE(Behaviour), ContextType)

 private:
  Ptr<Context> context;
};

}  // namespace vantor::engine
