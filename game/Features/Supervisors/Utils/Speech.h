#pragma once
#include "game/Core/Listening.h"
#include "game/Shell/Announcements.h"

namespace vantor::supervisors {

// Words of the chief that wait for their turn. Large ones stay until the player taps him, and small ones for ten seconds. In the HQ, at
// least a minute passes between two of them.
class Speech : public shell::Announcement, public core::Listening {
 public:
  Speech(Ptr<core::EventManager> events, std::string text, bool isLarge);

  bool IsUseful() const override;
  void Begin() override;
  void End() override;
  Course Follow() override { return course; }
  void OnRead() override;
  FIELDS(Speech, BASE(Announcement))

 protected:
  void AddListener(const core::Subscription& subscription) override { EventManager->RegisterListener(subscription); }

  const Ptr<core::EventManager> EventManager;

 private:
  void OnTapped();
  void OnDismissed(const core::GameEvent& event);
  void OnSpoken(const core::GameEvent& event);
  bool IsAdvice() const { return Screen == "HUD_HQ"; }

  std::string text;
  bool isSpeaking = false;
  Course course = Course::GoesOn;
};

}  // namespace vantor::supervisors
