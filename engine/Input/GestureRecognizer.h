#pragma once
#include "engine/Input/Gesture.h"
#include "engine/Scene/Behaviour.h"

namespace vantor::engine {

enum class GestureResult { InProgress, Changed, Recognized, Failed };

// A behaviour on a recogniser's object that decides whether the gesture may begin.
class GestureDelegate {
 public:
  virtual ~GestureDelegate() = default;
  virtual bool CanBegin(const Gesture& gesture, const std::vector<Finger>& fingers) = 0;
};

// Watches the fingers over the scene for one kind of gesture, and reports it through its event and as a message to the behaviours on its
// object. Derive from it to add a kind.
class GestureRecognizer : public Behaviour {
 public:
  int Fingers = 1;              // how many the gesture needs
  std::string Message;          // such as "OnTap"; the subclass sets the default
  bool TellsSelection = false;  // the object under the finger gets the message, too

  Event<const Ptr<Gesture>&> Recognized;

  void Follow(const std::vector<Finger>& fingers);  // called every frame and whenever the fingers change
  void Cancel();
  void OnEnable() override;
  void OnDisable() override;
  FIELDS(GestureRecognizer, BASE(Behaviour), Fingers, Message, TellsSelection)

 protected:
  virtual bool CanBegin(const std::vector<Finger>& fingers) const;  // by default, when the last required finger touches down
  // Called while all the gesture's fingers are down, and once more after the last has lifted. Returns Changed for a continuing gesture and
  // Recognized for a completed one.
  virtual GestureResult Recognize(Gesture& gesture, const std::vector<Finger>& fingers) = 0;
  Ptr<Gesture> Start(glm::vec2 position);
  void Report(const Ptr<Gesture>& gesture, GesturePhase phase);

  glm::vec2 GetReportedPosition() const { return reported; }  // as last reported
  float GetDuration() const;                                  // seconds since it began

 private:
  Ptr<Gesture> running;
  glm::vec2 reported{0};
  double startedAt = 0;
};

}  // namespace vantor::engine
