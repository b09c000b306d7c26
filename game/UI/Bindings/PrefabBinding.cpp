/*
 * Keeps one template instance below the binding's object, either chosen by a name or fed with a
 * bound context.
 */
#include "game/UI/Bindings/PrefabBinding.h"

#include "engine/Scene/World.h"
#include "engine/Storage/Resources.h"

namespace vantor::ui {

void PrefabBinding::OnValueChanged(const std::string& name) {
  // shownName holds the name asked for, even if the fallback was used, so repeating a missing name
  // does nothing.
  if (name.empty() || name == shownName) return;
  shownName = name;
  if (instantiatedObject) instantiatedObject->DestroyNow();
  InstantiatePrefab(name);
}

void PrefabBinding::InstantiatePrefab(const std::string& name) {
  auto prefab = PrefabFolder.empty() ? name : PrefabFolder + "/" + name;
  if (!Resources::Exists("templates/" + prefab + ".xml")) {
    if (FallbackPrefab.empty()) return Console::Warn("No prefab found with name " + name);
    Console::Print("No prefab found with name '" + name + "', using fallback prefab " + FallbackPrefab);
    // The fallback is a full template name; PrefabFolder is not put before it.
    prefab = FallbackPrefab;
  }
  instantiatedObject = World::Instantiate(prefab, &GetObject());
}

void ChildPrefabBinding::Apply() {
  const auto context = GetValue().AsOr<Ptr<Context>>({});
  // Created at the first context and then reused; a null context only hides it.
  if (!childObject && context) childObject = World::Instantiate(Template, &GetObject());
  if (context) childObject->GetOrAdd<ContextHolder>()->SetContext(context);
  if (childObject) childObject->SetActive(bool(context));
  ChildContextChange(context);
}

}  // namespace vantor::ui
