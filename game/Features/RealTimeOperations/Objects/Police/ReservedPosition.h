#pragma once
#include "engine/Scene/SceneObject.h"

namespace vantor::realtimeoperations {

class Human;

// A spot that one person at a time may claim, such as the cover from which an officer fights a terrorist.
class ReservedPosition : public Behaviour {
 public:
  glm::vec3 GetPosition() const { return GetObject().GetPosition(); }
  Ptr<Human> GetReservingHuman() const;  // null also when the holder has since claimed another spot
  bool IsFree(const Ptr<Human>& person) const;
  bool Register(const Ptr<Human>& person);
  void Unregister(const Ptr<Human>& person);

  // The free cover of this gangster that is nearest to the officer, away from fire if possible; or null.
  static Ptr<ReservedPosition> FindCoverPositionForSEK(const Ptr<Human>& target, const Ptr<Human>& caller);
  // Whether the officer holds none of this gangster's covers yet.
  static bool NewCoverPositionForSEK(const Ptr<Human>& target, const Ptr<Human>& caller);
  FIELDS(ReservedPosition, BASE(Behaviour))

 private:
  Ref<Human> reservedBy;
};

}  // namespace vantor::realtimeoperations
