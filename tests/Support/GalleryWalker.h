#pragma once
#include "engine/Animation/Animator.h"
#include "engine/Navigation/NavigationAgent.h"

namespace vantor::test {

// A person of the gallery's crowd, who walks to the goal, back home, and so on.
class GalleryWalker : public Behaviour {
 public:
  glm::vec3 Goal{0};
  int Arrivals = 0;

  void OnStart() override {
    home = GetObject().GetPosition();
    GetAgent().SetDestination(Goal);
  }
  void OnUpdate() override {
    auto& agent = GetAgent();
    if (!agent.IsPathPending() && agent.GetRemainingDistance() < 1) agent.SetDestination(++Arrivals % 2 ? home : Goal);
    GetObject().Get<Animator>()->SetBool("Walk", glm::length(agent.GetVelocity()) > .3f);
  }
  FIELDS(GalleryWalker, BASE(Behaviour), Goal, Arrivals)

 private:
  NavigationAgent& GetAgent() const { return *GetObject().Get<NavigationAgent>(); }

  glm::vec3 home{0};
};

}  // namespace vantor::test
