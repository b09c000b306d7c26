#pragma once
#include "engine/Scene/Behaviour.h"

namespace vantor::core {

// Lets translators try their texts on a device: those in "Localization.txt" of the persistent data replace all others.
class LocalizationBehaviour : public Behaviour {
 public:
  void OnStart() override;
  FIELDS(LocalizationBehaviour, BASE(Behaviour))
};

}  // namespace vantor::core
