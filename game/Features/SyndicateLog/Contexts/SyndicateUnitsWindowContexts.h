/*
 * Ties each unit window to the model it works on. Callers use the static Open instead of filling a
 * context themselves, and both windows inherit the closing step that asks for the loans again.
 */
#pragma once
#include "game/Features/SyndicateLog/Contexts/RequestSyndicateUnitsContext.h"
#include "game/Features/SyndicateLog/Contexts/ShareSyndicateUnitsContext.h"
#include "game/UI/GameWindowContext.h"

namespace vantor::syndicatelog {

// A window for choosing units. It closes on an event of its model, and reloads the loans when it does.
class SyndicateUnitsWindowContext : public GameWindowContext {
 public:
  void Close(const Value& returnValue = {}) override;
  FIELDS(SyndicateUnitsWindowContext, BASE(GameWindowContext))
};

class RequestSyndicateUnitsWindowContext : public SyndicateUnitsWindowContext {
 public:
  // OpenWindow gets this name together with the context, so it must match the window it is meant
  // for.
  static constexpr const char* WindowId = "RequestSyndicateUnits";

  // Set by Open before the window manager receives the context.
  Ptr<RequestSyndicateUnitsContext> RequestUnits;

  static void Open(const Ptr<RequestSyndicateUnitsContext>& model);
  FIELDS(RequestSyndicateUnitsWindowContext, BASE(SyndicateUnitsWindowContext), RequestUnits)
};

class ShareSyndicateUnitsWindowContext : public SyndicateUnitsWindowContext {
 public:
  static constexpr const char* WindowId = "ShareSyndicateUnits";

  Ptr<ShareSyndicateUnitsContext> ShareUnits;

  static void Open(const Ptr<ShareSyndicateUnitsContext>& model);
  FIELDS(ShareSyndicateUnitsWindowContext, BASE(SyndicateUnitsWindowContext), ShareUnits)
};

}  // namespace vantor::syndicatelog
