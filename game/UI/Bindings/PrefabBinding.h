#pragma once
#include "game/UI/Bindings/ValueFollower.h"

namespace vantor::ui {

// Holds an instance of the template that its value names. An empty name leaves what is there.
class PrefabBinding : public BindingUsage<std::string> {
 public:
  std::string PrefabFolder;
  std::string FallbackPrefab;  // used if there is no template of that name
  FIELDS(PrefabBinding, BASE(BindingUsage<std::string>), PrefabFolder, FallbackPrefab)

 protected:
  void OnValueChanged(const std::string& name) override;

 private:
  void InstantiatePrefab(const std::string& name);

  Ref<SceneObject> instantiatedObject;
  std::string shownName;
};

// Shows the context at its path with an instance of a template, for as long as there is one.
class ChildPrefabBinding : public PathBinding {
 public:
  std::string Template;
  Event<const Ptr<Context>&> ChildContextChange;
  Ptr<SceneObject> GetChildObject() const { return childObject; }
  FIELDS(ChildPrefabBinding, BASE(PathBinding), Template)

 protected:
  void Apply() override;

 private:
  Ref<SceneObject> childObject;
};

}  // namespace vantor::ui
