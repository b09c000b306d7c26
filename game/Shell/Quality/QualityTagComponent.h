#pragma once
#include "engine/Scene/SceneObject.h"

namespace vantor::shell {

// Removes its object at the quality levels for which it is too expensive.
class QualityTagComponent : public Behaviour {
 public:
  bool NoQuality = true, LowQuality = true, MediumQuality = true, HighQuality = true;  // the levels at which it stays

  bool IsToRemain() const;  // at the current level
  static bool IsToRemain(const SceneObject& object);

  void OnStart() override;
  FIELDS(QualityTagComponent, BASE(Behaviour), NoQuality, LowQuality, MediumQuality, HighQuality)

 private:
  void Apply();
};

}  // namespace vantor::shell
