#pragma once
#include "engine/Scene/SceneObject.h"
#include "game/Features/RealTimeOperations/Data/ObjectTypes.h"
#include "game/Features/RealTimeOperations/Data/SquadType.h"
#include "game/Shell/EventManagerOperator.h"

namespace vantor::engine {
class Model;
}

namespace vantor::realtimeoperations {

class VantorBaseObjectType;

// The base of every object that an operation simulates. It is in the registry while it is enabled, and ticks while time runs.
class VantorBaseObject : public shell::EventManagerOperator {
 public:
  static constexpr int NoID = -1;

  VantorBaseObject();
  ~VantorBaseObject() override;

  ActorType Type = ActorType::AT_UNDEFINED;  // a subclass sets it in its constructor
  std::string Name;                          // the name by which objectives and scripts find it
  int ID = NoID;                             // assigned by the registry
  Ptr<VantorBaseObjectType> Prototype;
  std::vector<Ref<Model>> Renderers;                    // its own and its children's, also the switched-off ones
  std::vector<Ref<SceneObject>> AdditionalEventObject;  // parts of its incident, hidden and shown with it

  bool HasName() const { return !Name.empty(); }
  glm::vec3 GetPosition() const { return GetObject().GetPosition(); }
  template <class T>
  Ptr<T> Get() const {  // another behaviour on its scene object
    return GetObject().Get<T>();
  }

  // The prototype as one of its subclasses, or null.
  template <class T>
  Ptr<T> GetPrototype() const {
    return As<T>(Prototype);
  }
  virtual bool SetPrototype(const std::string& name);
  Ptr<VantorBaseObjectType> LoadPrototype(const std::string& name) const;
  SquadType GetSquadType() const;  // the prototype's
  bool IsSquad() const { return GetSquadType() != SquadType::SQUAD_NONE; }
  bool IsMobileObject() const;
  virtual bool IsBaseObject() const { return true; }

  void UpdateRenderers();
  bool IsVisible() const;  // one of its models is enabled
  void SetVisible(bool visible);
  bool IsSwitchedOn() const { return GetObject().IsSwitchedOn(); }
  void SetActive(bool active);  // switches its scene object; ignored by a placeholder that has no person yet

  virtual void CancelCurrentAction() {}
  virtual void DestroySelf();

  // Overrides call the base. OnWake loads the prototype that the scene names.
  void OnWake() override;
  void OnEnable() override;
  void OnDisable() override;
  void OnUpdate() final;

 protected:
  virtual void EntityUpdate() {}  // one step of the simulation

  std::string prototypeName;

  FIELDS(VantorBaseObject, BASE(shell::EventManagerOperator), Name, KEY(prototypeName, "Prototype"), AdditionalEventObject)
};

}  // namespace vantor::realtimeoperations
