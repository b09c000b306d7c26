#pragma once
#include "engine/Scene/Behaviour.h"

namespace vantor::shop {

// Keeps an object switched on only while a corner of its own widget is on the screen, so that long lists stay cheap.
class EnableWhenVisibleComponent : public Behaviour {
 public:
  Ref<SceneObject> EnabledObject;

  void OnUpdate() override;
  FIELDS(EnableWhenVisibleComponent, BASE(Behaviour), EnabledObject)
};

}  // namespace vantor::shop
