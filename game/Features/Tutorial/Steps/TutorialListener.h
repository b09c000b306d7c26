#pragma once
#include "game/Core/Listening.h"
#include "game/Features/HintArrow/Events/HintArrowEvents.h"
#include "game/Features/Supervisors/Events/SupervisorsEvent.h"
#include "game/Features/Tutorial/Data/TutorialHints.h"
#include "game/Features/Tutorial/Events/TutorialEvents.h"
#include "game/Features/Tutorial/Events/TutorialStepEvent.h"

namespace vantor::tutorial {

using hintarrow::HintArrowEvents;
using supervisors::SupervisorsEvent;

// What the tutorial's steps and their hint controllers share: listeners that end together, and short ways to send events.
class TutorialListener : public Object, public core::Listening {
 protected:
  template <class... Data>
  void Queue(core::EventWith<std::type_identity_t<Data>...> event, Data... data) const {
    EventManager->QueueEvent(event, std::move(data)...);
  }
  template <class... Data>
  void Fire(core::EventWith<std::type_identity_t<Data>...> event, Data... data) const {
    EventManager->FireImmediately(event, std::move(data)...);
  }
  void ShowHint(HintId id) const {
    const auto& hint = GetHint(id);
    Queue(hint.BigSupervisor ? EventWith<std::string>(SupervisorsEvent::ShowHint) : SupervisorsEvent::ShowHintSmall, hint.HintText);
  }
  void AddListener(const core::Subscription& subscription) override { EventManager->RegisterListener(subscription); }

  Ptr<core::EventManager> EventManager;
};

}  // namespace vantor::tutorial
