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

// Provides the context that its object and all descendants bind to, including inactive ones.
class ContextHolder : public Behaviour {
 public:
  const Ptr<Context>& GetContext() const { return context; }
  void SetContext(Ptr<Context> newContext);  // null unbinds
  void Refresh();                            // rebinds everything

  std::string ContextType;  // if it wakes without a context, it creates one of this class
  void OnWake() override;

  // The nearest holder on the object or its ancestors, or null.
  static Ptr<ContextHolder> Find(const SceneObject& object) { return object.GetInParents<ContextHolder>(); }

  FIELDS(ContextHolder, BASE(Behaviour), ContextType)

 private:
  Ptr<Context> context;
};

}  // namespace vantor::engine
