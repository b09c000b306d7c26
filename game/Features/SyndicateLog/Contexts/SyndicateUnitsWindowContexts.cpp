/*
 * Opens the windows for requesting and for sharing units, and has the loans loaded again when one
 * closes. Each Open makes a new context, gives it the model and its closing events, and only then
 * hands it to the window manager.
 */
#include "game/Features/SyndicateLog/Contexts/SyndicateUnitsWindowContexts.h"

#include "game/Features/Syndicate/Events/SyndicateEvents.h"
#include "game/Features/SyndicateLog/Events/SyndicateLogEvents.h"
#include "game/Shell/WindowManager.h"

namespace vantor::syndicatelog {

void SyndicateUnitsWindowContext::Close(const Value& returnValue) {
  // Queued before the base class closes the window. Without an event manager the reload is
  // skipped, but the window still closes.
  if (const auto events = GetEventManager()) events->QueueEvent(SyndicateLogUIEvent::LoadLoans);
  GameWindowContext::Close(returnValue);
}

void RequestSyndicateUnitsWindowContext::Open(const Ptr<RequestSyndicateUnitsContext>& model) {
  const auto window = New<RequestSyndicateUnitsWindowContext>();
  window->RequestUnits = model;
  window->CloseOn(SyndicateLogUIEvent::CloseRequestWindow);
  window->CloseOn(syndicate::SyndicateEvent::MembershipEnded);
  shell::WindowManager::Instance->OpenWindow(WindowId, window);
}

void ShareSyndicateUnitsWindowContext::Open(const Ptr<ShareSyndicateUnitsContext>& model) {
  const auto window = New<ShareSyndicateUnitsWindowContext>();
  window->ShareUnits = model;
  window->CloseOn(SyndicateLogUIEvent::CloseShareUnitsWindow);
  window->CloseOn(syndicate::SyndicateEvent::MembershipEnded);
  shell::WindowManager::Instance->OpenWindow(WindowId, window);
}

}  // namespace vantor::syndicatelog
