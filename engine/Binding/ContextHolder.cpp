/*
 * Holds the context for a part of the scene and tells the bindings there when it is replaced.
 */
#include "engine/Binding/ContextHolder.h"

namespace vantor::engine {

void ContextHolder::SetContext(Ptr<Context> newContext) {
  if (context == newContext) return;
  context = std::move(newContext);
  Refresh();
}

void ContextHolder::OnWake() {
  // A context set before waking is kept.
  if (!context && !ContextType.empty()) SetContext(As<Context>(Types::Get(ContextType).Create()));
}

void ContextHolder::Refresh() {
  std::vector<Ptr<Behaviour>> followers;
  GetObject().Visit([&](const SceneObject& object) {
    // The holder's own object is exempt, or its followers would be left out.
    if (&object != &GetObject() && object.Get<ContextHolder>()) return false;  // has a context of its own
    for (const auto& behaviour : object.GetBehaviours())
      if (dynamic_cast<IContextFollower*>(behaviour.Get())) followers.push_back(behaviour);
    return true;
  });
  // Followers are collected before any is told, because their reactions may change the scene. The
  // pointers keep them alive, and those gone by then are skipped.
  for (const auto& follower : followers)
    if (!follower->IsGone()) Protect(*follower, [&] { dynamic_cast<IContextFollower&>(*follower).OnContextChanged(); });
}

}  // namespace vantor::engine
