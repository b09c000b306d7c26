#include "game/Features/RealTimeOperations/Actions/ActionStack.h"

#include "game/Features/RealTimeOperations/Objects/VantorGameObject.h"

namespace vantor::realtimeoperations {

void ActionStack::PushAction(const Ptr<Action>& action, ActionInsertMode mode) {
  using enum ActionInsertMode;
  const int behindFirst = IsEmpty() ? 0 : 1;
  switch (mode) {
    case AIM_APPEND:
      return actions.push_back(action);
    case AIM_REPLACE:
      PopAction();
      [[fallthrough]];
    case AIM_INSERT:
      actions.insert(actions.begin(), action);
      return;
    case AIM_INSERT_SECOND:
      actions.insert(actions.begin() + behindFirst, action);
      return;
    case AIM_NEWLIST:
      Clear();
      return actions.push_back(action);
    case AIM_SECOND:
      actions.resize(behindFirst);
      return actions.push_back(action);
  }
  throw ArgumentError("ActionStack.PushAction() couldn't handle ActionInsertMode: " + std::to_string(static_cast<int>(mode)));
}

void ActionStack::PopAction() {
  if (!IsEmpty()) actions.erase(actions.begin());
}

void ActionStack::EraseAction(const Ptr<Action>& action) { std::erase(actions, action); }

void ActionStack::Clear() { actions.clear(); }

Ptr<Action> ActionStack::FindAction(const std::type_info& type) const {
  const auto found = std::ranges::find_if(actions, [&](const Ptr<Action>& action) { return typeid(*action) == type; });
  return found == actions.end() ? nullptr : *found;
}

bool ActionStack::Contains(const Action* action) const { return std::ranges::find(actions, action, &Ptr<Action>::Get) != actions.end(); }

std::string ActionStack::ToString() const {
  std::string text = "ActionStack: ";
  for (const auto& action : actions) {
    text += "\n[" + action->GetActionName() + "] ";
    if (action->Target) text += action->Target->Name;
  }
  return text;
}

}  // namespace vantor::realtimeoperations
