#pragma once
#include "engine/Scene/SceneObject.h"
#include "game/Features/RealTimeOperations/Actions/Action.h"

namespace vantor::engine {
class NavigationAgent;
}

namespace vantor::realtimeoperations {

struct GaperTargetArea;
class Human;
class ReservedPosition;

// Walks a person to an object or a point, until it is close enough. Nothing can hurt it on the way.
class ActionGoto : public Action {
 public:
  ActionGoto(const Ptr<VantorGameObject>& owner, ActionInsertMode mode);

  float ActionRange;  // the straight distance at which it has arrived
  TargetTyp ActionTargetTyp = TargetTyp::T_NONE;
  bool IsRetreat = false;
  glm::quat EndRotation{1, 0, 0, 0};  // the final heading of a retreat

  // Each of these frees the position that the person had reserved.
  void Init(glm::vec3 position);
  void Init(glm::vec3 position, float ownerSpeed);
  void Init(const Ptr<VantorGameObject>& target, TargetTyp targetTyp = TargetTyp::T_NONE);
  void Init(ReservedPosition& freePosition);  // reserves it, or ends at once if it is taken
  void Init(const GaperTargetArea& area, float ownerSpeed);
  void InitExactly(glm::vec3 position);  // it has arrived only on the point itself
  void InitRetreat(glm::vec3 position, glm::quat rotation);

  glm::vec3 GetTargetPosition() const;
  bool LeadsTo(glm::vec3 position) const;

  void CancelAction() override;

 protected:
  void StartAction() override;
  ActionResult UpdateAction(float timeElapsed) override;
  void FinishAction() override;

 private:
  void ReleaseReservedPosition();
  void PrepareEndPoint(Human& person);
  void PreparePoliceEndPoint(Human& person);
  void PrepareExtinguishingPoint(const Human& person);
  void PrepareWorkingPlace();
  void WalkExactlyTo(glm::vec3 position);
  glm::vec3 FindNearestDoor(const std::vector<Ref<SceneObject>>& doors) const;
  float FollowTarget(NavigationAgent& agent);  // returns the arrival radius
  bool StandsOnSomebody() const;
  void DetectStuck(NavigationAgent& agent, float timeElapsed);
  void DetectStall(NavigationAgent& agent, float remaining, float timeElapsed);
  void FindNewPath(NavigationAgent& agent);
  void Stop(NavigationAgent& agent);
  void Halt(NavigationAgent& agent) const;
  static Routine HoldHeading(Ptr<ActionGoto> walk);

  std::optional<glm::vec3> point;  // the destination if there is no target
  float manualSpeed = 0;           // replaces the prototype's speed if above 0
  bool ignoreActionRange = false;
  float timeStuck = 0;
  float shortestRemaining = std::numeric_limits<float>::max();
  float timeWithoutProgress = 0;
  bool tookDetour = false;  // who begins one again and again is torn between two ways
  int stalls = 0;
  bool pushesThrough = false;  // it has stopped giving way to others
};

}  // namespace vantor::realtimeoperations
