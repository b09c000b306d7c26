#pragma once
#include "engine/Scene/SceneObject.h"

namespace vantor::realtimeoperations {

class Human;
class ShatterObject;
class VantorBaseObject;
enum class GangsterTyp;

// What objectives and trigger scripts both do to turn a prepared scene object into an incident.
struct EventTargets {
  // The first object of this name, hidden or not, in the active event groups of this name below the root.
  static Ptr<VantorBaseObject> Find(const SceneObject& root, const std::string& groupName, const std::string& objectName);
  static void ReplacePlaceHolder(SceneObject& object);  // replaces it with its person, if it has a placeholder
  static void ShowWithAncestors(SceneObject& object);

  static void MarkPersonsBuried(const ShatterObject& debris);
  static void MakeLiftable(const Ptr<ShatterObject>& debris);
  static bool MakeGangster(const Ptr<Human>& person, GangsterTyp type);  // false if its prototype does not fit
};

}  // namespace vantor::realtimeoperations
