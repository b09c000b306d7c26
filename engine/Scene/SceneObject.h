#pragma once
#include <glm/gtc/quaternion.hpp>

#include "engine/Scene/Behaviour.h"

namespace vantor::engine {

class Scene;

// A node of the scene graph, with a transform, children and behaviours.
class SceneObject : public Object {
 public:
  explicit SceneObject(std::string name = "") : Name(std::move(name)) {}
  // Creates an empty object under parent or, if that is null, in the main scene.
  static Ptr<SceneObject> Create(std::string name, const Ptr<SceneObject>& parent = nullptr);

  std::string Name;
  std::string Tag;
  int GetLayer() const { return layer; }
  void SetLayer(int newLayer, bool withChildren = false);

  // Hierarchy. Children are ordered; a new child comes last.
  Ptr<SceneObject> GetParent() const { return parent.Lock(); }
  void SetParent(const Ptr<SceneObject>& newParent, bool keepPlace = true);
  const std::vector<Ptr<SceneObject>>& GetChildren() const { return children; }
  int GetSiblingIndex() const;
  void SetSiblingIndex(int index);
  bool IsBelow(const SceneObject& ancestor) const;  // also true for the ancestor itself
  Ptr<SceneObject> GetRoot() const;
  std::string GetPath() const;  // "Hud/TopBar/Credits"
  // Finds a descendant by path, such as "TopBar/Credits"; "." and ".." work too. Null if not found.
  Ptr<SceneObject> FindPath(std::string_view path) const;
  // The first descendant with this name, searching each child's descendants before the child. Includes inactive objects.
  Ptr<SceneObject> FindBelow(std::string_view name) const;

  // Activity. An object is active if it and all its ancestors are switched on.
  bool IsSwitchedOn() const { return isOn; }
  bool IsActive() const { return isActive; }
  void SetActive(bool on);

  // Behaviours, in the order in which they were added.
  template <class T>
  Ptr<T> Add() {
    auto behaviour = New<T>();
    Add(Ptr<Behaviour>(behaviour));
    return behaviour;
  }
  void Add(Ptr<Behaviour> behaviour);
  const std::vector<Ptr<Behaviour>>& GetBehaviours() const { return behaviours; }
  template <class T>
  Ptr<T> Get() const {
    for (const auto& behaviour : behaviours)
      if (auto* found = dynamic_cast<T*>(behaviour.Get())) return found;
    return nullptr;
  }
  template <class T>
  Ptr<T> GetOrAdd() {
    auto found = Get<T>();
    return found ? found : Add<T>();
  }
  template <class T>
  Ptr<T> GetInParents() const {  // the nearest, starting with this object
    for (auto* object = this; object; object = object->parent.Get())
      if (auto found = object->Get<T>()) return found;
    return nullptr;
  }
  // All on this object and its descendants, in hierarchy order.
  template <class T>
  std::vector<Ptr<T>> GetAllBelow(bool withInactive = false) const {
    std::vector<Ptr<T>> found;
    Visit([&](const SceneObject& object) {
      if (!withInactive && !object.isActive) return false;
      for (const auto& behaviour : object.behaviours)
        if (auto* match = dynamic_cast<T*>(behaviour.Get())) found.push_back(match);
      return true;
    });
    return found;
  }
  template <class T>
  Ptr<T> GetBelow(bool withInactive = false) const {
    Ptr<T> found;
    Visit([&](const SceneObject& object) {
      if (found || (!withInactive && !object.isActive)) return false;
      found = object.Get<T>();
      return true;
    });
    return found;
  }
  // Calls the method of this name on every behaviour that has it; returns whether any did.
  bool Send(std::string_view method, const Value& argument = {});
  // Calls visitor for this object and its descendants; returning false skips a branch.
  template <class Visitor>
  void Visit(Visitor&& visitor) const {
    if (!visitor(*this)) return;
    for (size_t i = 0; i < children.size(); ++i) Ptr<SceneObject>(children[i])->Visit(visitor);
  }

  // Transform. x is right, y up, z forward, left-handed; a yaw of +90° turns +z to +x.
  glm::vec3 GetLocalPosition() const { return position; }
  glm::quat GetLocalRotation() const { return rotation; }
  glm::vec3 GetLocalScale() const { return scale; }
  void SetLocalPosition(glm::vec3 value);
  void SetLocalRotation(glm::quat value);
  void SetLocalScale(glm::vec3 value);
  glm::vec3 GetPosition() const { return glm::vec3(GetMatrix()[3]); }
  glm::quat GetRotation() const;
  glm::vec3 GetScale() const;  // along its own axes, including its ancestors' scales
  void SetPosition(glm::vec3 value);
  void SetRotation(glm::quat value);
  glm::vec3 GetEulerAngles() const;  // degrees: pitch, yaw, roll
  void SetEulerAngles(glm::vec3 degrees);
  glm::vec3 GetForward() const { return GetRotation() * glm::vec3(0, 0, 1); }
  glm::vec3 GetRight() const { return GetRotation() * glm::vec3(1, 0, 0); }
  glm::vec3 GetUp() const { return GetRotation() * glm::vec3(0, 1, 0); }
  void LookAt(glm::vec3 target, glm::vec3 up = {0, 1, 0});
  const glm::mat4& GetMatrix() const;  // local to world
  glm::vec3 ToWorld(glm::vec3 local) const { return glm::vec3(GetMatrix() * glm::vec4(local, 1)); }
  glm::vec3 ToLocal(glm::vec3 world) const { return glm::vec3(glm::inverse(GetMatrix()) * glm::vec4(world, 1)); }

  // Increases whenever a transform changes after it was last read.
  static int64_t GetMoveCount() { return moveCount; }

  // An active deep copy below parent. References within the subtree are redirected to the copies.
  Ptr<SceneObject> Copy(const Ptr<SceneObject>& newParent = nullptr) const;

  void Destroy();     // at the end of the frame
  void DestroyNow();  // callbacks run and every Ref becomes null now; memory is freed at the end of the frame

  Ptr<Scene> GetScene() const;

 private:
  friend class Behaviour;
  friend class Scene;
  friend class World;
  void Moved();
  void FollowParent();  // updates the activity after an ancestor's has changed
  void Activate();
  void Deactivate();
  void CollectActive(std::vector<Ptr<Behaviour>>& found);
  void Die();

  Ref<SceneObject> parent;
  Ref<Scene> scene;  // set on root objects only
  std::vector<Ptr<SceneObject>> children;
  std::vector<Ptr<Behaviour>> behaviours;
  int layer = 0;
  bool isOn = true, isActive = false;
  glm::vec3 position{0}, scale{1};
  glm::quat rotation{1, 0, 0, 0};
  mutable glm::mat4 matrix{1};
  mutable bool hasMoved = true;
  static inline int64_t moveCount = 0;
};

}  // namespace vantor::engine
