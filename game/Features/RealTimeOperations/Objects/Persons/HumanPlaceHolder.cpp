/*
 * Gives a bodiless person its body by building the template and moving its children and behaviours
 * onto this object. The person already there stays and is completed last through OnBodyAdded, once
 * the parts are in place.
 */
#include "game/Features/RealTimeOperations/Objects/Persons/HumanPlaceHolder.h"

#include "engine/Navigation/NavigationAgent.h"
#include "engine/Scene/SceneFile.h"
#include "engine/Storage/Resources.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"

namespace vantor::realtimeoperations {

void HumanPlaceHolder::Instantiate() {
  if (isInit) return;
  const auto source = Resources::Exists("templates/" + prefab + ".xml") ? SceneFile::BuildTemplate(prefab) : nullptr;
  const auto model = source ? source->Get<Human>() : nullptr;
  if (!model) return Logger(this).LogError("HumanPlaceHolder '{0}' cannot be changed to prefab '{1}'", Name, prefab);

  // The template never enters the world, so its parts can simply change their owner before they wake.
  auto& object = GetObject();
  // Walks a copy of the list, because changing a child's parent alters the original.
  for (const auto& child : std::vector(source->GetChildren())) {
    child->SetLayer(object.GetLayer(), true);
    child->SetParent(&object, false);
  }
  // The template's own Human and HealthComponent stay behind; the person keeps its existing ones.
  for (const auto& behaviour : source->GetBehaviours())
    if (!As<Human>(behaviour) && !As<HealthComponent>(behaviour)) object.Add(behaviour);
  if (const auto agent = object.Get<NavigationAgent>(); agent && model->HumanTyp == VantorHumanTyp::EHT_PASSANT) agent->Destroy();

  // Set only after success, so a failed call can be repeated.
  isInit = true;
  if (const auto person = object.Get<Human>()) person->OnBodyAdded(*model);
}

}  // namespace vantor::realtimeoperations
