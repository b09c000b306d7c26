/*
 * Swaps a marker object for a decorative person. The template is checked first, so a missing one
 * leaves the marker in place; otherwise the person takes over its parent and pose.
 */
#include "game/Features/RealTimeOperations/Objects/Persons/AmbientPersonPlaceHolder.h"

#include "engine/Animation/Animator.h"
#include "engine/Scene/World.h"
#include "engine/Storage/Resources.h"
#include "game/Core/Logging/LogFactory.h"

namespace vantor::realtimeoperations {

Ptr<SceneObject> AmbientPersonPlaceHolder::Instantiate() {
  if (!Resources::Exists("templates/" + prefab + ".xml")) {
    Logger(this).LogError("Editor | Ambient Person prefab '{0}' not found", prefab);
    return nullptr;
  }
  auto& place = GetObject();
  const auto person = World::Instantiate(prefab, place.GetParent());
  person->SetPosition(place.GetPosition());
  person->SetRotation(place.GetRotation());
  // A template may carry a place holder itself, which would mark the new person as a place again.
  if (const auto placeHolder = person->Get<AmbientPersonPlaceHolder>()) placeHolder->Destroy();
  if (const auto animator = person->Get<Animator>(); animator && !animatorController.empty()) animator->SetController(animatorController);
  place.Destroy();
  return person;
}

}  // namespace vantor::realtimeoperations
