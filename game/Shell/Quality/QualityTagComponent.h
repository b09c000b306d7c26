#pragma once
#include "engine/Scene/SceneObject.h"

namespace vantor::shell {

// Takes its object away at the quality levels that it is too costly for.
class QualityTagComponent : public Behaviour {
 public:
  bool NoQuality = true, LowQuality = true, MediumQuality = true, HighQuality = true;  // where it stays

  bool IsToRemain() const;  // at the current level
  static bool IsToRemain(const SceneObject& object);

  void OnStart() override;
  FIELDS(QualityTagComponent, BASE(Behaviour), NoQuality, LowQuality, MediumQuality, HighQuality)

 private:
  void Apply();
};

}  // namespace vantor::shell
