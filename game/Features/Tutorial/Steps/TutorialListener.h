#pragma once
#include "game/Core/Listening.h"
#include "game/Features/HintArrow/Events/HintArrowEvents.h"
#include "game/Features/Tutorial/Events/TutorialEvents.h"
#include "game/Features/Tutorial/Events/TutorialStepEvent.h"

namespace vantor::tutorial {

using hintarrow::HintArrowEvents;

// What the tutorial's steps and their hint controllers share: listeners that end together, and short ways to send events.
class TutorialListener : public Object, public core::Listening {
 protected:
  void Queue(EnumValue event, Value data = {}, CallSite caller = CallSite()) const {
    EventManager->QueueEvent(event, std::move(data), caller);
  }
  void Fire(EnumValue event, const Value& data = {}, CallSite caller = CallSite()) const {
    EventManager->FireImmediately(event, data, caller);
  }
  void AddListener(core::Subscription subscription) override { EventManager->RegisterListener(std::move(subscription)); }
  template <class T, class... P>
  void StopListening(EnumValue event, void (T::*method)(P...)) {
    EventManager->RemoveListener(event, core::EventDelegate(static_cast<T*>(this), method));
  }

  Ptr<core::EventManager> EventManager;
};

}  // namespace vantor::tutorial
