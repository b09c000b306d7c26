#pragma once
#include "engine/Input/Gesture.h"
#include "engine/Scene/Behaviour.h"

namespace vantor::engine {

enum class GestureResult { InProgress, Changed, Recognized, Failed };

// A behaviour beside a recogniser that decides whether its gesture may begin.
class GestureDelegate {
 public:
  virtual ~GestureDelegate() = default;
  virtual bool CanBegin(const Gesture& gesture, const std::vector<Finger>& fingers) = 0;
};

// Watches the fingers over the scene for one kind of gesture and tells of it: by its event, and by a message with the gesture
// to the behaviours on its object. Derive from it to add a kind.
class GestureRecognizer : public Behaviour {
 public:
  int Fingers = 1;              // that it takes
  std::string Message;          // "OnTap" and the like, by its class
  bool TellsSelection = false;  // the object under the finger gets the message, too

  Event<const Ptr<Gesture>&> Recognized;

  void Follow(const std::vector<Finger>& fingers);  // each time they change, and every frame
  void Cancel();
  void OnEnable() override;
  void OnDisable() override;
  FIELDS(GestureRecognizer, BASE(Behaviour), Fingers, Message, TellsSelection)

 protected:
  virtual bool CanBegin(const std::vector<Finger>& fingers) const;  // by itself: the last finger that it takes has just come
  // Called from its beginning on, as long as all its fingers touch, and once when the last has left.
  // Changed tells of a gesture that goes on, Recognized of one that is complete.
  virtual GestureResult Recognize(Gesture& gesture, const std::vector<Finger>& fingers) = 0;
  Ptr<Gesture> Start(glm::vec2 position);
  void Tell(const Ptr<Gesture>& gesture, GesturePhase phase);

  glm::vec2 GetToldPosition() const { return told; }  // of the last report
  float GetDuration() const;                          // seconds since it began

 private:
  Ptr<Gesture> running;
  glm::vec2 told{0};
  double startedAt = 0;
};

}  // namespace vantor::engine
