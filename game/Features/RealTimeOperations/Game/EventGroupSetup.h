#pragma once
#include "game/Features/RealTimeOperations/Objectives/Objective.h"

namespace vantor::realtimeoperations {

class FireComponent;
class NonActiveObject;
class Spline;

// Dresses the map for the event groups that an operation uses: their areas, passers-by, fire sources and props.
class EventGroupSetup : public Object {
 public:
  explicit EventGroupSetup(bool isConvertedMap);
  ~EventGroupSetup() override;

  static void HideUnusedEventTargets();

  // Call once for each of the server's objectives; false if the map has no such group. Afterwards, drop what none of them has claimed.
  bool InitEventGroup(const std::string& name, const std::string& objectiveId);
  void DestroyUnclaimed();
  static void InitEventGroupWaypoints(const std::string& name, const Spline& spline);

  static void ActivateOrDeactivateObject(const ObjectiveTarget& target);
  static void ActivatePersonDecoration(const ObjectiveTarget& target);
  static Ptr<NonActiveObject> FindNonActiveObject(const std::string& objectName, const std::string& groupName);

  // Call once the objectives have their targets: who would stand near a danger has left, and all others watch.
  void LetBystandersReact(const std::vector<Ptr<Objective>>& objectives) const;
  void UpdateConsequences(const std::vector<Ptr<Objective>>& objectives) const;  // call whenever a target may be done

  Ptr<SceneObject> GetMainGroup() const;  // the first that was set up, or null
  void InitCivilPaths() const;
  void MakeFireComponentsCoolableForTrigger(const std::string& triggerId) const;

 private:
  void InitAmbientPersons(SceneObject& group) const;
  bool ActivateFireComponents(const SceneObject& group, const std::string& objectiveId);

  const bool isConvertedMap;
  Ref<SceneObject> mainGroup;
  std::map<std::string, std::vector<Ref<FireComponent>>> triggerFireComponents;  // by trigger id
  bool keepsAllFireSources = false;
};

}  // namespace vantor::realtimeoperations
